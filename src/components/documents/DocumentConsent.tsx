import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { HtmlContentViewStyle as pageStyles } from '#/components/display/html/content-page-style';
import { CheckBox } from '#/components/inputs/CheckBox';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';

interface Props {
  /** True if the user has accepted the document before. */
  isAccepted?: boolean;
  onAccept: () => void;
}

export function DocumentConsent({ isAccepted = false, onAccept }: Props) {
  const { Translate } = useTranslate();
  const [isTicked, setTicked] = useState(isAccepted);
  const toggle = () => setTicked(!isTicked);
  return (
    <View style={styles.box}>
      <CheckBox
        value={isTicked}
        onPress={toggle}
        onTextPress={toggle}
        title={Translate.LegalPolicyView_content_legal_checkbox_info_message}
      />
      <Button
        title={Translate.LegalPolicyView_content_continue_button}
        disabled={!isTicked}
        onPress={() => onAccept()}
        style={styles.button}
        textStyle={pageStyles.btnTextStyle}
        testID="btn_html_content_continue"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: widthPercent(6) },
  button: { ...pageStyles.buttonStyle, marginHorizontal: 0 },
});
