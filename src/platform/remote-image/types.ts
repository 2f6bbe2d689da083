import type { ReactNode } from 'react';
import type { ImageResizeMode, ImageStyle, StyleProp } from 'react-native';

export interface RemotePictureProps {
  /** The picture's address; without one nothing is rendered. */
  uri?: string;
  resizeMode: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
  /** What a screen reader says; without it the picture is a decoration. */
  label?: string;
  testID?: string;
  /** Browsers render what has come so far, and don't tell. */
  onLoadStart?: () => void;
  /** The picture is there, or will not come. */
  onLoadEnd?: () => void;
  onError?: () => void;
}

/** Shows a picture of a server, kept for the next time. */
export type RemotePicture = (props: RemotePictureProps) => ReactNode;

/** Fetches a picture that will be shown soon. Ends also when it can't be had. */
export type PrefetchPicture = (uri: string) => Promise<unknown>;
