import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ResizeMode } from '#/constants';

export interface VideoOptions {
  /** Address of the video. It is loaded as soon as it is set. */
  source?: string;
  paused: boolean;
  muted: boolean;
  /** Called with the video's duration. All times here are in seconds. */
  onLoad?: (duration: number) => void;
  onProgress?: (currentTime: number) => void;
  onEnd?: () => void;
  onError?: (reason: string) => void;
  onBuffer?: (isBuffering: boolean) => void;
  /**
   * Called when the system has stopped the video: for a phone call, or because a browser needs a
   * press first.
   */
  onInterrupt?: () => void;
}

export interface VideoHandle {
  seek(seconds: number): void;
  /** Reference to the player; only `VideoSurface` uses it. */
  surface: object;
}

/** Plays a video, which keeps playing when another view shows it. */
export type UseVideo = (options: VideoOptions) => VideoHandle;

export interface VideoSurfaceProps {
  video: VideoHandle;
  resizeMode: ResizeMode['type'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows a video without any controls. */
export type VideoSurface = (props: VideoSurfaceProps) => ReactNode;
