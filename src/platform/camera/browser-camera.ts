/** Opens the camera of a computer or, on a phone, the one on its back. */
export async function openCamera(
  onError?: (error: unknown) => void,
): Promise<MediaStream | undefined> {
  const video = { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } };
  // `mediaDevices` exists only in a secure context (HTTPS or localhost).
  return navigator.mediaDevices?.getUserMedia({ video }).catch((error) => {
    onError?.(error);
    return undefined;
  });
}

export function closeCamera(camera: MediaStream | undefined): void {
  for (const track of camera?.getTracks() ?? []) track.stop();
}

export function showCamera(camera: MediaStream, view: HTMLVideoElement): void {
  view.muted = true;
  view.playsInline = true;
  view.srcObject = camera;
  // Playing is only rejected when the view has already been removed.
  void view.play().catch(() => {});
}
