import { maskPath } from './privacy';

const CONNECTION = '网络连接失败';
/** Kinds of transport errors, found by words in the message. The first match decides. */
const TRANSPORT_KINDS: [RegExp, string][] = [
  [/Cannot read property 'address' of undefined/, '地址解析失败'],
  [/Network request failed|Failed to fetch/, '网络请求失败'],
  [/timeout|timed out/, '请求超时'],
  [/Failed to connect/, '连接失败'],
  [/SSL/, 'SSL证书错误'],
  [/DNS|ENOTFOUND|getaddrinfo|UnknownHostException/, 'DNS解析失败'],
  [/(?:)/, '未知网络错误'],
];

function classify(
  message: string,
  isNetworkError: boolean,
  status: number | undefined,
): [string, string] | null {
  if (isNetworkError)
    return [CONNECTION, TRANSPORT_KINDS.find(([pattern]) => pattern.test(message))?.[1] ?? ''];
  if (status && status >= 500) return ['服务器错误', `HTTP ${status}`];
  if (status && status >= 400) return ['客户端错误', `HTTP ${status}`];
  if (status) return null;
  if (/JSON|parse|Unexpected/.test(message)) return ['数据解析错误', '响应数据格式错误'];
  return ['未知错误', '未分类错误'];
}

/** The crash record of a failed request, or null for statuses that are no errors. */
export function createErrorRecord(error: unknown, address: string, isNetworkError: boolean, area: string) {
  const { message, stack, status } = (error ?? {}) as { message?: string; stack?: string; status?: number };
  const kind = error ? classify(message ?? '', isNetworkError, status) : ['未知错误', '错误对象未定义'];
  if (!kind) return null;
  const [errorType = '', errorSubType = ''] = kind;
  return {
    url: maskPath(address) || 'unknown',
    timestamp: new Date().toISOString(),
    errorMessage: message || 'Unknown error',
    country: area || 'unknown',
    region: area || 'unknown',
    stack: stack ?? '',
    errorType,
    errorSubType,
    ...(status && { status }),
  };
}
