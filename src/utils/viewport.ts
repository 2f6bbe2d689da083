import { Dimensions, Platform, useWindowDimensions } from 'react-native';

/** On a wide window the app stands in a phone-wide frame; public/index.html renders it. */
const maxViewportWidth = 480;

const toFrame = (windowWidth: number) => Math.min(windowWidth, maxViewportWidth);

/**
 * Most styles are made once, when their screen is loaded. In a browser, whose window can change, they
 * keep to the frame of the start, and the page is enlarged or reduced as a whole.
 */
const firstWidth =
  Platform.OS === 'web' ? toFrame(Dimensions.get('window').width) || maxViewportWidth : undefined;

export function viewportWidth(windowWidth = Dimensions.get('window').width): number {
  return firstWidth ?? toFrame(windowWidth);
}

/** How many points of the window one point of the app takes. */
export function viewportScale(windowWidth = Dimensions.get('window').width): number {
  return toFrame(windowWidth) / viewportWidth(windowWidth);
}

/** The app's frame in points, for sizes that follow a change of the window. */
export function useViewportSize(): { width: number; height: number } {
  const { width, height } = useWindowDimensions();
  return { width: viewportWidth(width), height: height / viewportScale(width) };
}

/** Percent of the screen's width in points. Every size that is told in percent goes through here. */
export function widthPercent(percent: number): number {
  return (viewportWidth() * percent) / 100;
}

/**
 * The percentage that each of several cells takes of a row that they fill, or of the `room` that the
 * gaps leave them. A trace is left over: phones round while they add up, and the last cell would slip
 * into the next row.
 */
export const shareOfRow = (cells: number, room = 100): number => room / cells - 0.01;

/** Percent of the screen's height in points. */
export function heightPercent(percent: number): number {
  const { width, height } = Dimensions.get('window');
  return ((height / viewportScale(width)) * percent) / 100;
}
