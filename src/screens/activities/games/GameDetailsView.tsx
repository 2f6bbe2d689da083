import { StyleSheet } from 'react-native';
import { PressableTextWithImageCard } from '#/components/buttons/PressableTextWithImageCard';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { ContainerView } from '#/components/layout/ContainerView';
import { COLOR } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import type { ScreenRoute } from '#/hooks/navigation/screen-params';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { QuotaWarning } from './QuotaWarning';
import { useActivityGames } from './use-activity-games';

/** All games of the store, on the page that their section `GameItem` leads to. */
export function GameDetailsView({ route }: ScreenRoute<'GameDetails'>) {
  const { ActivityTab, Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { cards, closeWarning, handleRedirectToView, isShowWarningModal, loading, retry } =
    useActivityGames({ callApi: route.params?.callApi });
  return (
    <ContainerView
      testID="games"
      toolbarTitle={Translate.Opportunities_activities_game_title}
      header={{
        title: Translate.Opportunities_activities_game_header_label,
        subtitle: Translate.Opportunities_activities_game_header_subtitle_label,
        titleStyle: styles.heading,
        subTitleStyle: styles.heading,
      }}
      loader={{ loading }}
      containerStyle={styles.page}
      renderModals={() => <QuotaWarning visible={isShowWarningModal} onClose={closeWarning} />}
    >
      {cards.map((card) => (
        <PressableTextWithImageCard
          key={card.id}
          title={card.titleText}
          description={card.descriptionText}
          imagePath={card.imagePath}
          displayLimitText={card.displayLimitText}
          badgeText={card.badgeText}
          disabled={card.disabled}
          isShowBadgeIcon={false}
          onPress={() => handleRedirectToView(card)}
          testID={`game_${card.id}`}
        />
      ))}
      {retry && <LoadFailure onRetry={retry} />}
      {cards.length === 0 && !loading && !retry && (
        <EmptyResult
          imageSource={getAppImagesById(AppImagesId.ActivityGamesImage)}
          // Empty lists of videos and of games have the same title.
          noResultTitle={ActivityTab.activityVideoTitle}
          noResultSubTitle={ActivityTab.activityGamesContent}
        />
      )}
    </ContainerView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  heading: { paddingEnd: widthPercent(7) },
});
