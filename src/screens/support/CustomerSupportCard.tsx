import { StyleSheet, View } from 'react-native';
import type { SupportTicket } from '#/api/endpoints/support';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { CustomerSupportStatus, LanguageCodes } from '#/constants';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { GetDate } from '#/utils/dates/date-texts';
import { centeredRow, surface, thinBorder, widthPercent } from '#/utils/viewport';

interface CardProps {
  item: SupportTicket;
  /** Subject of the ticket, once it is loaded. */
  title?: string;
  onPress: () => void;
}

export function CustomerSupportCard({
  isNewDesignEnabled,
  ...card
}: CardProps & { isNewDesignEnabled: boolean }) {
  return isNewDesignEnabled ? <NewCard {...card} /> : <ClassicCard {...card} />;
}

/** Tickets about an order have their own icon. Only a word in the title shows which ones these are. */
function TopicIcon({ title }: Pick<CardProps, 'title'>) {
  const { currentLanguageCode } = useLanguage();
  const wordForOrder = currentLanguageCode === LanguageCodes.en ? 'order' : 'pedido';
  const isOrder = title?.toLowerCase().includes(wordForOrder);
  const Drawing = isOrder ? appImages.doNotificationCardIcon : appImages.pmNotificationCardIcon;
  return <Drawing width={widthPercent(10)} height={widthPercent(10)} />;
}

function ClassicCard({ item, title, onPress }: CardProps) {
  const { CustomerSupportTab: texts } = useTranslate();
  const createdDate = GetDate(item.createdDate);
  const closeDate = GetDate(item.closeDate);
  return (
    <TouchableWrapper
      onPress={onPress}
      style={[styles.card, styles.shadow, closeDate !== '' && styles.closed]}
      testID={`support_ticket_${item.ticketId}`}
    >
      <TopicIcon title={title} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {createdDate !== '' && (
          <Text style={styles.text}>{`${texts.customerSupportOpendDate} ${createdDate}`}</Text>
        )}
        {closeDate !== '' && (
          <Text style={styles.text}>{`${texts.customerSupportClosedDate} ${closeDate}`}</Text>
        )}
      </View>
    </TouchableWrapper>
  );
}

function NewCard({ item, title, onPress }: CardProps) {
  const { CustomerSupportTab: texts } = useTranslate();
  const createdDate = GetDate(item.createdDate);
  const { Empresa: providerName } = item.additionalInfo ?? {};
  return (
    <TouchableWrapper
      onPress={onPress}
      style={[styles.card, styles.framed]}
      testID={`support_ticket_${item.ticketId}`}
    >
      <TopicIcon title={title} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.newTitle}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.newText}>
          {providerName}
        </Text>
        {createdDate !== '' && (
          <Text style={styles.newText}>{`${texts.customerSupportOpendDate} ${createdDate}`}</Text>
        )}
      </View>
      {item.status === CustomerSupportStatus.CLOSE && (
        <View role="img" aria-label={texts.customerSupportClosed} style={styles.check}>
          <Icon type={Icon.Types.Entypo} name="check" size={14} color={color._WHITE} />
        </View>
      )}
      <Icon type={Icon.Types.Entypo} name="chevron-right" size={20} color={COLOR.SECONDARY_TEXT} />
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  card: {
    ...centeredRow,
    gap: widthPercent(3),
    minHeight: 64,
    marginVertical: widthPercent(1.5),
    padding: widthPercent(3),
    ...surface(color._WHITE, 3),
  },
  shadow: { boxShadow: '0 1px 6px rgba(0, 0, 0, 0.14)' },
  closed: { backgroundColor: color._Dull_Grey },
  texts: { flex: 1, gap: widthPercent(0.5) },
  title: typography('SourceSansProBold', 'body', color._171717),
  text: typography('SourceSansProRegular', [3.6, 5], color._565E66),

  framed: { ...thinBorder(COLOR.MIST_GRAY), borderRadius: widthPercent(2) },
  newTitle: typography('NotoSansSemiBold', 'bodySmall', COLOR.PRIMARY_TEXT),
  newText: typography('NotoSansRegular', [3.4, 5], COLOR.SECONDARY_TEXT),
  check: { padding: 3, borderRadius: 4, backgroundColor: color._009639 },
});
