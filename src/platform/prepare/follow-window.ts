import { Dimensions } from 'react-native';
import { viewportScale, viewportWidth } from '#/utils/viewport';

/** The page as its own styles have it, while the window is as wide as at the start. */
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

/** Enlarges and reduces the whole page with its window: the app's sizes are those of the start. */
export function followWindow(): void {
  document.body.style.transformOrigin = '0 0';
  Dimensions.addEventListener('change', fitPage);
}
