import { useEffect, useState } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '#/components/display/Icon';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { Loader } from '#/components/feedback/Loader';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { useNativeDriver } from '#/components/popups/SlideUp';
import { color } from '#/components/theme/colors';
import { orientation } from '#/platform/orientation';
import { WebView } from '#/platform/web-view';
import { parseRecord } from '#/utils/records';
import { widthPercent } from '#/utils/viewport';

interface GamesWebViewProps {
  url: string;
  title?: string;
  onBackClick: () => void;
  /** Called when the page reports the end of the game, with the score as the page sent it. */
  onGameScore: (score: unknown) => void;
}

/** Events that a game's page sends, and whether the back button is visible from then on. */
const headerEvents: Partial<Record<string, boolean>> = {
  start_session: false,
  start_level: false,
  end_session: true,
  end_level: true,
};

function useGameWebView(onGameScore: GamesWebViewProps['onGameScore']) {
  const [loadingURL, setLoading] = useState(true);
  const [isHeaderVisible, setHeaderVisible] = useState(true);
  const [fadeAnim] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const toValue = Number(isHeaderVisible);
    const fade = Animated.timing(fadeAnim, { toValue, duration: 100, useNativeDriver });
    fade.start();
    return () => fade.stop();
  }, [fadeAnim, isHeaderVisible]);

  // Returns the app to portrait, however the user leaves the game.
  useEffect(() => {
    if (loadingURL) return;
    void orientation.lock('landscape');
    return () => void orientation.lock('portrait');
  }, [loadingURL]);

  return {
    loadingURL,
    fadeAnim,
    handleOnLoadEnd: () => setLoading(false),
    handleOnMessage(text: string) {
      const { eventName, score } = parseRecord(text) ?? {};
      if (eventName === 'save_score') onGameScore(score);
      const isShown = typeof eventName === 'string' ? headerEvents[eventName] : undefined;
      if (isShown !== undefined) setHeaderVisible(isShown);
    },
  };
}

/** The web page of a game in full screen. During the game the back button fades but still works. */
export function GamesWebView({ url, title, onBackClick, onGameScore }: GamesWebViewProps) {
  const { fadeAnim, handleOnLoadEnd, handleOnMessage, loadingURL } = useGameWebView(onGameScore);
  const { bottom, top } = useSafeAreaInsets();
  const backLabel = useAccessibilityLabel('back');
  return (
    <View
      style={[
        styles.screen,
        { paddingTop: top, paddingBottom: bottom },
        loadingURL && styles.loading,
      ]}
    >
      <StatusBar animated translucent barStyle="dark-content" hidden={!loadingURL} />
      <WebView
        source={{ uri: url }}
        title={title}
        allowRedirect
        onMessage={handleOnMessage}
        onLoadEnd={handleOnLoadEnd}
        renderFailure={(retry) => <LoadFailure onRetry={retry} />}
        style={[styles.page, loadingURL && styles.unseen]}
        testID="game_page"
      />
      <Loader loading={loadingURL} withModal={false} />
      <Animated.View style={[styles.back, { top, opacity: fadeAnim }]}>
        <Icon
          type={Icon.Types.Octicons}
          name="arrow-left"
          size={widthPercent(7.5)}
          color={loadingURL ? color._BLACK : color._WHITE}
          onPress={onBackClick}
          accessibilityLabel={backLabel}
          testID="btn_game_back"
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color._BLACK },
  loading: { backgroundColor: color._WHITE },
  page: { flex: 1 },
  // A hidden page has its full size from the start, since pages measure it while they load.
  unseen: { opacity: 0 },
  back: { position: 'absolute', start: 0, zIndex: 1001, padding: widthPercent(2) },
});
