import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HeaderProps } from '#/components/header/Header';
import { ContainerView } from '#/components/layout/ContainerView';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { ScrollView } from '#/components/layout/ScrollView';
import { InjectedComponentsContext } from '#/components/popups/injected-components';
import { color } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { UnsavedContext, type useLeaveGuard } from '#/hooks/ui/use-leave-guard';
import { fill, widthPercent } from '#/utils/viewport';
import { LeaveWarning } from './LeaveWarning';

interface Props {
  title: string;
  headerProps?: HeaderProps;
  /** Warns the user about unsaved changes of the forms on the page. */
  guard?: ReturnType<typeof useLeaveGuard>;
  /** Saves these changes; called from the warning. */
  onSave?: () => void;
  children: ReactNode;
  testID: string;
}

export function AccountPage({ title, headerProps, guard, onSave, children, testID }: Props) {
  const { HelplineCard } = use(InjectedComponentsContext);
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <ContainerView
      testID={testID}
      toolbarTitle={title}
      headerProps={headerProps}
      containerStyle={styles.screen}
      disableScrollView
    >
      <ScrollView style={fill} contentContainerStyle={styles.content}>
        {guard ? <UnsavedContext value={guard.mark}>{children}</UnsavedContext> : children}
        <View style={styles.end}>
          {HelplineCard && <HelplineCard designWithBorderAndWhiteBG={isNewDesignEnabled} />}
          <PrivacyPolicyFooter footerContainerStyle={styles.policy} />
        </View>
      </ScrollView>
      {guard && <LeaveWarning guard={guard} onSave={onSave} />}
    </ContainerView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color._WHITE },
  content: { flexGrow: 1, gap: widthPercent(4), padding: widthPercent(6) },
  end: { gap: widthPercent(4), marginTop: 'auto' },
  policy: { marginHorizontal: 0, marginBottom: 0 },
});
