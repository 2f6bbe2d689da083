import { responseStatus } from '#/constants';
import { files } from '#/platform/files';

/** Fetches a file to a place of the app's own. Nothing comes back when the server has none. */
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
