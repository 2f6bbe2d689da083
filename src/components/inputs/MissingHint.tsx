import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';

interface MissingHintProps {
  isShown: boolean;
  text?: string;
  /**
   * Reserves the hint's space while it is hidden. For a sheet at the bottom edge, where the content
   * above must not move during a press.
   */
  keepsRoom?: boolean;
}

/** Says beside a disabled button that something above it has not been chosen or typed yet. */
export function MissingHint({ isShown, text, keepsRoom = false }: MissingHintProps) {
  const { ValidationTranslation } = useTranslate();
  if (!isShown && !keepsRoom) return null;
  return (
    <Text aria-hidden={!isShown} style={[styles.hint, !isShown && styles.hidden]}>
      {text ?? ValidationTranslation.incomplete}
    </Text>
  );
}

const styles = StyleSheet.create({
  hint: { textAlign: 'center', ...typography('SourceSansProRegular', [3.8, 5.4], color._4d5256) },
  hidden: { opacity: 0 },
});
