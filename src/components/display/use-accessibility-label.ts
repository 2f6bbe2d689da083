import { useTranslate } from '#/i18n/use-translate';

/**
 * Accessibility labels of controls that show only an icon. They are English until the texts are
 * loaded.
 */
const words = {
  back: ['text.previous', 'Back'],
  backToTop: ['accessibility.back_to_top', 'Back to top'],
  changePhoto: ['accessibility.change_photo', 'Change the photo'],
  clear: ['product.search.clearsearch', 'Clear'],
  close: ['close.label', 'Close'],
  copy: ['offers.copy_code', 'Copy code'],
  decrease: ['accessibility.decrease', 'Decrease quantity'],
  fullScreen: ['accessibility.full_screen', 'Full screen'],
  increase: ['accessibility.increase', 'Increase quantity'],
  loading: ['accessibility.loading', 'Loading'],
  next: ['authentication.next_btn_label', 'Next'],
  pause: ['accessibility.pause', 'Pause'],
  pictureSize: ['accessibility.picture_size', 'Picture size'],
  play: ['accessibility.play', 'Play'],
  position: ['accessibility.position', 'Position'],
  remove: ['accessibility.remove', 'Delete'],
  search: ['general.search.placeholder', 'Search'],
  settings: ['accessibility.settings', 'Settings'],
  sound: ['accessibility.sound', 'Sound'],
} as const;

export function useAccessibilityLabel(word: keyof typeof words): string {
  const { translateTo } = useTranslate();
  const [key, english] = words[word];
  return translateTo(key) || english;
}
