import { renderHookInApp } from '#/testing/render';
import { useActivitySurveys } from './use-activity-surveys';

const survey = (id: string, activityCompleted?: boolean) => ({
  id,
  tags: ['Survey'],
  activity: { activityCompleted },
});

test('surveys that are still open come first', () => {
  const contentDataWithToken = [
    survey('a', true),
    survey('b', false),
    { id: 'film', tags: ['Video'] },
    survey('c', true),
    survey('d'),
  ];
  const { result } = renderHookInApp(useActivitySurveys, {
    global: { contentDataWithToken },
  });
  expect(result.current.surveyData.map(({ id }) => id)).toEqual(['b', 'd', 'a', 'c']);
  expect(result.current.getCompletedButtonTitle(30)).toBe('Earned 30 points');
  expect(result.current.getCompletedButtonTitle(0)).toBe('Done');
});
