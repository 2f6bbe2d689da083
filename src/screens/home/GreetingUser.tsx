import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { DomineBold } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { layoutDirection } from '#/platform/layout-direction';
import type { CustomerRecord } from '#/types/account';

import { widthPercent } from '#/utils/viewport';

interface GreetingUserProps {
  translate: TranslationResult['Translate'];
  userDetail?: CustomerRecord;
}

export function GreetingUser({ translate, userDetail }: GreetingUserProps) {
  const comma = layoutDirection.isRightToLeft() ? '،' : ',';
  return (
    <Text role="heading" style={styles.greeting} fsClass="fs-mask" testID="greeting_logged_user">
      {`${translate.HomeView_title}${comma} ${userDetail?.firstName ?? ''}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  greeting: {
    fontFamily: DomineBold,
    fontSize: widthPercent(6.5),
    lineHeight: widthPercent(9),
    color: theme.PRIMARY_COLOR,
  },
});
