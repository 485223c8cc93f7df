/** A server that has not even begun to answer by then is not there. However long the answer itself takes is up to the line. */
const PATIENCE = 20_000;

/** Fails when the answer is no success, or does not come. */
export async function get(url: string): Promise<Response> {
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(new Error(`${url} does not answer`)), PATIENCE);
  try {
    const reply = await fetch(url, { signal: waiting.signal });
    if (!reply.ok) throw new Error(`${url} answered ${reply.status}`);
    return reply;
  } finally {
    clearTimeout(timer);
  }
}

/** So long a tunnel may take. Some devices say that they have no line although they do, so it ends by itself. */
const TUNNEL = 60_000;

/** At once, unless the device says that it has no line. */
export async function whenOnline(): Promise<void> {
  if (globalThis.navigator?.onLine !== false) return;
  await new Promise((back) => {
    addEventListener('online', back, { once: true });
    setTimeout(back, TUNNEL);
  });
}

/** The address of a file that lies beside another one, and has its version unless it names its own. */
export const beside = (url: string, file: string): string =>
  url.replace(/[^/?]*(\?.*)?$/, (_name, query = '') => (file.includes('?') ? file : file + query));

/** The content of a JSON file, for whom the page stands still until it is there. */
export function getNow(url: string): unknown {
  const request = new XMLHttpRequest();
  request.open('GET', url, false);
  request.send();
  if (request.status !== 200) throw new Error(`${url} answered ${request.status}`);
  return JSON.parse(request.responseText);
}
