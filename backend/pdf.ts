const lineHeight = 18;
const linesOnPage = 40;
const lettersOnLine = 90;

/** Returns true if the built-in font supports the text. It only has Latin-1 characters. */
export const isPrintable = (text: string) => !/[^\u0020-\u00FF]/.test(text);

function toText(line: string): string {
  const latin = line.replaceAll(/[’‘]/g, "'").replaceAll(/[^\u0020-\u00FF]/g, '?');
  return latin.replaceAll(/[\\()]/g, (character) => `\\${character}`);
}

function wrap(line: string): string[] {
  const pattern = new RegExp(`.{1,${lettersOnLine}}(?:\\s+|$)|\\S+`, 'g');
  return line.match(pattern) ?? [''];
}

function drawPage(heading: string, lines: readonly string[]): string {
  const text = lines.map((line) => `(${toText(line)}) '`);
  return `BT /F1 18 Tf ${lineHeight} TL 56 780 Td (${toText(heading)}) Tj 0 -12 Td /F1 11 Tf ${text.join(' ')} ET`;
}

/** A plain document: the first line is the heading of each page. */
export function createPdf([heading = '', ...lines]: string[]): Buffer {
  const rows = lines.flatMap(wrap);
  const drawings = Array.from({ length: Math.max(1, Math.ceil(rows.length / linesOnPage)) }).map(
    (_, page) => drawPage(heading, rows.slice(page * linesOnPage, (page + 1) * linesOnPage)),
  );
  const firstPage = 4;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${drawings.map((_, page) => `${firstPage + 2 * page} 0 R`).join(' ')}] /Count ${drawings.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...drawings.flatMap((drawing, page) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${firstPage + 2 * page + 1} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
      `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    ]),
  ];
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
}
