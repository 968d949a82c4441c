import { tmpdir } from 'node:os';
import { digest } from './account/accounts';
import { startServer } from './server';

/** Starts a demo cloud on a free port, with a caller that signs in like the app. */
export async function startCloud({ dist = tmpdir() } = {}) {
  const { port, close } = await startServer({ port: 0, dist });
  const origin = `http://127.0.0.1:${port}`;
  let token = '';

  async function call(method: string, path: string, body?: unknown, headers: Record<string, string> = {}) {
    const isForm = body instanceof URLSearchParams || body instanceof FormData;
    const answer = await fetch(path.startsWith('/_demo') ? origin + path : `${origin}/api/oversea${path}`, {
      method,
      headers: {
        ...(token && { Authorization: `bearer ${token}` }),
        ...(body !== undefined && !isForm && { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: body === undefined || isForm ? (body as FormData | undefined) : JSON.stringify(body),
    });
    const text = await answer.text();
    const isJson = answer.headers.get('content-type')?.includes('json');
    return { status: answer.status, body: isJson ? JSON.parse(text) : text };
  }

  async function requestToken(fields: Record<string, string>) {
    token = '';
    const common = { grant_type: 'mdc_password', client_id: 'test', identity_type: '2', system: 'QUORVEL' };
    const answer = await call('POST', '/oauth2-s/oauth/token', new URLSearchParams({ ...common, ...fields }));
    token = answer.body.access_token ?? '';
    return answer;
  }

  return {
    origin,
    port,
    close,
    call,
    signIn: (username: string, password = 'Demo1234', rest = {}) =>
      requestToken({ username, password: digest(password), ...rest }),
    confirm: (username: string, code: string) =>
      requestToken({ username, password: code, password_type: 'captcha' }),
    token: () => token,
  };
}

export type Cloud = Awaited<ReturnType<typeof startCloud>>;
