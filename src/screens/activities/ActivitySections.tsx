import { EmptyResult } from '#/components/common/EmptyResult';
import { AppImagesId } from '#/constants';
import { useActivitySurveys } from '#/hooks/activities/use-activity-surveys';
import { useAppImage } from '#/hooks/app/use-app-image';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { hasFailed } from '#/state/loads/reducer';
import { widthPercent } from '#/utils/frame';
import { GameItem } from './games/GameItem';
import { Survey } from './surveys/Survey';
import { useActivityVideos } from './videos/use-activity-videos';
import { Video } from './videos/Video';

interface ActivitySectionsProps {
  surveys?: boolean;
  videos?: boolean;
  games?: boolean;
}

/** The kinds of activities that the store has, below each other. */
export function ActivitySections({
  surveys = true,
  videos = true,
  games = true,
}: ActivitySectionsProps) {
  const { surveyData } = useActivitySurveys();
  const { videoData } = useActivityVideos();
  const hasGames = useAppSelector(
    (state) =>
      state.activity.isGameLoading ||
      state.activity.gameData.length > 0 ||
      hasFailed(state, 'games'),
  );
  const hasActivites =
    (surveys && surveyData.length > 0) || (videos && videoData.length > 0) || (games && hasGames);
  return (
    <>
      {surveys && <Survey />}
      {videos && <Video />}
      {/* It loads the games, and so is there before anybody knows whether the store has some. */}
      {games && <GameItem />}
      {!hasActivites && <NoActivities />}
    </>
  );
}

function NoActivities() {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { RedirectToView } = useNavigate();
  return (
    <EmptyResult
      imageSource={getAppImagesById(AppImagesId.EmptyOrdersImage)}
      imageContainerStyle={{ marginTop: widthPercent(12), marginBottom: widthPercent(6) }}
      noResultTitle={Translate.Opportunities_activities_empty_state_title}
      noResultSubTitle={Translate.Opportunities_activities_empty_state_description}
      showButton
      buttonTitle={Translate.Home_label}
      onButtonClick={() => RedirectToView(views.home)}
    />
  );
}
