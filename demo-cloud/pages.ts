import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type Context, Hono } from 'hono';
import { layoutTemplate } from './cloud/layoutTemplate';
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

/** A complete page for web views and browsers. */
export const page = (title: string, body: string, language = 'en') =>
  html(`<!doctype html>
<html lang="${language}"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title><style>${STYLE}</style></head><body>${body}</body></html>`);

function document(content: Buffer, name: string) {
  const text = content.toString();
  const title = text.match(/^# (.+)/)?.[1] ?? '';
  return page(title, markdown(text), name.match(/_(\w\w)\.md$/)?.[1]?.replace('cn', 'zh'));
}

const as = (type: string) => (content: Buffer) =>
  new Response(new Uint8Array(content), { headers: { 'content-type': type } });
const script = as('text/javascript; charset=utf-8');

/** Serves a file of this folder, converted by `show`. */
const file = (folder: string, show: (content: Buffer, name: string) => Response) => async (c: Context) => {
  const name = c.req.param('name')!.replace(/\.html$/, '.md');
  const content = await readFile(join(__dirname, folder, name)).catch(() => undefined);
  return content ? show(content, name) : c.notFound();
};

/** Texts of the page about prices. The service has its own; here those of the app do. */
function findPriceTexts(language: string) {
  const { [language]: texts } = require(`../src/i18n/${language}`);
  return {
    title: texts.electricity_price_1,
    price: texts.elec_price_income,
    note: texts.economy_income_tips,
    save: texts.save,
    saved: texts.edit_update_success,
    notSaved: texts.set_failed,
    notRead: texts.network_error_tips,
    help: texts.multi_data_center_modal_contact,
    close: texts.close,
  };
}

/** Pages outside the data centres: documents, pictures, and the scripts of captchas and web pages. */
export const pages = new Hono()
  .get('/:folder{QUORVEL|docs}/:name{[\\w-]+\\.html}', file('documents', document))
  .get('/static/file/:name', (c) =>
    layoutTemplate(c.req.param('name') === 'Layout template.pdf' ? 'en' : 'zh'),
  )
  .get('/pictures/:name{\\w+\\.png}', file('pictures', as('image/png')))
  .get('/captcha/:name{\\w+\\.js}', file('captcha', script))
  .get('/web/price/:language{[a-z]{2}}', (c) => c.json(findPriceTexts(c.req.param('language'))))
  .get('/web/:name{\\w+\\.js}', file('webPages', script));
