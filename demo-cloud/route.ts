import type { Account } from './account/accounts';
import type { Check } from './check';

export type DataCenter = 'china' | 'oversea';
export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
export type Language = 'en' | 'zh';

type Names<Path extends string> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer More}`
    ? Trim<Name> | Names<More>
    : Trim<Rest>
  : never;
type Trim<Name extends string> = Name extends `${infer Plain}{${string}` ? Plain : Name;

export interface Call<Name extends string = string, Query = unknown, Body = unknown> {
  /** Values of the path's `:name` parts, decoded. */
  params: Record<Name, string>;
  query: Query;
  body: Body;
  /** Account of the caller. On open routes, reading it without a valid token answers 401. */
  readonly account: Account;
  /** Language of texts that the cloud itself has written. */
  language: Language;
  /** Language that the caller wants, for names that the platform knows. */
  locale: string;
  dataCenter: DataCenter;
  /** Address of this data centre as the caller sees it, such as "http://localhost:8400/api/china". */
  base: string;
  token: string;
  header: (name: string) => string | undefined;
}

export interface Route {
  method: Method;
  path: string;
  query?: Check<unknown>;
  body?: Check<unknown>;
  isOpen: boolean;
  /** Texts are answered as text, nothing as an empty body, a `Response` unchanged, and everything else as JSON. */
  answer: (call: Call<string, never, never>) => unknown;
}

interface Options<Query, Body> {
  /** If missing, the path accepts no query. */
  query?: Check<Query>;
  /** If missing, the body is not read. */
  body?: Check<Body>;
  /** Needs no token. */
  isOpen?: boolean;
}

/** One call of the service: `route('POST', '/user-s/acc/my/email/:email', { query: record({ captcha: text }) }, (call) => ...)`. */
export function route<Path extends string, Query, Body>(
  method: Method,
  path: Path,
  { query, body, isOpen = false }: Options<Query, Body>,
  answer: (call: Call<Names<Path>, Query, Body>) => unknown,
): Route {
  return { method, path, query, body, isOpen, answer: answer as Route['answer'] };
}

/** Thrown by `refuse`: becomes the HTTP status with the body `{code}`. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
  ) {
    super(code);
  }
}

/** Ends the call with an error that the app knows by its name. */
export function refuse(status: number, code: string): never {
  throw new Refusal(status, code);
}

export const html = (page: string) =>
  new Response(page, {
    headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
  });
