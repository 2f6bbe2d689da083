import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Capitals } from '#/components/display/Capitals';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { CardView } from '#/components/layout/CardView';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { square, surface, widthPercent } from '#/utils/viewport';
import { StatusBadge } from './StatusBadge';

interface OpportunityFrameProps {
  label: string;
  title?: string;
  imageUrl?: string;
  badgeText?: string;
  status?: string;
  /** Last day, formatted for display. */
  endDate?: string;
  onPress: () => void;
  /** The store's progress. */
  children?: ReactNode;
  /** A button in addition to the card itself. */
  action?: ReactNode;
  testID: string;
}

/** A way to earn points: its description, its points, and the store's progress. */
export function OpportunityFrame({
  label,
  title,
  imageUrl,
  badgeText,
  status,
  endDate,
  onPress,
  children,
  action,
  testID,
}: OpportunityFrameProps) {
  const { Translate } = useTranslate();
  return (
    <CardView>
      <TouchableWrapper onPress={() => onPress()} style={styles.body} testID={testID}>
        <View style={styles.row}>
          <View style={styles.backdrop}>
            <FastImage imagePath={imageUrl} resizeMode="cover" imageWrapperStyle={styles.picture} />
          </View>
          <View style={styles.texts}>
            <Capitals text={label} style={styles.label} />
            <Text style={styles.title}>{title}</Text>
            {Boolean(endDate) && (
              <Text style={styles.date}>
                {`${Translate.Opportunities_progress_bar_until} ${endDate}`}
              </Text>
            )}
          </View>
        </View>
        {children}
      </TouchableWrapper>
      {!!action && <View style={styles.action}>{action}</View>}
      {badgeText ? <StatusBadge text={badgeText} status={status} /> : null}
    </CardView>
  );
}

const picture = widthPercent(18);

const styles = StyleSheet.create({
  body: { gap: widthPercent(3), padding: widthPercent(4), paddingTop: widthPercent(8) },
  action: { paddingHorizontal: widthPercent(4), paddingBottom: widthPercent(4) },
  row: { flexDirection: 'row', gap: widthPercent(3) },
  backdrop: { alignSelf: 'flex-start', padding: widthPercent(1), ...surface(COLOR.ALICE_BLUE, 2) },
  picture: square(picture),
  texts: { flex: 1, gap: widthPercent(1) },
  label: typography('NotoSansSemiBold', [2.8, 4.2], COLOR.SECONDARY_TEXT),
  title: typography('NotoSansSemiBold', [3.7, 5.4], COLOR.PRIMARY_TEXT),
  date: typography('NotoSansRegular', 'xSmall', COLOR.SECONDARY_TEXT),
});
