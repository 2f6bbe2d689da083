import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CircleButton } from '#/components/kit/CircleButton';
import { Icon } from '#/components/kit/Icon';
import { OverlayModal } from '#/components/kit/OverlayModal';
import { RichText } from '#/components/kit/RichText';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProRegular } from '#/components/kit/theme/fonts';
import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';
import { widthPercent } from '#/utils/frame';

/** Help for who can't sign in. There is none where the content has none. */
export function TroubleLogin() {
  const { handleContentData } = useContent();
  const { getLocaleValue } = useLanguage();
  const [isOpen, setOpen] = useState(false);
  const [help] = handleContentData(ContentTag.Migration_FAQ) ?? [];
  if (!help) return null;
  const title = getLocaleValue(help.title);
  return (
    <>
      <CircleButton
        onPress={() => setOpen(true)}
        iconType={Icon.Types.FontAwesome}
        iconName="question"
        accessibilityLabel={title}
        containerStyle={styles.button}
        testID="question"
      />
      <OverlayModal
        visible={isOpen}
        title={title}
        onCloseModal={() => setOpen(false)}
        renderBody={() => (
          <RichText value={getLocaleValue(help.content)} richTextStyle={styles.text} />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', marginTop: widthPercent(2) },
  text: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4),
    lineHeight: widthPercent(6),
    color: color._171717,
  },
});
