import { File } from 'expo-file-system';
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { fitInto } from './fit';
import { saveResized } from './save-resized';
import type { Picture, PictureOptions, Pictures } from './types';

const usualQuality = 0.8;

interface Source {
  uri: string;
  width: number;
  height: number;
}

function deleteFile(uri: string): void {
  const file = new File(uri);
  if (file.exists) file.delete();
}

/** The picker knows no size; what it gives is a full photo, and is not kept. */
async function write(source: Source, options: PictureOptions): Promise<Picture> {
  const { uri, width, height, base64 } = await saveResized(source.uri, fitInto(source, options), {
    compress: options.quality ?? usualQuality,
    base64: options.hasBase64,
  });
  const { size, name } = new File(uri);
  deleteFile(source.uri);
  return { uri, type: 'image/jpeg', name, width, height, size, base64 };
}

type Launch = (options: ImagePickerOptions) => Promise<ImagePickerResult>;

async function pick(launch: Launch, options: PictureOptions): Promise<Picture | undefined> {
  const { assets } = await launch({
    mediaTypes: 'images',
    allowsEditing: options.isCropped,
    aspect: options.isCropped ? [1, 1] : undefined,
    // The photo is compressed once, when it has its size.
    quality: 1,
  });
  return assets?.[0] && write(assets[0], options);
}

export const pictures: Pictures = {
  async takePhoto(_words, options = {}) {
    const { granted } = await requestCameraPermissionsAsync();
    return granted ? pick(launchCameraAsync, options) : undefined;
  },
  choose: (options = {}) => pick(launchImageLibraryAsync, options),
  shrink: write,
  remove: async ({ uri }) => deleteFile(uri),
};
