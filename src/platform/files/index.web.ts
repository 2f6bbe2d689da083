import { toFileName } from './names';
import { toPrintedPage } from './page';
import type { Files } from './types';

/** Milliseconds in which a browser may still read what it was told to save or print. */
const revokeDelayMs = 60_000;

/** The user saves the page as a PDF in the browser's own print window. */
async function print(html: string, title: string): Promise<void> {
  const frame = document.createElement('iframe');
  frame.setAttribute('sandbox', 'allow-same-origin allow-modals');
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
  frame.srcdoc = toPrintedPage(html);
  await new Promise((resolve) => {
    frame.addEventListener('load', resolve, { once: true });
    document.body.append(frame);
  });
  // The title of the window is the name that is offered for the file.
  const ownTitle = document.title;
  document.title = title;
  frame.contentWindow?.print();
  document.title = ownTitle;
  setTimeout(() => frame.remove(), revokeDelayMs);
}

export const files: Files = {
  async download(address, _name, headers) {
    const answer = await fetch(address, { headers: { ...headers } });
    return { status: answer.status, path: URL.createObjectURL(await answer.blob()) };
  },
  async save(path, name) {
    const link = document.createElement('a');
    link.href = path;
    link.download = toFileName(name);
    link.click();
    setTimeout(() => URL.revokeObjectURL(path), revokeDelayMs);
    return 'announced';
  },
  async savePage(html, name) {
    await print(html, toFileName(name));
    return 'announced';
  },
  remove: async (path) => URL.revokeObjectURL(path),
};
