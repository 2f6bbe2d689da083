import { readRoute } from '#/hooks/navigation/destinations';
import { stackViews, views } from '#/hooks/navigation/routes';
import { getNotificationDestination, getNotificationLook } from './notification-looks';

const reader = {
  isMexico: false,
  isNewDesign: false,
  isDesignVersion1: true,
  hasSeveralStores: false,
};
const { MainTab } = views;
const home = [MainTab, stackViews.homeTab];

test.each([
  ['Order Delivered', '', {}, [views.orderHistory]],
  ['Order History', '', {}, [views.orderHistory]],
  ['Product Replacement', '', {}, [views.orderHistory]],
  ['Product Replacement', '', { hasSeveralStores: true }, home],
  ['Non Active User', '', {}, [views.login]],
  ['Non Active Users', '', {}, home],
  ['toString', '', {}, home],
  ['', '', {}, home],
  ['Manual Push', '', {}, home],
  ['PUSH', 'Check Your Status', {}, home],
  ['PUSH', 'Your Points Breakdown', {}, [views.pointsBreakdown]],
  ['Manual Push', 'Targets', {}, [MainTab, stackViews.rewardsTab, views.rewards, views.target]],
  [
    'Manual Push',
    'Targets',
    { isNewDesign: true },
    [MainTab, stackViews.opportunitiesTab, views.OpportunitiesView, views.TargetView],
  ],
])('a notification of type "%s" about "%s" leads where it belongs', (...row) => {
  const [type, landingPage, difference, path] = row;
  const destination = getNotificationDestination(
    { type, landingPage },
    { ...reader, ...difference },
  );
  expect(readRoute(destination).path).toEqual(path);
});

test('a judged photo task opens with its number', () => {
  const notification = { type: 'Ocelis Target Completion', landingPage: '', executionId: '7' };
  expect(getNotificationDestination(notification, reader)).toEqual({
    name: views.executionVisualDetailView,
    params: { executionId: '7', pushNotification: true },
  });
});

test('the page decides about the button of what somebody has written, not about its picture', () => {
  const [targets, nothing] = ['Targets', ''].map((landingPage) =>
    getNotificationLook({ type: 'PUSH', landingPage }, reader),
  );
  expect([targets?.buttonTitle, nothing?.buttonTitle]).toEqual([
    'Notification_Targets_Title',
    'Notification_HomePage_Title',
  ]);
  expect(targets?.image).toBe(nothing?.image);
});
