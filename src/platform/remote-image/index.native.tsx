import { Image, type ImageContentFit } from 'expo-image';
import type { ImageResizeMode } from 'react-native';
import type { PrefetchPicture, RemotePicture as RemotePictureType } from './types';

const fits: Partial<Record<ImageResizeMode, ImageContentFit>> = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
};

export const RemotePicture: RemotePictureType = ({ uri, resizeMode, label = '', ...props }) => (
  <Image
    key={uri}
    {...props}
    accessibilityLabel={label}
    source={{ uri }}
    contentFit={fits[resizeMode]}
    priority="high"
    cachePolicy="memory-disk"
    transition={150}
  />
);

export const prefetchPicture: PrefetchPicture = (uri) => Image.prefetch(uri, 'memory-disk');
