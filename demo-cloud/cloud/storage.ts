import { createHash } from 'node:crypto';
import { file, record } from '../check';
import { refuse, route } from '../route';
import { state } from '../state';

const TYPES = ['image/png', 'image/jpeg', 'image/gif', 'image/bmp', 'image/webp'];
const MAX_SIZE = 20 * 1024 * 1024;

const files = state(() => new Map<string, { type: string; content: Buffer }>());

/** Finds a file by the address that the upload returned. */
export const findStoredFile = (url: string): Buffer | undefined =>
  files.current.get(url.split('/').at(-1) ?? '')?.content;

export const storage = [
  route('POST', '/store-s/v2/uploadObject', { body: record({ file }) }, async ({ body, base }) => {
    const { type, size } = body.file;
    if (!TYPES.includes(type)) refuse(412, 'INVALID_FILE_TYPE');
    if (size > MAX_SIZE) refuse(412, 'INVALID_FILE_SIZE');
    const content = Buffer.from(await body.file.arrayBuffer());
    const id = createHash('sha256').update(content).digest('hex').slice(0, 24);
    files.current.set(id, { type, content });
    return { url: `${base}/store-s/objects/${id}` };
  }),
  route('GET', '/store-s/objects/:id', { isOpen: true }, ({ params }) => {
    const file = files.current.get(params.id) ?? refuse(404, 'NOT_EXIST');
    return new Response(new Uint8Array(file.content), {
      headers: { 'content-type': file.type, 'x-content-type-options': 'nosniff' },
    });
  }),
];
