import type { ReactNode } from 'react';
import type { ImageResizeMode, ImageStyle, StyleProp } from 'react-native';

export interface RemotePictureProps {
  /** Address of the image; without one nothing is rendered. */
  uri?: string;
  resizeMode: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
  /** Accessible name; without it the image is decorative. */
  label?: string;
  testID?: string;
  onLoadStart?: () => void;
  /** Called when the image is loaded, or has failed to load. */
  onLoadEnd?: () => void;
  onError?: () => void;
}

/** Shows an image from a server, and caches it. */
export type RemotePicture = (props: RemotePictureProps) => ReactNode;

/** Loads an image that will be shown soon. Resolves to false if that has failed. */
export type PrefetchPicture = (uri: string) => Promise<boolean>;
