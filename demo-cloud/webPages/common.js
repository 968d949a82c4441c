// Shared by the pages that the app opens in web views.

export const query = new URLSearchParams(location.search || location.hash.split('?')[1]);

/** Address of the data centre whose page this is. */
export const service = location.pathname.match(/^\/api\/\w+/)[0];

export const isChinese = (query.get('language') ?? navigator.language).startsWith('zh');

/** The first text in English, the second in Chinese. */
export const t = (en, zh) => (isChinese ? zh : en);

/** The app replaces `postMessage` by its own function. In a plain frame the surrounding page listens. */
export function tell(text) {
  const isOwn = /\[native code\]/.test(Function.prototype.toString.call(window.postMessage));
  if (isOwn && window.parent !== window) window.parent.postMessage(text, '*');
  else window.postMessage(text);
}

export async function ask(method, path, token, body) {
  const answer = await fetch(service + path, {
    method,
    headers: { ...(token && { Authorization: token }), ...(body && { 'Content-Type': 'application/json' }) },
    body: body && JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(String(answer.status));
  return answer.headers.get('content-type')?.includes('json') ? answer.json() : answer.text();
}

/** Creates an element with its properties or text, and its children. */
export function make(tag, given, ...children) {
  const properties = typeof given === 'string' ? { textContent: given } : given;
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children.filter(Boolean));
  return element;
}

export const show = (...elements) => document.querySelector('main').replaceChildren(...elements);
