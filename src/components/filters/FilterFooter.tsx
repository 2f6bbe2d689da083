import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { LinkButton } from '#/components/buttons/LinkButton';
import { MissingHint } from '#/components/inputs/MissingHint';
import { color, theme } from '#/components/theme/colors';
import { NotoSansBold, SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { shrink, spacedRow, surface, widthPercent } from '#/utils/viewport';

export interface FilterFooterProps {
  clearButtonTitle?: string;
  showButtonTitle?: string;
  /** Required unless `isHideClearAllButton` is set. */
  handleClearAllClick?: () => void;
  handleShowResultsClick: () => void;
  btnClearDisabled?: boolean;
  btnSubmitDisabled?: boolean;
  /** Says why the results can't be shown, where something is missing. */
  hint?: string;
  isHideClearAllButton?: boolean;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  clearButtonStyle?: StyleProp<TextStyle>;
  btnMainContainerStyle?: StyleProp<ViewStyle>;
  // The next four are for the classic design only.
  testID?: string;
  showIcon?: boolean;
  btnStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  /** Style of the button that shows the results; new design only. */
  submitButtonStyle?: StyleProp<ViewStyle>;
}

/** The two buttons at the bottom of a filter sheet. The sheet decides which of them are enabled. */
export function FilterFooter({
  clearButtonTitle,
  handleClearAllClick,
  btnClearDisabled = false,
  isHideClearAllButton = false,
  buttonContainerStyle,
  clearButtonStyle,
  btnMainContainerStyle,
  hint,
  ...submit
}: FilterFooterProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { ValidationTranslation } = useTranslate();
  return (
    <View style={[styles.footer, buttonContainerStyle]} testID="vw_filter_footer">
      {submit.btnSubmitDisabled !== undefined && (
        <MissingHint
          keepsRoom
          isShown={submit.btnSubmitDisabled}
          text={hint ?? ValidationTranslation.unchosen}
        />
      )}
      <View style={styles.buttons}>
        {!isHideClearAllButton && (
          <View style={shrink}>
            <Button
              isTextButton
              title={clearButtonTitle}
              disabled={btnClearDisabled}
              onPress={() => handleClearAllClick?.()}
              mainContainer={btnMainContainerStyle}
              textStyle={[
                styles.clear,
                { fontFamily: isNewDesignEnabled ? NotoSansBold : SourceSansProSemiBold },
                btnClearDisabled && [styles.clearOff, isNewDesignEnabled && styles.newClearOff],
                clearButtonStyle,
              ]}
              testID="btn_clear_all"
            />
          </View>
        )}
        {isNewDesignEnabled ? <NewSubmit {...submit} /> : <ClassicSubmit {...submit} />}
      </View>
    </View>
  );
}

function ClassicSubmit({
  showButtonTitle,
  handleShowResultsClick,
  btnSubmitDisabled,
  testID = 'btn_Showfilter',
  showIcon = true,
  btnStyle,
  titleContainerStyle,
}: FilterFooterProps) {
  return (
    <ButtonRightArrow
      title={showButtonTitle}
      titleNumberOfLines={2}
      titleStyle={btnSubmitDisabled && styles.classicTextOff}
      disabled={btnSubmitDisabled}
      onPress={() => handleShowResultsClick()}
      showIcon={showIcon}
      style={[styles.classicSubmit, btnStyle]}
      titleContainerStyle={titleContainerStyle}
      touchableOpacityTestID={testID}
    />
  );
}

function NewSubmit({
  showButtonTitle,
  handleShowResultsClick,
  btnSubmitDisabled,
  submitButtonStyle,
}: FilterFooterProps) {
  return (
    <LinkButton
      btnLinkTitle={showButtonTitle}
      disabled={btnSubmitDisabled}
      onPress={handleShowResultsClick}
      viewStyle={[styles.newSubmit, btnSubmitDisabled && styles.newOff, submitButtonStyle]}
      linkBtnStyle={shrink}
      propTextStyle={[styles.newText, btnSubmitDisabled && styles.newTextOff]}
      testID="btn_show_results"
    />
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: widthPercent(2),
    marginBottom: widthPercent(4),
    paddingTop: widthPercent(3),
    paddingHorizontal: widthPercent(5),
    borderTopWidth: widthPercent(0.5),
    borderTopColor: theme.LANGUAGE_SELECTOR_SEPARATOR_COLOR,
    backgroundColor: color._WHITE,
  },
  buttons: { ...spacedRow, gap: widthPercent(3) },
  clear: { fontSize: widthPercent(4.5), lineHeight: widthPercent(6.5), color: color._0073DA },
  clearOff: { color: color._A2A9AF },
  newClearOff: { fontSize: widthPercent(4) },
  classicSubmit: { width: widthPercent(50) },
  classicTextOff: { color: color._Disable_Text },
  newSubmit: {
    alignContent: 'center',
    width: widthPercent(45),
    minHeight: 48,
    paddingHorizontal: widthPercent(3),
    ...surface(theme.SECONDARY_BUTTON_COLOR, 100),
  },
  newOff: { width: widthPercent(50), backgroundColor: color._Disable_Buttons },
  newText: { textAlign: 'center', ...typography('NotoSansBold', 4, color._WHITE) },
  newTextOff: { color: color._A2A9AF },
});
