import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { LocalFile } from '#/platform/upload/types';

export interface LivePhoto extends LocalFile {
  width: number;
  height: number;
}

export interface LiveCameraHandle {
  /** Returns the photo as the camera takes it; undefined while the camera isn't ready. */
  takePhoto(): Promise<LivePhoto | undefined>;
}

export interface LiveCameraProps {
  ref?: Ref<LiveCameraHandle>;
  /** Called when there is no camera, or the user has denied access. */
  onUnavailable?: (isRefused: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * Shows the live image of the back camera. On phones, request the permission before rendering it.
 */
export type LiveCamera = (props: LiveCameraProps) => ReactNode;
