import { StyleSheet, View } from 'react-native';
import { BadgeWithIcon } from '#/components/display/BadgeWithIcon';
import { Text } from '#/components/display/Text';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { SafeView } from '#/components/layout/SafeView';
import { ScrollView } from '#/components/layout/ScrollView';
import { VideoPlayer } from '#/components/media/VideoPlayer';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { TAG_VARIANT } from '#/components/theme/ui-constants';
import { Button } from '#/design-system/components/Button';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { getMessageFromTemplate } from '#/utils/texts';
import { widthPercent } from '#/utils/viewport';
import { useVideoInfo, type VideoInfo, type VideoScreen } from './use-video-info';
import { VideoNotices } from './VideoNotices';

/** New design: one video that earns points. */
export function VideoInfoNewView(screen: VideoScreen) {
  const { ActivityTab, VideoViewTranslation } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { GoBack } = useNavigate();
  const video = useVideoInfo(screen);
  const { isActivity, notices, player, showFullScreen, videoItem } = video;
  return (
    <SafeView>
      <ScreenHeader headerText={ActivityTab.activityVideo} />
      <ScrollView contentContainerStyle={styles.content}>
        {player && (
          <>
            <View style={styles.film}>
              <VideoPlayer {...player} />
            </View>
            {isActivity && <PointsBadge {...video} />}
            <Text role="heading" style={styles.title}>
              {getLocaleValue(videoItem?.title)}
            </Text>
            <Text style={styles.text}>{getLocaleValue(videoItem?.content)}</Text>
            <Button
              variant="secondary"
              text={VideoViewTranslation.FullScreen_Button_Title}
              leadingIcon={false}
              trailingIcon={false}
              onPress={showFullScreen}
            />
          </>
        )}
        <PrivacyPolicyFooter />
      </ScrollView>
      <VideoNotices {...notices} onDone={GoBack} />
    </SafeView>
  );
}

function PointsBadge({ isCompletedWatchingActivity: isDone, videoItem }: VideoInfo) {
  const { Translate, VideoViewTranslation } = useTranslate();
  const { pointFormat } = useCurrencyFormatter();
  const points = pointFormat(videoItem?.points ?? 0);
  return (
    <BadgeWithIcon
      text={
        isDone
          ? VideoViewTranslation.Video_Watch_Limit_Completed_Tag
          : getMessageFromTemplate(Translate.Opportunities_activities_video_badge_text, { points })
      }
      variant={isDone ? TAG_VARIANT.GREEN : TAG_VARIANT.NORMAL}
      isSuccess={isDone}
      showTriangle={false}
      containerStyle={styles.badge}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: widthPercent(4), padding: widthPercent(4) },
  film: { overflow: 'hidden', borderRadius: widthPercent(4) },
  badge: { position: 'relative', alignSelf: 'flex-start', marginTop: 0, marginEnd: 0 },
  title: typography('NotoSansBold', [5.5, 8], COLOR.PRIMARY_TEXT),
  text: typography('NotoSansRegular', [3.8, 5.8], COLOR.SECONDARY_TEXT),
});
