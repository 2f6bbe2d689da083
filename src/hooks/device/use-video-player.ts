import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ResizeModes, ResizeModesList } from '#/constants';
import { orientation } from '#/platform/orientation';
import { useVideo } from '#/platform/video';
import { formatTime } from '#/utils/dates/durations';
import { invokeAsync } from '#/utils/deferred';

export interface VideoPlayerOptions {
  /** The video's address. */
  source?: string;
  /** Whether the video starts without a press. */
  isAutoPlay?: boolean;
  /** Whether the video is to fill the screen, where the screen has a button of its own for that. */
  isFullScreen?: boolean;
  /** Whether the video goes back to its beginning at its end. */
  resetVideo?: boolean;
  /** The user has gone to another place in the video. */
  onSeek?: (() => void) | false;
  onEnd?: (() => void) | false;
  onExitFullScreen?: () => void;
  /** False when the video fills the screen, true when it is back in its place. */
  onChangeOrientation?: (isPortrait: boolean) => void;
  /** Navigation object of the screen: a video stops when another screen covers it. */
  navigation?: { addListener(event: 'blur', callback: () => void): () => void };
}

/** Milliseconds that the last picture stays before the video goes back to its beginning. */
const resetDelayMs = 100;

const start = { isLoading: true, hasFailed: false, duration: 0, currentTime: 0 };

/** Plays one video, and keeps what its controls show. */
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
  const isSideways = useRef(false);

  const film = useVideo({
    source: viewPlayer ? source : undefined,
    paused,
    muted,
    onLoad: (duration) => change({ duration, isLoading: false }),
    onProgress: (currentTime) => change({ currentTime }),
    onBuffer: (isLoading) => change({ isLoading }),
    onInterrupt: () => setPaused(true),
    onError(reason) {
      console.warn('A film could not be played.', reason);
      setState({ ...start, hasFailed: true });
      setViewPlayer(false);
      setPaused(true);
      if (fullscreen) turnFullScreen(false);
    },
    onEnd() {
      hasEnded.current = true;
      setPaused(true);
      if (resetVideo) {
        invokeAsync(() => film.seek(0), resetDelayMs);
        change({ currentTime: 0 });
      }
      if (fullscreen) turnFullScreen(false);
      if (onEnd) onEnd();
    },
  });

  const turnFullScreen = (isFull: boolean) => {
    setFullscreen(isFull);
    onChangeOrientation?.(!isFull);
    if (!isFull) onExitFullScreen?.();
  };
  const updatePause = () => {
    // A video that stands at its end has nothing left to play.
    if (paused && hasEnded.current) film.seek(0);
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
    turnFullScreen(isFull);
  });
  useEffect(() => followScreen(isFullScreen), [isFullScreen]);

  // Held sideways, the phone gives the video its whole screen.
  const turn = useEffectEvent((isLandscape: boolean) => {
    if (isLandscape === isSideways.current) return;
    isSideways.current = isLandscape;
    if (viewPlayer) followScreen(isLandscape);
  });
  useEffect(
    () =>
      orientation.onScreenChange(() => {
        void orientation.read().then((now) => turn(now === 'landscape'));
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
    film,
    viewPlayer,
    paused,
    muted,
    fullscreen,
    resizeMode,
    handleOnPlay,
    updatePause,
    updateMuted: () => setMuted(!muted),
    updateFullScreen: () => turnFullScreen(!fullscreen),
    updateResizeMode: () =>
      setResizeMode(ResizeModesList[(resizeMode.index + 1) % ResizeModesList.length] ?? resizeMode),
    updateOnSeekEnd(seconds: number) {
      hasEnded.current = false;
      film.seek(seconds);
      change({ currentTime: seconds });
      if (onSeek) onSeek();
    },
    /**
     * The time that is left, or with `remaining` false the time played and the whole. Empty until
     * it is known.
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
