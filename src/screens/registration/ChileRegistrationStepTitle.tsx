import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { DomineRegular, SourceSansProRegular } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { getMessageFromTemplate } from '#/utils/texts';

interface Props {
  subTitleText: string;
  stepNum: number;
}

export function ChileRegistrationStepTitle({ subTitleText, stepNum }: Props) {
  const { Translate } = useTranslate();
  return (
    <View style={styles.texts}>
      <Text role="heading" style={styles.title} testID="title-text">
        {Translate.MexicoRegistrationView_welcome_header_title}
      </Text>
      <Text style={styles.subTitle} testID="subtitle-text">
        {subTitleText}
      </Text>
      <Text style={styles.step}>
        {getMessageFromTemplate(Translate.MexicoRegistrationView_step_label, { step: stepNum })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 8 },
  title: { fontFamily: DomineRegular, fontSize: 28 },
  subTitle: { fontFamily: DomineRegular, fontSize: 18 },
  step: { fontFamily: SourceSansProRegular, fontSize: 14, color: color._565E66 },
});
