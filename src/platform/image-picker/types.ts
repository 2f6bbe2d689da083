import type { LivePhoto } from '#/platform/camera/types';
import type { LocalFile } from '#/platform/upload/types';

export interface PictureOptions {
  /** The largest width and height, in pixels. A picture is never enlarged. */
  maxWidth?: number;
  maxHeight?: number;
  /** Quality of the JPEG file, from 0 to 1. */
  quality?: number;
  /** The user cuts the picture to a square; a browser takes its middle. */
  isCropped?: boolean;
  hasBase64?: boolean;
}

export interface Picture extends LocalFile {
  width: number;
  height: number;
  /** Size of the file in bytes. */
  size: number;
  base64?: string;
}

/** What the window says in which a browser takes photos. Phones bring their own. */
export interface CameraWords {
  takePhoto: string;
  cancel: string;
  /** Says that there is no camera, or that the user didn't allow it. */
  noCamera: string;
  chooseFile: string;
}

/** Pictures from the user, always as JPEG. Nothing comes back when the user changes their mind. */
export interface Pictures {
  takePhoto(words: CameraWords, options?: PictureOptions): Promise<Picture | undefined>;
  choose(options?: PictureOptions): Promise<Picture | undefined>;
  /** Makes a smaller copy, which takes the place of the picture. */
  shrink(picture: LivePhoto, options: PictureOptions): Promise<Picture>;
  /** Deletes the file of a picture that is no longer needed. */
  remove(picture: LocalFile): Promise<void>;
}
