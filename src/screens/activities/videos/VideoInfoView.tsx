import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { SafeView } from '#/components/layout/SafeView';
import { ScrollView } from '#/components/layout/ScrollView';
import { TitledVideoPlayer } from '#/components/media/TitledVideoPlayer';
import { color } from '#/components/theme/colors';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { useVideoInfo, type VideoScreen } from './use-video-info';
import { VideoNotices } from './VideoNotices';

/** One video: a lesson or an announcement, in the classic design also one that earns points. */
export function VideoInfoView(screen: VideoScreen) {
  const { TabTranslation, Translate, VideoViewTranslation } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { isLearning, notices, player, showFullScreen, videoItem } = useVideoInfo(screen);
  const text = getLocaleValue(videoItem?.content);
  return (
    <SafeView>
      <ScreenHeader
        headerText={isLearning ? Translate.HomeView_learnmore : TabTranslation.Activity_label}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {player && (
          <TitledVideoPlayer
            {...player}
            title={getLocaleValue(videoItem?.title)}
            footerComponent={(hasFullScreenButton) => (
              <View style={styles.footer}>
                {hasFullScreenButton && (
                  <Button
                    title={VideoViewTranslation.FullScreen_Button_Title}
                    onPress={showFullScreen}
                    testID="video_full_screen"
                  />
                )}
                {text !== '' && <Text style={styles.text}>{text}</Text>}
              </View>
            )}
          />
        )}
        <PrivacyPolicyFooter />
      </ScrollView>
      <VideoNotices {...notices} onDone={() => RedirectToView(views.videos)} />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: widthPercent(6) },
  footer: { gap: widthPercent(6), margin: widthPercent(6) },
  text: { fontSize: widthPercent(4.2), lineHeight: widthPercent(6.2), color: color._171717 },
});
