import { renderHookInApp } from '#/testing/render';
import { withoutTexts } from '#/testing/store';
import { texts } from '../../../../backend/texts';
import { useCameraTexts } from './use-camera-texts';

test("the camera speaks the user's language, and English where there are no texts", () => {
  const prefix = 'shelf_camera.';
  const names = Object.keys(texts).filter((key) => key.startsWith(prefix));
  expect(names.length).toBeGreaterThan(0);
  const read = (state: Parameters<typeof renderHookInApp>[1]) => {
    const { result } = renderHookInApp(useCameraTexts, state);
    return names.map((key) => result.current(key.slice(prefix.length) as 'back'));
  };
  expect(read({ global: { currentLanguage: 'es' } })).toEqual(names.map((key) => texts[key]?.es));
  expect(read(withoutTexts)).toEqual(names.map((key) => texts[key]?.en));
});
