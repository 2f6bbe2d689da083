import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ResizeModes, ResizeModesList } from '#/constants';
import { orientation } from '#/platform/orientation';
import { useVideo } from '#/platform/video';
import { formatTime } from '#/utils/dates/durations';
import { invokeAsync } from '#/utils/deferred';

export interface VideoPlayerOptions {
  /** The video's address. */
  source?: string;
  /** True to start without a press. */
  isAutoPlay?: boolean;
  /** True to show the video in full screen; for screens with their own full-screen button. */
  isFullScreen?: boolean;
  /** True to return to the start when the video has ended. */
  resetVideo?: boolean;
  /** Called when the user has moved to another position in the video. */
  onSeek?: (() => void) | false;
  onEnd?: (() => void) | false;
  onExitFullScreen?: () => void;
  /** Called with false when the video enters full screen, and with true when it leaves it. */
  onChangeOrientation?: (isPortrait: boolean) => void;
  /** Navigation object of the screen: a video stops when another screen covers it. */
  navigation?: { addListener(event: 'blur', callback: () => void): () => void };
}

/** Milliseconds for which the last frame stays visible before the video returns to the start. */
const resetDelayMs = 100;

const start = { isLoading: true, hasFailed: false, duration: 0, currentTime: 0 };

/** Plays one video, and keeps the state of its controls. */
export function useVideoPlayer({
  source,
  isAutoPlay = false,
  isFullScreen = false,
  resetVideo = false,
  onSeek,
  onEnd,
  onExitFullScreen,
  onChangeOrientation,
  navigation,
}: VideoPlayerOptions) {
  const [viewPlayer, setViewPlayer] = useState(isAutoPlay);
  const [paused, setPaused] = useState(!isAutoPlay);
  const [muted, setMuted] = useState(false);
  const [fullscreen, setFullscreen] = useState(false);
  const [resizeMode, setResizeMode] = useState<(typeof ResizeModesList)[number]>(
    ResizeModes.contain,
  );
  const [state, setState] = useState(start);
  const change = (part: Partial<typeof start>) => setState((all) => ({ ...all, ...part }));
  const hasEnded = useRef(false);
  const isLandscapeRef = useRef(false);

  const video = useVideo({
    source: viewPlayer ? source : undefined,
    paused,
    muted,
    onLoad: (duration) => change({ duration, isLoading: false }),
    onProgress: (currentTime) => change({ currentTime }),
    onBuffer: (isLoading) => change({ isLoading }),
    onInterrupt: () => setPaused(true),
    onError(reason) {
      console.warn('A video could not be played.', reason);
      setState({ ...start, hasFailed: true });
      setViewPlayer(false);
      setPaused(true);
      if (fullscreen) setFullScreenState(false);
    },
    onEnd() {
      hasEnded.current = true;
      setPaused(true);
      if (resetVideo) {
        invokeAsync(() => video.seek(0), resetDelayMs);
        change({ currentTime: 0 });
      }
      if (fullscreen) setFullScreenState(false);
      if (onEnd) onEnd();
    },
  });

  const setFullScreenState = (isFull: boolean) => {
    setFullscreen(isFull);
    onChangeOrientation?.(!isFull);
    if (!isFull) onExitFullScreen?.();
  };
  const updatePause = () => {
    // A video that has ended restarts from the beginning.
    if (paused && hasEnded.current) video.seek(0);
    hasEnded.current = false;
    setPaused(!paused);
  };
  const handleOnPlay = () => {
    setState(start);
    setViewPlayer(true);
    setPaused(false);
  };

  const followScreen = useEffectEvent((isFull: boolean) => {
    if (isFull === fullscreen) return;
    if (isFull && !viewPlayer) handleOnPlay();
    setFullScreenState(isFull);
  });
  useEffect(() => followScreen(isFullScreen), [isFullScreen]);

  // Turning the phone to landscape opens the video in full screen.
  const handleRotation = useEffectEvent((isLandscape: boolean) => {
    if (isLandscape === isLandscapeRef.current) return;
    isLandscapeRef.current = isLandscape;
    if (viewPlayer) followScreen(isLandscape);
  });
  useEffect(
    () =>
      orientation.onScreenChange(() => {
        void orientation.read().then((now) => handleRotation(now === 'landscape'));
      }),
    [],
  );
  useEffect(() => {
    if (!fullscreen) return;
    void orientation.unlock();
    return () => void orientation.lock('portrait');
  }, [fullscreen]);

  useEffect(() => navigation?.addListener('blur', () => setPaused(true)), [navigation]);

  const { duration, currentTime } = state;
  return {
    ...state,
    video,
    viewPlayer,
    paused,
    muted,
    fullscreen,
    resizeMode,
    handleOnPlay,
    updatePause,
    updateMuted: () => setMuted(!muted),
    updateFullScreen: () => setFullScreenState(!fullscreen),
    updateResizeMode: () =>
      setResizeMode(ResizeModesList[(resizeMode.index + 1) % ResizeModesList.length] ?? resizeMode),
    updateOnSeekEnd(seconds: number) {
      hasEnded.current = false;
      video.seek(seconds);
      change({ currentTime: seconds });
      if (onSeek) onSeek();
    },
    /**
     * Returns the remaining time, or with `remaining` set to false the played and the total time.
     * Empty until the duration is known.
     */
    calculateTime(remaining = true): string {
      if (duration === 0) return '';
      if (!remaining) {
        const [played, whole] = [currentTime, duration].map((time) =>
          formatTime(time, duration, false, false, 1),
        );
        return `${played} / ${whole}`;
      }
      const left = duration - currentTime;
      return formatTime(left, duration, currentTime > 0 && left > 0);
    },
  };
}

export type VideoPlayerState = ReturnType<typeof useVideoPlayer>;
