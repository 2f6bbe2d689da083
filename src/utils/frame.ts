import { Dimensions } from 'react-native';

/** On a wide window the app stands in a phone-wide frame; public/index.html draws it. */
const widestFrame = 480;

export function frameWidth(windowWidth = Dimensions.get('window').width): number {
  return Math.min(windowWidth, widestFrame);
}

/** Percent of the screen's width in points. Every size that is told in percent goes through here. */
export function widthPercent(percent: number): number {
  return (frameWidth() * percent) / 100;
}

/** Percent of the screen's height in points. */
export function heightPercent(percent: number): number {
  return (Dimensions.get('window').height * percent) / 100;
}
