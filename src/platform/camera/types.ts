import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { LocalFile } from '#/platform/upload/types';

export interface LivePhoto extends LocalFile {
  width: number;
  height: number;
}

export interface LiveCameraHandle {
  /** The picture as the camera gives it. Nothing, while the camera is not ready. */
  takePhoto(): Promise<LivePhoto | undefined>;
}

export interface LiveCameraProps {
  ref?: Ref<LiveCameraHandle>;
  /** There is none, or the user didn't allow it. */
  onUnavailable?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** What the camera on the back sees. Phones must have been asked for the permission before. */
export type LiveCamera = (props: LiveCameraProps) => ReactNode;
