import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import { layoutTemplate } from './layoutTemplate';
import { markdown } from './markdown';
import { html } from './route';

const STYLE = `
:root { color-scheme: light dark; --accent: #048fff; --faint: #8884 }
body { margin: 0 auto; padding: 20px 20px 48px; max-width: 680px; font: 16px/1.6 system-ui, sans-serif; overflow-wrap: anywhere }
h1 { font-size: 24px; line-height: 1.3; margin: 8px 0 4px }
h1 + p { color: #888; margin-top: 0 }
h2 { font-size: 18px; margin: 28px 0 8px }
ul, ol { padding-left: 22px } li { margin: 6px 0 }
table { border-collapse: collapse; width: 100% } th, td { text-align: left; vertical-align: top; padding: 8px 12px 8px 0; border-bottom: 1px solid var(--faint) }
`;

/** A page of its own, as web views and browsers show it. */
export const page = (title: string, body: string, language = 'en') =>
  html(`<!doctype html>
<html lang="${language}"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title><style>${STYLE}</style></head><body>${body}</body></html>`);

async function document(name: string) {
  const text = await readFile(join(__dirname, 'documents', `${name}.md`), 'utf8');
  const title = text.match(/^# (.+)/)?.[1] ?? '';
  return page(title, markdown(text), name.match(/_(\w\w)$/)?.[1]?.replace('cn', 'zh'));
}

const send = async (file: string, type: string) =>
  new Response(await readFile(join(__dirname, file)), { headers: { 'content-type': type } });

const script = (file: string) => send(file, 'text/javascript; charset=utf-8');

/** What lies outside the data centres: documents, pictures, and the scripts of captchas and web pages. */
export const pages = new Hono()
  .get('/:folder{QUORVEL|docs}/:name{[\\w-]+\\.html}', (c) =>
    document(c.req.param('name').replace('.html', '')),
  )
  .get('/static/file/:name', (c) =>
    layoutTemplate(c.req.param('name') === 'Layout template.pdf' ? 'en' : 'zh'),
  )
  .get('/pictures/:name{\\w+\\.png}', (c) => send(`pictures/${c.req.param('name')}`, 'image/png'))
  .get('/captcha/:name{(?:slide|recaptcha)\\.js}', (c) => script(`captcha/${c.req.param('name')}`))
  .get('/web/:name{\\w+\\.js}', (c) => script(`webPages/${c.req.param('name')}`))
  .onError((error, c) => {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return c.notFound();
    throw error;
  });
