import { getNotificationData } from './notification-record';

test("the sender's texts overwrite those of the system, unless they are empty", () => {
  const record = getNotificationData({
    title: 'Trevalo',
    alert: 'New offer',
    extras: { 'com.urbanairship.title': '', 'com.urbanairship.push.ALERT': 'Two for one today' },
  });
  expect(record).toMatchObject({ title: 'Trevalo', description: 'Two for one today', id: '' });
  expect(record).not.toHaveProperty('executionId');
});
