import { StyleSheet } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { ClearAllConfirmation } from '#/components/popups/ClearAllConfirmation';
import { AppImagesId } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { useViewportSize, widthPercent } from '#/utils/viewport';
import { ActivityResult } from '../ActivityResult';
import { usePointsText } from '../earned-points';
import type { ActivityReport } from '../use-activity-report';

interface VideoNoticesProps {
  activity: ActivityReport;
  /** True after the user has skipped to another position in the video. */
  isSkipped: boolean;
  onCloseSkipModal: () => void;
  /** Called when the user closes the message about the earned points. */
  onDone: () => void;
}

/** Messages about a video that earns points, for both designs. */
export function VideoNotices({ activity, isSkipped, onCloseSkipModal, onDone }: VideoNoticesProps) {
  const { VideoViewTranslation: texts } = useTranslate();
  const fill = usePointsText();
  const { removeRightArrowButtonInVideo } = useLocalFeatureFlag();
  const { width, height } = useViewportSize();
  const isLandscape = width > height;
  const { point, pointsAwarded } = activity.earned ?? {};
  return (
    <>
      <ClearAllConfirmation
        show={isSkipped}
        onClose={onCloseSkipModal}
        iconType={Icon.Types.Ionicons}
        iconName="warning-outline"
        iconContainerStyle={!isLandscape && styles.warning}
        title={texts.Skip_Video_Warning_Title}
        description={texts.Skip_Video_Warning_Description}
        primaryBtnTitle={texts.Skip_Video_Warning_Submit_Button_Title}
        testID="skip_video"
      />
      <ActivityResult
        activity={activity}
        imageId={AppImagesId.ActivitySuccessImage}
        header={texts.Video_Watched_Success_Header}
        message={fill(texts.Video_Watched_Success_Earned_Point_Message, pointsAwarded)}
        secondMessage={fill(texts.Video_Watched_Success_Total_Points_Message, point)}
        buttonTitle={texts.Video_Watched_Success_Ok_Button_Title}
        buttonWithRightArrow={!removeRightArrowButtonInVideo}
        onDone={onDone}
      />
    </>
  );
}

const styles = StyleSheet.create({ warning: { marginTop: widthPercent(6) } });
