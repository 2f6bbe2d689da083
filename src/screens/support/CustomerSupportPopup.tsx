import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SupportTicket } from '#/api/endpoints/support';
import { ProviderSelectionCard } from '#/components/cards/ProviderSelectionCard';
import { Modal } from '#/components/kit/Modal';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProBold, SourceSansProRegular } from '#/components/kit/theme/fonts';
import { WavyBorder } from '#/components/kit/WavyBorder';
import { CustomerSupportStatus } from '#/constants';
import { useProviderImage } from '#/hooks/catalogue/use-provider-image';
import { useTranslate } from '#/i18n/use-translate';
import { GetDate } from '#/utils/dates/date-texts';
import { widthPercent } from '#/utils/frame';

interface CustomerSupportPopupProps {
  item: SupportTicket;
  title?: string;
  onCloseModal: () => void;
}

/** Classic design: all that is known of a ticket. */
export function CustomerSupportPopup({ item, title, onCloseModal }: CustomerSupportPopupProps) {
  const { CustomerSupportTab: texts, CreateSupportTranslation } = useTranslate();
  const { getProviderImage } = useProviderImage();
  const { SubClase: reason, Empresa: provider } = item.additionalInfo ?? {};
  const isOpen = item.status === CustomerSupportStatus.OPEN;
  const facts = [
    { key: 'number', label: texts.customerSupportIssueNumber, value: item.ticketId },
    { key: 'opened', label: texts.customerSupportDateOpened, value: GetDate(item.createdDate) },
    { key: 'closed', label: texts.customerSupportDateClosed, value: GetDate(item.closeDate) },
  ];
  return (
    <Modal visible onCloseModal={onCloseModal} popUpBackgroundColor={color._F2F8FD}>
      <View style={styles.content} testID="support_ticket_popup">
        <Modal.Header
          title={title}
          titleStyle={styles.title}
          headerStyle={styles.header}
          numberOfLines={3}
          adjustsFontSizeToFit={false}
        />
        <View style={styles.status}>
          <View style={[styles.dot, isOpen && styles.openDot]} />
          <Text style={styles.text}>
            {isOpen ? texts.customerSupportOpenIssue : texts.customerSupportClosed}
          </Text>
        </View>
        {facts.map(
          ({ key, label, value }) =>
            value && <Text key={key} style={styles.text}>{`${label}: ${value}`}</Text>,
        )}
        <WavyBorder style={styles.border} />
        {provider && (
          <Section title={CreateSupportTranslation.provider}>
            <ProviderSelectionCard
              title={provider}
              categoryImage={getProviderImage(provider) ?? undefined}
              useShadow={false}
              testID="support_ticket"
            />
          </Section>
        )}
        {reason && (
          <Section title={texts.customerSupportReason}>
            <Text numberOfLines={4} style={styles.strong}>
              {reason}
            </Text>
          </Section>
        )}
        {Boolean(item.description) && (
          <Section title={texts.customerSupportComments}>
            <Text style={styles.text} fsClass="fs-mask">
              {item.description}
            </Text>
          </Section>
        )}
      </View>
    </Modal>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.sectionTitle}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const line = { fontSize: widthPercent(4.2), lineHeight: widthPercent(6) };

const styles = StyleSheet.create({
  content: { gap: widthPercent(2), padding: widthPercent(6) },
  header: { alignItems: 'flex-start', marginBottom: widthPercent(2) },
  title: { fontSize: widthPercent(7), lineHeight: widthPercent(9.5), color: color._0073DA },
  status: { flexDirection: 'row', alignItems: 'center', gap: widthPercent(2) },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: color._0073DA },
  openDot: { backgroundColor: color._success },
  text: { ...line, fontFamily: SourceSansProRegular, color: color._171717 },
  strong: { ...line, fontFamily: SourceSansProBold, color: color._171717 },
  border: { marginLeft: 0, marginVertical: widthPercent(2) },
  section: { gap: widthPercent(1.5), marginBottom: widthPercent(3) },
  sectionTitle: { ...line, fontFamily: SourceSansProRegular, color: color._565E66 },
});
