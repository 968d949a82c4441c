import type { Language } from '../route';

const TEXTS = {
  en: {
    title: 'Layout template',
    hint: 'Stick one serial number label into each field, as the panels lie on the roof.',
    home: 'Home',
    date: 'Date',
    north: 'Direction of the roof',
  },
  zh: {
    title: '布局图纸模板',
    hint: '请按照组件在屋顶上的实际位置，将序列号标签逐一贴入方格。',
    home: '家庭',
    date: '日期',
    north: '屋顶朝向',
  },
};
const COLUMNS = 8;
const ROWS = 6;
/** A4 across, in points. */
const WIDTH = 842;
const HEIGHT = 595;
const LEFT = 48;
const TOP = 130;

/** Two-byte codes, which the Chinese typeface requires. */
const hex = (text: string) =>
  [...text].map((letter) => letter.codePointAt(0)!.toString(16).padStart(4, '0')).join('');

/** PDF viewers include these typefaces. */
const FONTS: Record<Language, { encode: (text: string) => string; objects: string[] }> = {
  en: {
    encode: (text) => `(${text})`,
    objects: ['<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>'],
  },
  zh: {
    encode: (text) => `<${hex(text)}>`,
    objects: [
      '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
      '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> /DW 1000 /W [1 95 500] /FontDescriptor 7 0 R >>',
      '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
    ],
  },
};

const line = (x1: number, y1: number, x2: number, y2: number) =>
  `${x1} ${HEIGHT - y1} m ${x2} ${HEIGHT - y2} l S`;

function drawing(language: Language) {
  const write = (text: string, x: number, y: number, size: number) =>
    `BT /F ${size} Tf ${x} ${HEIGHT - y} Td ${FONTS[language].encode(text)} Tj ET`;
  const { title, hint, home, date, north } = TEXTS[language];
  const width = (WIDTH - 2 * LEFT) / COLUMNS;
  const height = (HEIGHT - TOP - 56) / ROWS;
  const right = WIDTH - LEFT;
  const bottom = TOP + ROWS * height;
  return [
    write(title, LEFT, 52, 20),
    write(hint, LEFT, 72, 10),
    ...[home, date, north].flatMap((label, i) => {
      const x = LEFT + i * 250;
      return [write(label, x, 106, 10), line(x + 110, 108, x + 230, 108)];
    }),
    '0.6 G',
    ...Array.from({ length: COLUMNS + 1 }, (_, i) => line(LEFT + i * width, TOP, LEFT + i * width, bottom)),
    ...Array.from({ length: ROWS + 1 }, (_, i) => line(LEFT, TOP + i * height, right, TOP + i * height)),
    ...Array.from({ length: COLUMNS }, (_, i) =>
      write(String(i + 1), LEFT + (i + 0.5) * width, bottom + 16, 9),
    ),
    ...Array.from({ length: ROWS }, (_, i) =>
      write(String.fromCharCode(65 + i), LEFT - 16, TOP + (i + 0.5) * height, 9),
    ),
  ].join('\n');
}

/** The sheet for collecting serial numbers, as a PDF. */
export function layoutTemplate(language: Language) {
  const content = drawing(language);
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>`,
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ...FONTS[language].objects,
  ];
  let pdf = '%PDF-1.4\n';
  const places = objects.map((object, i) => {
    const place = pdf.length;
    pdf += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const index = pdf.length;
  pdf += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  pdf += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${index}\n%%EOF`;
  return new Response(pdf, { headers: { 'content-type': 'application/pdf' } });
}
