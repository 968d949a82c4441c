import { state } from './state';

export interface SeenRequest {
  method: string;
  path: string;
  dataCenter: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  /** Reason why the service refused it: the app has sent something wrong. */
  problem?: string;
}

export interface PlannedAnswer {
  method: string;
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** The service does what was asked, but its answer never arrives. */
  isLost?: boolean;
  /** The same, but the connection ends before the answer begins. Browsers then repeat the request by themselves. */
  isCut?: boolean;
  times: number;
}

export const seen = state((): SeenRequest[] => []);
export const planned = state((): PlannedAnswer[] => []);

const matches = (pattern: string, path: string) =>
  new RegExp(`^${pattern.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`).test(path);

/** Returns the planned answer of a test for this request, if there is one, and counts it as used. */
export function takePlanned(method: string, path: string): PlannedAnswer | undefined {
  const plan = planned.current.find(
    (each) => each.times > 0 && (each.method === '*' || each.method === method) && matches(each.path, path),
  );
  if (plan) plan.times -= 1;
  return plan;
}

export function complain(request: SeenRequest, problem: string) {
  request.problem = problem;
  if (process.env.NODE_ENV !== 'test')
    console.warn(`Demo cloud: ${request.method} ${request.path}: ${problem}`);
}
