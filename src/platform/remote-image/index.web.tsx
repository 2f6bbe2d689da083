import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import { type ImageResizeMode, StyleSheet, View, type ViewStyle } from 'react-native';
import type { PrefetchPicture, RemotePicture as RemotePictureType } from './types';

const inFrame: CSSProperties = {
  position: 'absolute',
  left: 0,
  top: 0,
  width: '100%',
  height: '100%',
};

const fits: Partial<Record<ImageResizeMode, CSSProperties>> = {
  contain: { ...inFrame, objectFit: 'contain' },
  cover: { ...inFrame, objectFit: 'cover' },
  stretch: { ...inFrame, objectFit: 'fill' },
  center: { ...inFrame, objectFit: 'none' },
};

export const RemotePicture: RemotePictureType = ({
  uri,
  resizeMode,
  style,
  label = '',
  testID,
  onLoadStart,
  onLoadEnd,
  onError,
}) => {
  const image = useRef<HTMLImageElement>(null);
  const start = useEffectEvent(() => onLoadStart?.());
  useEffect(() => {
    if (uri && image.current?.complete === false) start();
  }, [uri]);
  return (
    <View style={[styles.frame, style as ViewStyle]} testID={testID}>
      {!!uri && (
        <img
          // A new element for each address: a reused one would show the previous image until the
          // new one is loaded.
          key={uri}
          ref={image}
          src={uri}
          alt={label}
          fetchPriority="high"
          style={fits[resizeMode]}
          onLoad={onLoadEnd}
          onError={() => {
            onLoadEnd?.();
            onError?.();
          }}
        />
      )}
    </View>
  );
};

export const prefetchPicture: PrefetchPicture = (uri) => {
  const picture = new Image();
  picture.src = uri;
  return picture.decode().then(
    () => true,
    () => false,
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
