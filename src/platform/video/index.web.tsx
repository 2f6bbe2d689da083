import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { UseVideo, VideoSurface as VideoSurfaceType } from './types';

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

function createVideo(): HTMLVideoElement {
  const video = document.createElement('video');
  video.playsInline = true;
  video.style.cssText = 'display: block; width: 100%; height: 100%';
  return video;
}

export const useVideo: UseVideo = ({ source, paused, muted, ...events }) => {
  'use no memo';
  const [video] = useState(createVideo);
  const isPausedByUser = useRef(paused);

  const handleEvent = useEffectEvent(({ type }: Event) => {
    const handlers: Partial<Record<string, () => void>> = {
      loadedmetadata: () => events.onLoad?.(video.duration),
      timeupdate: () => events.onProgress?.(video.currentTime),
      ended: () => events.onEnd?.(),
      error: () => events.onError?.(video.error?.message ?? ''),
      waiting: () => events.onBuffer?.(true),
      canplay: () => events.onBuffer?.(false),
      pause: () => {
        if (!isPausedByUser.current && !video.ended) events.onInterrupt?.();
      },
    };
    handlers[type]?.();
  });
  const handlePlayError = useEffectEvent((error: unknown) => {
    if (error instanceof DOMException && error.name === 'NotAllowedError') events.onInterrupt?.();
  });

  useEffect(() => {
    const names = ['loadedmetadata', 'timeupdate', 'ended', 'error', 'waiting', 'canplay', 'pause'];
    for (const name of names) video.addEventListener(name, handleEvent);
    return () => {
      for (const name of names) video.removeEventListener(name, handleEvent);
    };
  }, [video]);

  useEffect(() => {
    if (!source) return;
    video.src = source;
    return () => {
      // Otherwise the browser would continue loading the removed video.
      video.removeAttribute('src');
      video.load();
    };
  }, [video, source]);

  useEffect(() => {
    video.muted = muted;
  }, [video, muted]);
  useEffect(() => {
    isPausedByUser.current = paused;
    if (!source) return;
    if (paused) video.pause();
    else video.play().catch(handlePlayError);
  }, [video, source, paused]);

  return {
    seek(seconds) {
      video.currentTime = seconds;
    },
    surface: video,
  };
};

export const VideoSurface: VideoSurfaceType = ({ video: handle, resizeMode, style, testID }) => {
  'use no memo';
  const frame = useRef<View>(null);
  const video = handle.surface as HTMLVideoElement;
  useLayoutEffect(() => {
    // A video that is moved to another view in the same task keeps playing.
    (frame.current as unknown as HTMLElement).append(video);
  }, [video]);
  useLayoutEffect(() => {
    video.style.objectFit = fits[resizeMode];
  }, [video, resizeMode]);
  return <View ref={frame} style={style} testID={testID} />;
};
