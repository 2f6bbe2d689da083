/** The camera of a computer or, in a phone's browser, the one on its back. */
export async function openCamera(
  onError?: (error: unknown) => void,
): Promise<MediaStream | undefined> {
  const video = { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } };
  // Pages that came over an open line have no such devices at all.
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
  // Playing can only be refused when the view has gone again.
  void view.play().catch(() => {});
}
