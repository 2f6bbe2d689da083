import { BottomTabBar, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DeferredContent } from '#/components/layout/DeferredContent';
import { COLOR, color } from '#/components/theme/colors';
import { bottomTabLabelLength } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useProductLoader } from '#/hooks/catalogue/use-product-api';
import { stackViews } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { whenIdle } from '#/platform/interactions';
import { useAppSelector } from '#/state/hooks';
import { hasLoadFailed } from '#/state/loads/reducer';
import { selectAccessList, selectStoreType } from '#/state/selectors';
import { fill, useViewportSize, widthPercent } from '#/utils/viewport';
import { ScreenContent } from './screen';
import { TabButton } from './TabButton';
import { listTabs, preloadTabs } from './tabs';
import { provideVisibleScreens } from './visible-screens';

function useRouteLists() {
  const { TabTranslation } = useTranslate();
  const configuration = useFeatureFlagHook();
  const storeType = useAppSelector(selectStoreType);
  const accessList = useAppSelector(selectAccessList);
  const enableActivities = useAppSelector(
    (state) => state.global.metaDataContent?.activities ?? true,
  );
  const hasActivities =
    configuration.Activities_EnableGame ||
    configuration.Activities_EnableVideo ||
    configuration.Activities_EnableSurvey ||
    configuration.Activities_EnableSellMore;
  const inputs = { storeType, accessList, enableActivities, hasActivities };
  return { pages: listTabs(inputs, TabTranslation) };
}

function useBottomTabNavigator() {
  const { pages } = useRouteLists();
  const charactersLength = pages.reduce((sum, { label }) => sum + label.length, 0);
  const { lessThan50, moreThan50 } = bottomTabLabelLength;
  const longestLabel = charactersLength >= 50 ? moreThan50 : lessThan50;
  const isLabelLengthExceeding = pages.some(({ label }) => label.length > longestLabel);
  return { pages, charactersLength, isLabelLengthExceeding };
}

/** Keeps the tab bar above the system's own buttons, which are shown over the app. */
function useBarStyle() {
  const { bottom } = useSafeAreaInsets();
  const { height } = useViewportSize();
  const gap = Platform.OS === 'android' && bottom > 0 ? bottom - widthPercent(4) : 0;
  return [styles.bar, { minHeight: height * 0.106 + gap, paddingBottom: bottom }];
}

const Tab = createBottomTabNavigator<ParamListBase>();

/** Navigator for signed-in users. */
export function AnimatedBottomTabNavigator() {
  const { pages, charactersLength, isLabelLengthExceeding } = useBottomTabNavigator();
  const { resetTabStacksOnPress } = useNavigate();
  const tabBarStyle = useBarStyle();
  // Load the code of the other tabs in advance, but only after Home has its products.
  const { isLoading } = useProductLoader();
  const hasFailed = useAppSelector((state) => hasLoadFailed(state, 'products'));
  const isHomeWaiting = isLoading && !hasFailed;
  useEffect(() => (isHomeWaiting ? undefined : whenIdle(preloadTabs)), [isHomeWaiting]);

  return (
    <View style={fill} testID="vw_tab_navigator">
      <Tab.Navigator
        layout={provideVisibleScreens}
        initialRouteName={stackViews.homeTab}
        // The tab bar is rendered after the first screen, so that the screen is visible sooner.
        tabBar={(props) => (
          <DeferredContent fallback={<View style={[styles.placeholder, tabBarStyle]} />}>
            <BottomTabBar {...props} />
          </DeferredContent>
        )}
        screenOptions={{
          headerShown: false,
          tabBarShowLabel: false,
          // The bar floats, and above a keyboard it would cover the field.
          tabBarHideOnKeyboard: true,
          tabBarStyle,
        }}
      >
        {pages.map((item) => (
          <Tab.Screen
            key={item.route}
            name={item.route}
            listeners={resetTabStacksOnPress}
            options={{
              tabBarButton: ({ onPress, 'aria-selected': selected = false }) => (
                <TabButton
                  item={item}
                  onPress={onPress}
                  accessibilityState={{ selected }}
                  tabLength={charactersLength}
                  isLabelLengthExceeding={isLabelLengthExceeding}
                />
              ),
            }}
          >
            {(props) => <ScreenContent source={item.source} {...props} />}
          </Tab.Screen>
        ))}
      </Tab.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { start: 0, end: 0, bottom: 0 },
  bar: {
    position: 'absolute',
    paddingHorizontal: 0,
    borderTopWidth: 1,
    borderTopColor: COLOR.MIST_GRAY,
    backgroundColor: color._WHITE,
    elevation: 0,
    shadowOpacity: 0,
  },
});
