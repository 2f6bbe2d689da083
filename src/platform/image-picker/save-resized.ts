import { ImageManipulator, type ImageResult, SaveFormat } from 'expo-image-manipulator';

interface Size {
  width: number;
  height?: number;
}

interface Options {
  compress: number;
  base64?: boolean;
}

/** Writes a smaller copy of a photo. */
export async function saveResized(uri: string, size: Size, options: Options): Promise<ImageResult> {
  const context = ImageManipulator.manipulate(uri).resize(size);
  try {
    const image = await context.renderAsync();
    try {
      return await image.saveAsync({ format: SaveFormat.JPEG, ...options });
    } finally {
      // A whole photo would stay in memory until the engine clears up.
      image.release();
    }
  } finally {
    context.release();
  }
}
