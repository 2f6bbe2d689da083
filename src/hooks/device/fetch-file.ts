import { responseStatus } from '#/constants';
import { files } from '#/platform/files';

/** Downloads a file to the app's own storage. Returns undefined if the server doesn't have it. */
export async function fetchFile(
  address: string,
  name: string,
  headers?: Readonly<Record<string, string>>,
): Promise<string | undefined> {
  const { status, path } = await files.download(address, name, headers);
  if (status === responseStatus.OK) return path;
  await files.remove(path);
  return undefined;
}
