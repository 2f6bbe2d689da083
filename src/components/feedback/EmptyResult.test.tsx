import { act, screen } from '@testing-library/react-native';
import { CacheService } from '#/api/cache-service';
import { AppImagesId } from '#/constants';
import { contentSuccess } from '#/state/global/actions';
import { renderInApp } from '#/testing/render';
import { EmptyResult } from './EmptyResult';

afterEach(() => CacheService.clearCache());

test.each([
  [AppImagesId.EmptySearchImage, 'https://a.example/search.png'],
  ['https://a.example/other.png', 'https://a.example/other.png'],
])('the image %s is loaded from %s', (imageSource, uri) => {
  const { dispatch } = renderInApp(<EmptyResult imageSource={imageSource} />);
  const images = [{ id: AppImagesId.EmptySearchImage, image: 'https://a.example/search.png' }];
  act(() => {
    const item = { id: 'app-images', tags: ['AppImages'], images };
    dispatch(contentSuccess({ payload: [item], request: { locale: 'en' } }));
  });
  expect(JSON.stringify(screen.toJSON())).toContain(uri);
});
