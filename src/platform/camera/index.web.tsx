import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { closeCamera, openCamera, showCamera } from './browser-camera';
import type { LiveCamera as LiveCameraType } from './types';

const type = 'image/jpeg';

export const LiveCamera: LiveCameraType = ({ ref, onUnavailable, style, testID }) => {
  const view = useRef<HTMLVideoElement>(null);
  const reportUnavailable = useEffectEvent((isRefused: boolean) => onUnavailable?.(isRefused));
  useEffect(() => {
    let isRefused = false;
    const opening = openCamera((error) => {
      isRefused = error instanceof DOMException && error.name === 'NotAllowedError';
    });
    let isGone = false;
    void opening.then((camera) => {
      if (isGone) return;
      if (camera && view.current) showCamera(camera, view.current);
      else reportUnavailable(isRefused);
    });
    return () => {
      isGone = true;
      void opening.then(closeCamera);
    };
  }, []);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      if (!view.current?.videoWidth) return undefined;
      const canvas = document.createElement('canvas');
      canvas.width = view.current.videoWidth;
      canvas.height = view.current.videoHeight;
      canvas.getContext('2d')?.drawImage(view.current, 0, 0);
      const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type));
      if (!file) return undefined;
      const { width, height } = canvas;
      return { uri: URL.createObjectURL(file), width, height, type, name: 'image.jpg' };
    },
  }));

  return (
    <View style={style}>
      {/* biome-ignore lint/a11y/useMediaCaption: a camera's picture has no sound */}
      <video
        ref={view}
        data-testid={testID}
        style={{ width: '100%', height: '100%', objectFit: 'cover', background: '#000' }}
      />
    </View>
  );
};
