import { type Ref, useImperativeHandle, useState } from 'react';
import {
  StatusBar,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Title } from '#/components/display/Title';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { TransparentBackgroundModalHandle } from '#/types/common';
import { centered, surface, widthPercent } from '#/utils/viewport';
import { PopupWindow } from './PopupWindow';

interface SheetButton {
  id: string;
  title: string;
  onPress: () => void;
  visible: boolean;
  buttonTitleStyle?: StyleProp<ViewStyle>;
  addTextStyle?: StyleProp<TextStyle>;
}

interface CancelButton {
  id?: string;
  title?: string;
  onPress?: () => void;
  cancelButtonStyle?: StyleProp<ViewStyle>;
}

interface Props {
  ref?: Ref<TransparentBackgroundModalHandle>;
  /** Initial visibility; afterwards `ref` opens and closes the sheet. */
  isVisible?: boolean;
  testId?: string;
  buttons?: readonly SheetButton[];
  /** The cancel button; null hides it. */
  cancel?: CancelButton | null;
}

/** A menu of actions at the bottom of a dimmed screen. The press handlers close it. */
export function TransparentBackgroundModal({
  ref,
  isVisible = false,
  testId = '',
  buttons = [],
  cancel = {},
}: Props) {
  const [isShown, setShown] = useState(isVisible);
  useImperativeHandle(ref, () => ({ show: () => setShown(true), hide: () => setShown(false) }));
  const { bottom } = useSafeAreaInsets();

  return (
    <View testID={`vw_transparent_background_modal_${testId}`}>
      {isShown && (
        <PopupWindow
          testID={`transparent_background_modal_${testId}`}
          // Android's back button does the same as the cancel button.
          onRequestClose={() => cancel?.onPress?.()}
        >
          <StatusBar barStyle="light-content" />
          <View style={styles.container} testID={`vw_modal_container${testId}`}>
            <View
              style={{ marginBottom: bottom + widthPercent(3) }}
              testID={`vw_modal_body${testId}`}
            >
              {buttons
                .filter(({ visible }) => visible)
                .map(({ id, title, onPress, buttonTitleStyle, addTextStyle }) => (
                  <TouchableWrapper
                    key={id}
                    onPress={() => onPress()}
                    style={[styles.button, buttonTitleStyle]}
                    testID={`vw_title_button_${id}`}
                  >
                    <Title
                      title={title}
                      textStyle={[styles.buttonText, addTextStyle]}
                      testID={`vw_title_button_text_${testId}`}
                    />
                  </TouchableWrapper>
                ))}
              {cancel && (
                <TouchableWrapper
                  onPress={() => cancel.onPress?.()}
                  style={[styles.button, styles.cancel, cancel.cancelButtonStyle]}
                  testID={`vw_cancel_button_${testId}`}
                >
                  <Title
                    title={cancel.title}
                    textStyle={[styles.buttonText, styles.cancelButtonText]}
                    testID={`vw_cancel_button_text_${cancel.id ?? ''}`}
                  />
                </TouchableWrapper>
              )}
            </View>
          </View>
        </PopupWindow>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'flex-end', backgroundColor: COLOR.TRANSPARENT_BLACK },
  button: {
    ...centered,
    marginHorizontal: widthPercent(3),
    paddingVertical: widthPercent(1.2),
    borderWidth: widthPercent(0.2),
    borderColor: COLOR.TRANSPARENT_GREY,
    ...surface(COLOR.GAINSBORO, 3.8),
  },
  cancel: { marginTop: widthPercent(2) },
  buttonText: {
    textAlign: 'center',
    ...typography('NotoSansRegular', 4.6, COLOR.RED_ORANGE),
    letterSpacing: widthPercent(0.1),
  },
  cancelButtonText: typography('NotoSansSemiBold', 4.8, COLOR.BLUE_LIGHT),
});
