import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ResizeMode } from '#/constants';

export interface FilmOptions {
  /** The film's address. It is loaded as soon as there is one. */
  source?: string;
  paused: boolean;
  muted: boolean;
  /** Called with the film's length. All times here are seconds. */
  onLoad?: (duration: number) => void;
  onProgress?: (currentTime: number) => void;
  onEnd?: () => void;
  onError?: (reason: string) => void;
  onBuffer?: (isBuffering: boolean) => void;
  /** The system has stopped the film: for a phone call, or since a browser wants a press first. */
  onInterrupt?: () => void;
}

export interface Film {
  seek(seconds: number): void;
  /** What shows the film; only its own view knows more of it. */
  surface: object;
}

/** Plays a film. It goes on in whichever view shows it. */
export type UseFilm = (options: FilmOptions) => Film;

export interface FilmViewProps {
  film: Film;
  resizeMode: ResizeMode['type'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows a film without any controls. */
export type FilmView = (props: FilmViewProps) => ReactNode;
