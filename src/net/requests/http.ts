/** Requests to side services. Their answers reach nobody but the caller. */

import { code } from '#framework/code';
import { tURL } from '#framework/plat/addresses';
import { type Answer, replyError } from '../reply.ts';
import { parseJson } from '../wire/body.ts';
import { logHttp } from './requestLog.ts';
import { Spacing } from './spacing.ts';

const HEADERS = { 'Content-Type': 'text/plain;charset=UTF-8' };

export class Http {
  private readonly posts = new Spacing();
  private readonly gets = new Spacing();

  /** The callback gets what the JSON text of the answer holds, null when there was no answer. */
  post<R>(url: string, payload: unknown, callback: Answer<R | null>): void {
    this.posts.run(async () => {
      const text = await fetchText(url, { method: 'POST', headers: HEADERS, body: JSON.stringify(payload) });
      if (text === null) return callback(null);
      const content = parseJson(text);
      const result = content === undefined ? replyError(code.DECODE_ERROR, `doHttpPost:${url}`) : content;
      logHttp(`HTTP POST =${url}`, 'REQUEST=', payload, 'RESPONSE=', result);
      callback(result as R);
    });
  }

  /** The callback gets the text of the answer, null when there was none. */
  get(url: string, callback: Answer<string | null>): void {
    this.gets.run(async () => {
      const address = tURL(url);
      const text = await fetchText(address, { headers: HEADERS });
      if (text !== null) logHttp(`HTTP GET =${address}`, 'RESPONSE=', text);
      callback(text);
    });
  }

  /** Forgets the requests that have not been sent yet. */
  clear(): void {
    this.posts.clear();
    this.gets.clear();
  }
}

async function fetchText(url: string, request: RequestInit): Promise<string | null> {
  try {
    const answer = await fetch(url, request);
    return answer.ok ? await answer.text() : null;
  } catch {
    return null;
  }
}
