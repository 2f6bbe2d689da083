import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { TitledWavyBorder } from '#/components/display/TitledWavyBorder';
import { Loader } from '#/components/feedback/Loader';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SafeView } from '#/components/layout/SafeView';
import { ScrollView } from '#/components/layout/ScrollView';
import { color } from '#/components/theme/colors';
import { WebViewInjectedJS } from '#/constants';
import { useLanguage } from '#/hooks/language/use-language';
import type { ScreenParams } from '#/hooks/navigation/screen-params';
import { WebView } from '#/platform/web-view';
import { useAppSelector } from '#/state/hooks';
import { toPositiveNumber } from '#/utils/decimals';
import { getParameters } from '#/utils/dialogs';
import { widthPercent } from '#/utils/viewport';

/** An interactive video on the web page of its service. */
export function VideoWebView(screen: { route: { params?: object } }) {
  const { videoId, videoURL = '' } = getParameters<ScreenParams['VideoWebView']>(screen);
  const { getLocaleValue } = useLanguage();
  const [isLoading, setLoading] = useState(videoURL !== '');
  const [pageHeight, setPageHeight] = useState(0);
  const video = useAppSelector(({ global }) => global.contentData.find(({ id }) => id === videoId));
  const title = getLocaleValue(video?.title);
  const text = getLocaleValue(video?.content);
  return (
    <SafeView>
      <ScreenHeader />
      <ScrollView contentContainerStyle={[styles.content, isLoading && styles.hidden]}>
        <TitledWavyBorder title={title} style={styles.title} />
        <View style={{ height: pageHeight || widthPercent(50) }}>
          <WebView
            source={{ uri: videoURL }}
            title={title}
            allowRedirect
            script={WebViewInjectedJS}
            onMessage={(height) => height && setPageHeight(toPositiveNumber(height))}
            onLoadEnd={() => setLoading(false)}
            renderFailure={(retry) => <LoadFailure onRetry={retry} />}
            style={styles.film}
            testID="video_web_view"
          />
        </View>
        {text !== '' && <Text style={styles.text}>{text}</Text>}
      </ScrollView>
      <Loader loading={isLoading} withModal={false} />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  content: { marginHorizontal: widthPercent(6), paddingVertical: widthPercent(6) },
  // The web view must have its full size to load the page.
  hidden: { opacity: 0 },
  title: { marginHorizontal: 0, marginBottom: widthPercent(4) },
  film: { flex: 1 },
  text: {
    marginTop: widthPercent(6),
    fontSize: widthPercent(4.2),
    lineHeight: widthPercent(6.2),
    color: color._171717,
  },
});
