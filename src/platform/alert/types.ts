export interface AlertButton {
  text: string;
  onPress?: () => void;
}

/** A message over everything else. Without buttons it has one that closes it. */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
