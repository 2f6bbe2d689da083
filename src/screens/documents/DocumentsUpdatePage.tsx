import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HelpBottomSheet } from '#/components/help/HelpBottomSheet';
import { HelplineCard } from '#/components/help/HelplineCard';
import { ContainerView } from '#/components/layout/ContainerView';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { color } from '#/components/theme/colors';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useAuth } from '#/hooks/session/use-auth';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';

/** Layout of the page for changed documents. Users who don't accept them can only sign out. */
export function DocumentsUpdatePage({ children }: { children: ReactNode }) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { handleLogOut } = useAuth();
  const { isMexico, useNewTermsAndConditions: isNewPage } = useLocalFeatureFlag();
  const hasHelpSheet = isNewDesignEnabled || isMexico || isNewPage;
  const { submit: logOut } = useSubmission(() => handleLogOut());
  return (
    <ContainerView
      testID="documents_update"
      toolbarTitle={Translate.AccountView_legal_policy}
      headerProps={{
        isLeftContainer: false,
        logoutConfig: { enabled: true, onPress: () => void logOut() },
      }}
      containerStyle={styles.screen}
      renderModals={() => hasHelpSheet && <HelpBottomSheet shouldShowHelpIcon />}
    >
      <View style={[styles.content, hasHelpSheet && styles.aboveHelp]}>
        {children}
        {!hasHelpSheet && (
          <>
            <HelplineCard />
            <PrivacyPolicyFooter footerContainerStyle={styles.policy} />
          </>
        )}
      </View>
    </ContainerView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color._WHITE },
  content: { gap: widthPercent(6), padding: widthPercent(6) },
  // Leaves room for the floating help button.
  aboveHelp: { paddingBottom: widthPercent(26) },
  policy: { marginHorizontal: 0, marginBottom: 0 },
});
