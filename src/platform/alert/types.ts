export interface AlertButton {
  text: string;
  onPress?: () => void;
}

/** Shows a message over the whole app. Without `buttons` it has one that closes it. */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
