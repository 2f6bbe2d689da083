import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LeaderBoardEntry } from '#/api/endpoints/activities';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { GameLeaderBoardType } from '#/constants';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTextLanguage } from '#/hooks/language/use-text-language';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { useAppSelector } from '#/state/hooks';
import { selectLanguage } from '#/state/selectors';
import { Capitalize } from '#/utils/texts';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';
import type { LeaderBoardSection } from './parameters';

interface LeaderBoardRowProps {
  entry: LeaderBoardEntry;
  /** Place in the table, from 0. */
  index: number;
  type: LeaderBoardSection['type'];
}

/** One place of a table. Tables of prizes show no names. */
export function LeaderBoardRow({ entry, index, type }: LeaderBoardRowProps) {
  const { GamesViewTranslation: texts } = useTranslate();
  const { pointFormat } = useCurrencyFormatter();
  const language = useAppSelector(selectLanguage);
  const getTextLanguage = useTextLanguage();
  const isPrize = type === GameLeaderBoardType.Prizes;
  const name = isPrize ? undefined : entry.storeName?.trim();
  const rank = String(index + 1);
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={styles.name}>
        {name ? `${rank} - ${Capitalize(name, language)}` : rank}
      </Text>
      <Text style={styles.value}>
        {isPrize
          ? `${pointFormat(entry.points)} ${Capitalize(texts.points, getTextLanguage(texts.points))}`
          : entry.value}
      </Text>
    </View>
  );
}

interface LeaderBoardCardProps {
  section: Pick<LeaderBoardSection, 'title' | 'type'>;
  children: ReactNode;
}

export function LeaderBoardCard({ section: { title, type }, children }: LeaderBoardCardProps) {
  const isPrize = type === GameLeaderBoardType.Prizes;
  return (
    <View style={styles.card}>
      <View style={[styles.header, isPrize && styles.prizes]}>
        {isPrize && (
          <appImages.activityGamesLeaderboardIcon
            width={widthPercent(6)}
            height={widthPercent(6)}
            color={color._171717}
          />
        )}
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', ...surface(color._WHITE, 3) },
  header: {
    ...centeredRow,
    gap: widthPercent(2),
    padding: widthPercent(4),
    backgroundColor: color._DEFFEB,
  },
  prizes: { backgroundColor: color._FFE14A },
  title: { flexShrink: 1, ...typography('SourceSansProSemiBold', 'h6') },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: widthPercent(3),
    marginHorizontal: widthPercent(4),
    paddingVertical: widthPercent(3),
    borderBottomWidth: 1,
    borderBottomColor: color._E0E4E8,
  },
  name: { flex: 1, ...typography('SourceSansProRegular', 4) },
  value: typography('SourceSansProSemiBold', 4),
});
