import { test as base, expect, type Page } from '@playwright/test';
import { startServer } from '../demo-cloud/server';

export { expect };

interface Planned {
  method?: string;
  /** May hold `*`. */
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  times?: number;
}
interface SeenRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
}

/** The demo cloud of this worker, and what it can be told. */
function control(address: string) {
  const call = async (name: string, body?: object) => {
    const answer = await fetch(`${address}/_demo/${name}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${name}: ${answer.status} ${await answer.text()}`);
    return answer.headers.get('content-type')?.includes('json') ? answer.json() : undefined;
  };
  return {
    address,
    /** Answers the next matching requests. */
    plan: (planned: Planned) => call('answers', planned),
    requests: (): Promise<SeenRequest[]> => call('requests'),
    push: (topic: string, data: unknown) => call('push', { topic, data }),
    drop: () => call('drop', {}),
    setClock: (now: string | number | null) => call('clock', { now }),
    codes: () => call('codes'),
    reset: () => call('reset', {}),
  };
}
export type Cloud = ReturnType<typeof control>;

export const test = base.extend<{ cloud: Cloud; page: Page }, { server: string }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of what a fixture needs
    async ({}, use) => {
      const server = await startServer({ port: 0, dist: process.env.DIST ?? 'dist', flavor: 'test' });
      await use(`http://localhost:${server.port}`);
      await server.close();
    },
    { scope: 'worker' },
  ],
  cloud: async ({ server }, use) => {
    const cloud = control(server);
    await cloud.reset();
    await use(cloud);
  },
  baseURL: async ({ server }, use) => use(server),
  /** A page that breaks tells the test; uncaught errors are failures. */
  page: async ({ page, cloud: _cloud }, use) => {
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await use(page);
    expect(errors).toEqual([]);
  },
});
