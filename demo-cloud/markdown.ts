const safe = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
const inline = (text: string) => safe(text).replace(/\*\*(.+?)\*\*/g, '<b>$1</b>');

const items = (lines: string[], mark: RegExp) =>
  lines.map((line) => `<li>${inline(line.replace(mark, ''))}</li>`).join('');

const cells = (line: string, tag: string) =>
  `<tr>${line
    .split('|')
    .slice(1, -1)
    .map((cell) => `<${tag}>${inline(cell.trim())}</${tag}>`)
    .join('')}</tr>`;

function block(text: string): string {
  const lines = text.split('\n');
  const [, marks, title = ''] = text.match(/^(#+) (.+)$/) ?? [];
  if (marks) return `<h${marks.length}>${inline(title)}</h${marks.length}>`;
  if (text.startsWith('- ')) return `<ul>${items(lines, /^- /)}</ul>`;
  if (/^\d+\. /.test(text)) return `<ol>${items(lines, /^\d+\. /)}</ol>`;
  if (text.startsWith('|')) {
    const [head = '', , ...rows] = lines;
    return `<table>${cells(head, 'th')}${rows.map((row) => cells(row, 'td')).join('')}</table>`;
  }
  return `<p>${inline(text)}</p>`;
}

/** Supports what the documents use: headings, paragraphs, lists, tables and bold text. */
export const markdown = (text: string) =>
  text
    .trim()
    .split(/\n{2,}/)
    .map(block)
    .join('\n');
