import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { Icon } from '#/components/new-design/Icon';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ICON } from '#/components/theme/ui-constants';
import { surface, widthPercent } from '#/utils/viewport';

interface TermsConditionsProps {
  content?: string;
  /** A link that follows the notice in the same paragraph. */
  subTitle?: string;
  onPress?: () => void;
}

export function TermsConditions({ content, subTitle, onPress }: TermsConditionsProps) {
  return (
    <View style={styles.terms} testID="vw_terms_conditions">
      <View style={!subTitle && { marginTop: 2 }}>
        <Icon
          name={ICON.NAME.INFO_OUTLINE}
          size={ICON.SIZE.MEDIUM}
          color={COLOR.WOODSMOKE}
          shouldReverse={false}
        />
      </View>
      <Text style={styles.termsText} testID="txt_terms_conditions">
        {content}
        {!!subTitle && (
          <>
            {' '}
            <Text style={styles.termsLink} onPress={() => onPress?.()} testID="txt_terms_link">
              {subTitle}
            </Text>
          </>
        )}
      </Text>
    </View>
  );
}

const noticeText = typography('NotoSansRegular', [3.5, 6]);

const styles = StyleSheet.create({
  terms: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: widthPercent(2),
    padding: widthPercent(4),
    ...surface(COLOR.ALICE_BLUE, 2),
  },
  termsText: { ...noticeText, flex: 1, maxWidth: widthPercent(72.5), color: COLOR.WOODSMOKE },
  termsLink: { ...noticeText, color: COLOR.PRIMARY_BLUE, textDecorationLine: 'underline' },
});
