import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CircleButton } from '#/components/buttons/CircleButton';
import { Icon } from '#/components/display/Icon';
import { HtmlBottomSheet } from '#/components/help/HtmlBottomSheet';
import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';
import { widthPercent } from '#/utils/viewport';

/** Help for users who can't sign in. Renders nothing if the content has no text for it. */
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
      <HtmlBottomSheet
        visible={isOpen}
        onCloseModal={() => setOpen(false)}
        headerText={title}
        isHelplineCard
        html={getLocaleValue(help.content)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', marginTop: widthPercent(2) },
});
