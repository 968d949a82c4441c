import { ApiEnvironmentList, createApiInfo } from '@/config/apiEnvironments';
import { buildSettings } from '@/config/buildSettings';
import { setGlobalApi, setGlobalToken } from '@/core/settings';
import { type Answer, effects, type Payload, type RequestType, type Result } from '@/store/effects';
import type { Send } from '@/store/finish';
import { type PlannedAnswer, planned, seen } from './requests';
import { startCloud } from './testClient';

const send = effects({} as never)((action) => action);

/** Starts a demo cloud on a free port, and sends the app's requests to it. */
export async function startApp() {
  const cloud = await startCloud();
  Object.assign(buildSettings, { flavor: 'demo', demoCloud: cloud.origin });
  setGlobalApi(createApiInfo(ApiEnvironmentList.PRODUCT, 'OVERSEA', 'demo', cloud.origin));
  const ask = <Type extends RequestType>(type: Type, payload: Payload<Type>): Promise<Result<Answer<Type>>> =>
    new Promise((callback) => void send({ type, payload: { ...payload, callback } }));
  /** For work of several steps. None of them may fail. */
  const take: Send = async (type, asked, whenFailed) => {
    const answer = await ask(type, asked as never);
    if (answer.isSuccess) return answer.data;
    const step = typeof whenFailed === 'string' ? whenFailed : whenFailed(answer.data);
    throw new Error(`${step}: ${JSON.stringify(answer)}`);
  };
  return {
    ...cloud,
    ask,
    take,
    /** Sends all further requests from this account. */
    async enter(account: string) {
      await cloud.signIn(account);
      setGlobalToken(`bearer ${cloud.token()}`);
    },
    /** Replaces the service's next answer for a path. */
    plan: (path: string, answer: Partial<PlannedAnswer>) =>
      void planned.current.push({ path, method: '*', times: 1, ...answer }),
    /** Returns the requests since the last call. */
    takeRequests: () => seen.current.splice(0),
  };
}
