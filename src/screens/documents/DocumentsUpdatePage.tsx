import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainerView } from '#/components/common/ContainerView';
import { AppPiecesContext } from '#/components/kit/app-pieces';
import { color } from '#/components/kit/theme/colors';
import { PrivacyPolicyFooter } from '#/components/shared/PrivacyPolicyFooter';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useAuth } from '#/hooks/session/use-auth';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';

/** The frame of the page for changed documents. Whoever accepts nothing leaves by its sign-out. */
export function DocumentsUpdatePage({ children }: { children: ReactNode }) {
  const { HelplineCard } = use(AppPiecesContext);
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { handleLogOut } = useAuth();
  const { submit: logOut } = useSubmission(() => handleLogOut());
  return (
    <ContainerView
      testID="documents_update"
      toolbarTitle={Translate.AccountView_legal_policy}
      headerProps={{
        isLeftContainer: false,
        isRightContainer: true,
        notificationConf: { enabled: false },
        logoutConfig: { enabled: true, onPress: () => void logOut() },
      }}
      containerStyle={styles.screen}
    >
      <View style={styles.content}>
        {children}
        {HelplineCard && <HelplineCard designWithBorderAndWhiteBG={isNewDesignEnabled} />}
        <PrivacyPolicyFooter footerContainerStyle={styles.policy} />
      </View>
    </ContainerView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color._WHITE },
  content: { gap: widthPercent(6), padding: widthPercent(6) },
  policy: { marginHorizontal: 0, marginBottom: 0 },
});
