import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { COLOR, color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import type { GameRecord } from '#/types/activities';
import { getLanguageWithFallback } from '#/utils/languages';
import { surface, widthPercent } from '#/utils/viewport';

interface ActivityGamesListItemProps {
  dataItem: GameRecord;
  handleRedirectToView: (game: GameRecord) => void;
}

/** A game with its picture and the button that starts it. */
export function ActivityGamesListItem({
  dataItem: game,
  handleRedirectToView,
}: ActivityGamesListItemProps) {
  const { currentLanguageCode } = useLanguage();
  const { GamesViewTranslation: texts } = useTranslate();
  const { disableDueToBudget, displayLimit = '', enabled, hasLimit } = game;
  const isOpen = enabled && !disableDueToBudget;
  return (
    <View style={styles.card} testID={`game_row_${game.Id}`}>
      <FastImage
        imagePath={game.Image}
        resizeMode="cover"
        imageWrapperStyle={[styles.picture, { minHeight: game.height ?? widthPercent(49) }]}
        testID="game_row"
      />
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {getLanguageWithFallback(game.Title, currentLanguageCode)}
        </Text>
        <Text style={styles.description}>
          {getLanguageWithFallback(game.Description, currentLanguageCode)}
        </Text>
        {hasLimit && isOpen && (
          <Text style={styles.tries}>{`${displayLimit} ${texts.Remaining_Rights}`}</Text>
        )}
        {isOpen ? (
          <PlayButton game={game} onPress={() => handleRedirectToView(game)} />
        ) : (
          <Text style={styles.closed}>
            {disableDueToBudget
              ? texts.activities_games_gamenotactive
              : texts.activities_games_notopenedyet}
          </Text>
        )}
      </View>
    </View>
  );
}

function PlayButton({ game, onPress }: { game: GameRecord; onPress: () => void }) {
  const { GamesViewTranslation: texts } = useTranslate();
  const isOff = !game.hasLimit || game.sliceSettingsNotFound;
  return (
    <Button
      title={game.hasLimit ? texts.activities_games_playNow : texts.Try_Tomorrow}
      onPress={onPress}
      disabled={isOff}
      testID="btn_play_now"
    />
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
    marginHorizontal: widthPercent(4),
    marginTop: widthPercent(8),
    ...surface(color._WHITE, 3),
    boxShadow: `0 2px 8px ${COLOR.BLUE_SHADOW}1f`,
  },
  picture: { width: widthPercent(34) },
  texts: { flex: 1, gap: widthPercent(2), padding: widthPercent(4) },
  title: typography('DomineBold', 'h5'),
  description: typography('SourceSansProRegular', 'bodySmall', color._4d5256),
  tries: typography('SourceSansProSemiBold', 3.8, theme.PRIMARY_COLOR),
  closed: { marginTop: 'auto', ...typography('SourceSansProSemiBold', 'bodySmall', color._6C767F) },
});
