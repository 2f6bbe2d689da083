import { Dimensions } from 'react-native';
import { viewportScale, viewportWidth } from '#/utils/viewport';

/** Styles that reset the page, while the window is as wide as at the start. */
const unchanged = { position: '', left: '', width: '', maxWidth: '', height: '', transform: '' };

function fitPage(): void {
  const scale = viewportScale();
  const width = viewportWidth();
  const fitted = {
    position: 'absolute',
    left: `calc(50% - ${(width * scale) / 2}px)`,
    width: `${width}px`,
    maxWidth: 'none',
    height: `${100 / scale}%`,
    transform: `scale(${scale})`,
  };
  Object.assign(document.body.style, scale === 1 ? unchanged : fitted);
}

/**
 * Scales the whole page with its window, because the app calculates its sizes only at the start.
 */
export function followWindow(): void {
  document.body.style.transformOrigin = '0 0';
  Dimensions.addEventListener('change', fitPage);
}
