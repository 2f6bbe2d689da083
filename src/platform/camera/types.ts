import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { LocalFile } from '#/platform/upload/types';

export interface LivePhoto extends LocalFile {
  width: number;
  height: number;
}

export interface LiveCameraHandle {
  /** Takes the picture as the camera gives it; undefined while the camera is not ready. */
  takePhoto(): Promise<LivePhoto | undefined>;
}

export interface LiveCameraProps {
  ref?: Ref<LiveCameraHandle>;
  /** Called when there is no camera, or the user didn't allow it. */
  onUnavailable?: (isRefused: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * Shows what the camera on the back sees. Phones must have been asked for the permission before.
 */
export type LiveCamera = (props: LiveCameraProps) => ReactNode;
