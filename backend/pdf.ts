const lineHeight = 18;
const linesOnPage = 40;
const lettersOnLine = 90;

/** Letters outside Latin-1 have no place in the built-in font. */
function toText(line: string): string {
  const latin = line.replaceAll(/[’‘]/g, "'").replaceAll(/[^\u0020-\u00FF]/g, '?');
  return latin.replaceAll(/[\\()]/g, (character) => `\\${character}`);
}

function wrap(line: string): string[] {
  const pattern = new RegExp(`.{1,${lettersOnLine}}(?:\\s+|$)|\\S+`, 'g');
  return line.match(pattern) ?? [''];
}

/** A plain document of one page: the first line is its heading. */
export function createPdf([heading = '', ...lines]: string[]): Buffer {
  const text = lines
    .flatMap(wrap)
    .slice(0, linesOnPage)
    .map((line) => `(${toText(line)}) '`);
  const drawing = `BT /F1 18 Tf ${lineHeight} TL 56 780 Td (${toText(heading)}) Tj 0 -12 Td /F1 11 Tf ${text.join(' ')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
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
