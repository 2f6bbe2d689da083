import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ResizeMode } from '#/constants';

export interface VideoOptions {
  /** The video's address. It is loaded as soon as there is one. */
  source?: string;
  paused: boolean;
  muted: boolean;
  /** Called with the video's length. All times here are seconds. */
  onLoad?: (duration: number) => void;
  onProgress?: (currentTime: number) => void;
  onEnd?: () => void;
  onError?: (reason: string) => void;
  onBuffer?: (isBuffering: boolean) => void;
  /** The system has stopped the video: for a phone call, or since a browser wants a press first. */
  onInterrupt?: () => void;
}

export interface VideoHandle {
  seek(seconds: number): void;
  /** What shows the video; only its own view knows more of it. */
  surface: object;
}

/** Plays a video. It goes on in whichever view shows it. */
export type UseVideo = (options: VideoOptions) => VideoHandle;

export interface VideoSurfaceProps {
  film: VideoHandle;
  resizeMode: ResizeMode['type'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows a video without any controls. */
export type VideoSurface = (props: VideoSurfaceProps) => ReactNode;
