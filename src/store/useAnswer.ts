import { useCallback, useEffect, useRef, useState } from 'react';
import { useOnShow } from '@/core/useOnShow';
import { silent } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import type { Result } from './effects';
import { type Asker, useAsk } from './hooks';

/** `stale`: the newest request failed, and the data of an earlier one are still shown. */
export type AnswerState = 'loading' | 'ready' | 'failed' | 'stale';

export interface Answered<Data> {
  data?: Data;
  state: AnswerState;
  /** True after people have pulled the page down, until the answer comes. */
  isRefreshing: boolean;
  refresh(): void;
  retry(): void;
  /** Reloads without any visible sign. */
  renew(): void;
}

interface Held<Data> {
  question: string | null;
  failedAt: number | null;
  data?: Data;
}

interface AnswerOptions {
  /** Asks only when the question or `revision` changes, not when people come back to the page. */
  isKept?: boolean;
  /** Asks again whenever it changes; the former answer stays until then. */
  revision?: unknown;
}
const idle = () => {};

/**
 * Keeps the answer to a page's question. It is asked when the question changes and, unless it is kept, when
 * people come back to the page and every few minutes while they look at it. Failed questions are repeated
 * automatically. No answer to another question is ever shown.
 */
export function useAnswer<Data>(
  /** Names all that the answer depends on; null while that is not known. */
  question: string | null,
  get: (ask: Asker) => Promise<Result<Data> | null>,
  { isKept = false, revision }: AnswerOptions = {},
): Answered<Data> {
  const asker = useAsk(question);
  const [held, setHeld] = useState<Held<Data> | null>(null);
  const [isRefreshing, setRefreshing] = useState(false);
  const latest = useRef({ question, get });
  latest.current = { question, get };

  const load = useCallback(async () => {
    if (question === null) return;
    // The page itself shows loading and failures.
    const answer = await latest.current.get((type, asked) =>
      asker(type, { ...silent, isShowLoading: false, ...asked }),
    );
    if (!answer || latest.current.question !== question) return;
    setRefreshing(false);
    setHeld((known) =>
      answer.isSuccess
        ? { question, failedAt: null, data: answer.data }
        : { question, failedAt: Date.now(), data: known?.question === question ? known.data : undefined },
    );
  }, [question, asker]);
  useOnShow(isKept ? idle : load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a revision says when to ask
  useEffect(() => {
    if (isKept) void load();
  }, [isKept, load, revision]);

  const refresh = useCallback(() => {
    // Without a question there is no answer that would end the refresh.
    setRefreshing(question !== null);
    void load();
  }, [question, load]);
  const retry = useCallback(() => {
    setHeld((known) => (known?.data === undefined ? null : known));
    void load();
  }, [load]);

  const current = held?.question === question ? held : null;
  useRetry(current?.failedAt ?? null, load);
  const failure: AnswerState = current?.data === undefined ? 'failed' : 'stale';
  const state: AnswerState = !current ? 'loading' : current.failedAt ? failure : 'ready';
  return { data: current?.data, state, isRefreshing, refresh, retry, renew: load };
}
