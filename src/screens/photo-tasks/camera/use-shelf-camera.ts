import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LiveCameraHandle, LivePhoto } from '#/platform/camera/types';
import { pictures } from '#/platform/image-picker';
import { checkImageQuality } from '#/platform/image-quality';
import { monitor } from '#/platform/monitor';
import { permissions } from '#/platform/permissions';
import { invokeAsync } from '#/utils/deferred';

/**
 * Result of the check of a photo. `Issue` contains "No" for each fault that the photo doesn't have.
 */
export interface ImageQualityResult {
  Issue: Partial<Record<string, string>>;
  Usability: 'Yes' | 'No';
}

export type CameraResult =
  | {
      status: 'success';
      photo: LivePhoto;
      imageUrl: string;
      imageQualityResult: ImageQualityResult;
    }
  | { status: 'back button pressed' };

const thresholds = JSON.stringify({
  Blur: { Low: 10 },
  Glare: { High: 15 },
  Brightness: { Low: 75, High: 200 },
  Contrast: { Low: 0.1, High: 0.7 },
  Perspective: { High: 0.25 },
  Tilt: { High: 10 },
});

/** Faults of a photo with which its products can't be recognised. */
export const blockingFaults = ['Blur', 'Contrast', 'Glare'] as const;

async function check({ uri }: LivePhoto): Promise<ImageQualityResult> {
  const result = JSON.parse(await checkImageQuality(uri.replace('file://', ''), thresholds));
  const isUsable = blockingFaults.every((fault) => result.Issue[fault] === 'No');
  return { ...result, Usability: isUsable ? 'Yes' : 'No' };
}

const { CAMERA } = permissions.groups;

/**
 * Requests the permission to use the camera. `isAllowed` is undefined until the device has
 * responded.
 */
function useCameraPermission() {
  const [isAllowed, setAllowed] = useState<boolean | undefined>(CAMERA.length === 0 || undefined);
  const request = async () => {
    const statuses = await permissions.request(CAMERA).catch(() => ({}));
    setAllowed(Object.values(statuses).every((status) => status === 'granted'));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: requests the permission once; a press can request it again
  useEffect(() => {
    if (!isAllowed) void request();
  }, []);
  return { isAllowed, request, deny: () => setAllowed(false) };
}

/** Deletes the file of a photo that isn't passed on. */
function deletePhoto(photo: LivePhoto | undefined): void {
  if (photo) pictures.remove(photo).catch(() => {});
}

export function useShelfCamera(onResult: (result: CameraResult) => void) {
  const permission = useCameraPermission();
  const camera = useRef<LiveCameraHandle>(null);
  const isBusy = useRef(false);
  const [photo, setPhoto] = useState<LivePhoto>();
  const [isChecking, setChecking] = useState(false);
  const [hasCamera, setHasCamera] = useState(true);
  const [failedResult, setFailedResult] = useState<ImageQualityResult>();
  const [failures, setFailures] = useState(0);

  /** True after the photo was passed on, or the camera was closed. */
  const isOver = useRef(false);
  const returnPhoto = (taken: LivePhoto, imageQualityResult: ImageQualityResult) => {
    if (isOver.current) return;
    isOver.current = true;
    onResult({ status: 'success', photo: taken, imageUrl: taken.uri, imageQualityResult });
  };

  const leave = useEffectEvent(() => {
    if (!isOver.current) deletePhoto(photo);
    isOver.current = true;
  });
  // The back button closes the camera at any time, also while a photo is being checked.
  useEffect(() => {
    isOver.current = false;
    return () => leave();
  }, []);

  const checkPhoto = async (taken: LivePhoto) => {
    try {
      const imageQualityResult = await check(taken);
      if (imageQualityResult.Usability === 'Yes') {
        returnPhoto(taken, imageQualityResult);
        return;
      }
      setFailedResult(imageQualityResult);
      setFailures((count) => count + 1);
    } catch (error) {
      // The photo stays visible, so that the user can confirm it again.
      console.warn('The photo could not be checked.', error);
      monitor.reportError(error);
    }
  };

  return {
    ...permission,
    camera,
    hasCamera,
    photo,
    isChecking,
    failedResult,
    /** Number of photos that the check has rejected. */
    failures,
    // A browser asks for the permission only when the camera opens.
    handleNoCamera: (isDenied: boolean) => (isDenied ? permission.deny() : setHasCamera(false)),
    goBack: () => onResult({ status: 'back button pressed' }),

    takePhoto: async (): Promise<void> => {
      if (isBusy.current) return;
      isBusy.current = true;
      const taken = await camera.current?.takePhoto().catch(() => undefined);
      isBusy.current = false;
      // The user may have closed the camera in the meantime.
      if (isOver.current) deletePhoto(taken);
      else setPhoto(taken);
    },
    retake: () => {
      deletePhoto(photo);
      setPhoto(undefined);
      setFailedResult(undefined);
    },
    confirm: () => {
      if (!photo || isBusy.current) return;
      isBusy.current = true;
      setChecking(true);
      // The overlay must be rendered before the check blocks the processor.
      invokeAsync(async () => {
        await checkPhoto(photo);
        isBusy.current = false;
        setChecking(false);
      });
    },
    /** Passes the photo on despite the faults that the check has found. */
    keepPhoto: () => {
      if (photo && failedResult) returnPhoto(photo, failedResult);
    },
  };
}

export type ShelfCamera = ReturnType<typeof useShelfCamera>;
