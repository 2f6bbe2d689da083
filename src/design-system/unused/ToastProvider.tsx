import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ButtonIcon, type ButtonIconProps } from '#/design-system/components/ButtonIcon';
import { Icon } from '#/design-system/components/Icon';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow } from '#/utils/viewport';

const { colorTokens, elevation, spacing, typography } = trevaloTheme;
const { common, feedback } = colorTokens;

const looks = {
  info: { color: feedback.colorFeedbackInfo, icon: 'info-outline' },
  success: { color: feedback.colorFeedbackSuccess, icon: 'check-circle-outline' },
  warning: { color: feedback.colorFeedbackWarning, icon: 'warning-amber' },
  error: { color: feedback.colorFeedbackError, icon: 'error-outline' },
} as const;

export interface ToastOptions {
  type: keyof typeof looks;
  message: string;
  /** Milliseconds for which the toast is shown. */
  duration?: number;
}

interface ToastOperations {
  showToast: (options: ToastOptions) => void;
  /** Hides the toast, and calls the function after it has faded out. */
  hideToast: (onHidden?: () => void) => void;
}

const nothing = () => {};

export const ToastContext = createContext<ToastOperations>({
  showToast: nothing,
  hideToast: nothing,
});

export const useToast = (): ToastOperations => use(ToastContext);

const defaultDuration = 3_000;
const fadeDurationMs = 300;

/** One toast at a time: the next one waits until the last one has faded out. */
function useToastState() {
  const [toast, setToast] = useState<ToastOptions>();
  const [opacity] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      opacity.stopAnimation();
    },
    [opacity],
  );

  const fade = (toValue: number, onEnd: () => void) => {
    const easing = toValue === 1 ? Easing.out(Easing.ease) : Easing.in(Easing.ease);
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(opacity, { toValue, duration: fadeDurationMs, easing, useNativeDriver }).start(
      ({ finished }) => finished && onEnd(),
    );
  };
  const stopWaiting = () => {
    clearTimeout(timer.current);
    timer.current = undefined;
  };
  const hide = (onHidden?: () => void) =>
    fade(0, () => {
      setToast(undefined);
      stopWaiting();
      onHidden?.();
    });
  const show = (options: ToastOptions) => {
    setToast(options);
    fade(1, () => {
      stopWaiting();
      timer.current = setTimeout(hide, options.duration || defaultDuration);
    });
  };
  const showToast = (options: ToastOptions) => {
    if (timer.current === undefined) return show(options);
    clearTimeout(timer.current);
    hide(() => show(options));
  };
  return { toast, opacity, operations: { showToast, hideToast: hide } };
}

export interface ToastProviderProps {
  placement?: 'bottom' | 'top';
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  toastContainerStyle?: StyleProp<ViewStyle>;
  /** Props of the close button, which is always white and hides the toast. */
  buttonProps?: Partial<ButtonIconProps>;
  textStyle?: StyleProp<TextStyle>;
  /** Leaves space for a navigation bar at the bottom. */
  isBottomBar?: boolean;
}

/** Renders the toasts of its children. */
export function ToastProvider({
  placement = 'bottom',
  children,
  containerStyle,
  toastContainerStyle,
  buttonProps,
  textStyle,
  isBottomBar = true,
}: ToastProviderProps) {
  const { toast, opacity, operations } = useToastState();
  const distance = placement === 'bottom' && isBottomBar ? spacing.spacing80 : spacing.spacing16;
  const look = toast && looks[toast.type];
  return (
    <ToastContext value={operations}>
      {children}
      {look && (
        <Animated.View
          role="alert"
          style={[styles.container, { [placement]: distance }, containerStyle, { opacity }]}
        >
          <View style={[styles.bar, { backgroundColor: look.color }, toastContainerStyle]}>
            <Icon name={look.icon} color={common.colorWhite} size="medium" />
            <Text style={[styles.message, textStyle]}>{toast.message}</Text>
            <ButtonIcon
              icon="close"
              type="naked"
              size="large"
              {...buttonProps}
              color={common.colorWhite}
              onPress={() => operations.hideToast()}
            />
          </View>
        </Animated.View>
      )}
    </ToastContext>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    left: spacing.spacing16,
    right: spacing.spacing16,
    zIndex: 99999,
    ...elevation.elevation01,
  },
  bar: {
    ...centeredRow,
    gap: spacing.spacing8,
    minWidth: 300,
    minHeight: spacing.spacing48,
    paddingVertical: spacing.spacing8,
    paddingHorizontal: spacing.spacing16,
    borderRadius: 4,
  },
  message: { ...typography.smallRegular, flex: 1, color: common.colorWhite },
});
