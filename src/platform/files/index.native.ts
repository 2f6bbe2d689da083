import { Directory, File, Paths } from 'expo-file-system';
// The newer function for this doesn't tell the status.
import { downloadAsync } from 'expo-file-system/legacy';
import { printToFileAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import { randomUuid } from '#/platform/random';
import { addTime, isCopyOf, toFileName } from './names';
import { toPrintedPage } from './page';
import type { Files, SaveOutcome } from './types';

/** The common folder of the phone's user, whoever of several users that is. */
const downloads = 'file:///sdcard/Download';

function removeCopies(folder: Directory, name: string, saved: string): void {
  for (const entry of folder.list()) {
    if (!(entry instanceof File) || entry.name === saved || !isCopyOf(name, entry.name)) continue;
    try {
      entry.delete();
    } catch {
      // Another app's file of such a name; the new one stands beside it.
    }
  }
}

async function saveToDownloads(file: File, name: string): Promise<SaveOutcome> {
  const folder = new Directory(downloads);
  await file.move(folder);
  try {
    removeCopies(folder, name, file.name);
  } catch {
    // A folder that can't be listed keeps its earlier copies.
  }
  return 'saved';
}

/** An iPhone has no common folder; the user chooses a place in the share sheet. */
async function saveByShareSheet(file: File): Promise<SaveOutcome> {
  await file.move(new Directory(Paths.document));
  await shareAsync(file.uri);
  return 'announced';
}

async function save(path: string, wantedName: string): Promise<SaveOutcome> {
  const name = toFileName(wantedName);
  const file = new File(path);
  file.rename(addTime(name, Date.now()));
  return Platform.OS === 'android' ? saveToDownloads(file, name) : saveByShareSheet(file);
}

export const files: Files = {
  async download(address, name, headers) {
    const folder = new Directory(Paths.cache, 'downloads', randomUuid());
    folder.create({ intermediates: true });
    const target = new File(folder, toFileName(name));
    const { status } = await downloadAsync(address, target.uri, { headers: { ...headers } });
    return { status, path: target.uri };
  },
  save,
  async savePage(html, name) {
    const { uri } = await printToFileAsync({ html: toPrintedPage(html) });
    return save(uri, `${name}.pdf`);
  },
  async remove(path) {
    const file = new File(path);
    if (file.exists) file.delete();
  },
};
