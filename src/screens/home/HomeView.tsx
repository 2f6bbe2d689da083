import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useScrollPosition } from '#/components/buttons/use-scroll-to-top';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { Header } from '#/components/header/Header';
import { DeferredContent } from '#/components/layout/DeferredContent';
import { lazyComponent } from '#/components/layout/lazy-component';
import { LazyLoadScrollView } from '#/components/lists/LazyLoadScrollView';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { AppImagesId } from '#/constants';
import { customData, stopCustomTimer, stopNavigationTimer } from '#/hooks/app/monitoring';
import { useAppImage } from '#/hooks/app/use-app-image';
import { stackViews, views } from '#/hooks/navigation/routes';
import { useTabBarHeight } from '#/hooks/ui/use-tab-bar-space';
import type { TranslationResult } from '#/i18n/translation';
import { useAppSelector } from '#/state/hooks';
import { selectCustomer } from '#/state/selectors';
import { onlyCollects } from '#/utils/stores';
import { widthPercent } from '#/utils/viewport';
import { cardLook } from './card-look';
import { GreetingUser } from './GreetingUser';
import { QuickActionButton } from './QuickActionButton';
import { useHome } from './use-home';

// The greeting is rendered before the code of the other sections and the pop-ups is loaded.
const HomeSections = lazyComponent(async () => (await import('./HomeSections')).HomeSections);
const HomeNotices = lazyComponent(async () => (await import('./HomeNotices')).HomeNotices);

function useScreenTimers(): void {
  const isFocused = useIsFocused();
  useEffect(() => stopNavigationTimer(views.splash), []);
  useEffect(() => {
    if (!isFocused) return;
    stopNavigationTimer(views.home);
    // Usually the announcements have already stopped this one.
    return () => stopCustomTimer(customData.Home_API_New);
  }, [isFocused]);
}

export function HomeView() {
  const home = useHome();
  const { isGoingDown, followScroll } = useScrollPosition();
  useScreenTimers();
  const tabBarHeight = useTabBarHeight();
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <Header
        isHome
        isLeftContainer
        isRightContainer
        headerText={home.Translate.WelcomeView_header_title}
        notificationConf={{ enabled: true, callApi: true }}
        isSearchActive
        showStoreSelector
        showPoints
        testID="home_header"
      />
      <LazyLoadScrollView
        onScroll={(event) => {
          followScroll(event);
          home.handleScroll();
        }}
        contentContainerStyle={{
          // The footer has its own margin.
          paddingBottom: tabBarHeight + (home.isPrivacyPolicyFooterVisible ? 0 : widthPercent(4)),
        }}
      >
        <Welcome {...home} />
        <DeferredContent>
          <HomeSections {...home} />
        </DeferredContent>
      </LazyLoadScrollView>
      <DeferredContent>
        <HomeNotices {...home} isHelpHidden={isGoingDown} />
      </DeferredContent>
    </SafeAreaView>
  );
}

/** Says what the store can do in the app. */
function getSubTitle(storeType: string | undefined, texts: TranslationResult['Translate']) {
  return onlyCollects(storeType)
    ? texts.WelcomeView_rewards_subTitle
    : texts.WelcomeView_top_bar_subTitle;
}

/** Greets the user, and links to what most of them need. */
function Welcome({ Translate, currentLanguageCode, RedirectToView }: ReturnType<typeof useHome>) {
  const { getAppImagesById } = useAppImage();
  const customer = useAppSelector(selectCustomer);
  const { storeType, accessList } = useAppSelector((state) => state.store);
  return (
    <View style={styles.welcome}>
      <View style={styles.card}>
        <FastImage
          imagePath={getAppImagesById(AppImagesId.WelcomeImage)}
          resizeMode="cover"
          imageWrapperStyle={styles.picture}
          testID="home_welcome"
        />
        <View style={styles.greeting}>
          <GreetingUser translate={Translate} userDetail={customer} />
          <Text style={styles.subTitle}>{getSubTitle(storeType, Translate)}</Text>
        </View>
      </View>
      <QuickActionButton
        translate={Translate}
        storeType={storeType}
        currentLanguageCode={currentLanguageCode}
        currentStoreAccessList={accessList}
        onOrderClick={() => RedirectToView(stackViews.orderTab)}
        onRewardClick={() => RedirectToView(stackViews.opportunitiesTab)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.ALICE_BLUE },
  welcome: { gap: widthPercent(4), padding: widthPercent(4) },
  card: { ...cardLook, overflow: 'hidden' },
  picture: { height: widthPercent(42) },
  greeting: { gap: widthPercent(0.5), padding: widthPercent(4) },
  subTitle: typography('NotoSansRegular', [3.6, 5.4], COLOR.SECONDARY_TEXT),
});
