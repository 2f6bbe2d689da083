import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { WavyBorder } from '#/components/display/WavyBorder';
import { HelpBottomSheet } from '#/components/help/HelpBottomSheet';
import { EntryFrame } from '#/components/sign-in/EntryFrame';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useOpenLogin } from '#/hooks/login/use-open-login';
import { useStepBack } from '#/hooks/navigation/use-back-key';
import { useTranslate } from '#/i18n/use-translate';
import { getMessageFromTemplate } from '#/utils/texts';
import { MexicoRegistrationStep, type MexicoStep } from './mexico-data';

interface Props {
  step: MexicoStep;
  subTitle: string;
  onBack: () => void;
  children: ReactNode;
}

/** Layout of each step. The first one has no number yet. */
export function MexicoFrame({ step, subTitle, onBack, children }: Props) {
  const { Translate } = useTranslate();
  const { isWhatsAPPEnabled } = useFeatureFlagHook();
  const openLogin = useOpenLogin();
  const isFirst = step === MexicoRegistrationStep.WELCOME;
  useStepBack(isFirst, onBack);

  return (
    <EntryFrame
      title={Translate.MexicoRegistrationView_welcome_header_title}
      subTitle={subTitle}
      onBack={onBack}
      // If there is a chat as well, the help sheet offers it beside the helpline.
      help={isFirst && isWhatsAPPEnabled && <HelpBottomSheet enablePreLogin />}
      action={{
        title: Translate.MexicoRegistrationView_header_login_button,
        onPress: openLogin,
      }}
    >
      {!isFirst && (
        <View>
          <Text style={styles.step}>
            {getMessageFromTemplate(Translate.MexicoRegistrationView_step_label, { step })}
          </Text>
          <WavyBorder />
        </View>
      )}
      {children}
    </EntryFrame>
  );
}

const styles = StyleSheet.create({
  step: typography('SourceSansProRegular', 3.8, theme.LABLE_COLOR),
});
