/**
 * The notice that greets the player before he logs in.
 *
 * @namespace login
 */
import { clock } from '#engine/clock';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { warn } from '#framework/log';
import { pub } from '#framework/pub';
import type { TextBlock } from '#framework/text/textArea';
import { getLoginAgent } from '#net/loginAgent';

export type NoticeDocument = readonly TextBlock[];

type Answer = (notice?: NoticeDocument) => unknown;

declare module '#framework/kex' {
  interface Kex {
    /** the notice of the player's channel; fails when there is none */
    fetchNotice(language: string): Promise<NoticeDocument>;
  }
}

const SUPPORT_NOTICE = 'support_notice';
const SDK_TRIES = 3;
const SDK_PAUSE = 2000;

let stored: NoticeDocument | undefined;
let waiting: Answer[] = [];
let sdkFailures = 0;

/** Forgets all of the run, for tests. */
export function resetNotice(): void {
  stored = undefined;
  waiting = [];
  sdkFailures = 0;
}

/** Calls back with nothing when there is no notice. */
export function fetchNoticeData(cb: Answer): void {
  if (stored) cb(stored);
  else if (waiting.push(cb) === 1) {
    if (config.useSdk) getLoginAgent().whenSdkInited(() => void askSdk());
    else void readFile();
  }
}

async function askSdk(): Promise<void> {
  if (sdkFailures >= SDK_TRIES || !kex.is_available(SUPPORT_NOTICE)) return readFile();
  try {
    answer(await kex.fetchNotice(pub.language));
  } catch {
    sdkFailures++;
    clock.setTimeout(askSdk, null, SDK_PAUSE);
  }
}

/** Of the file there is one for each language. */
async function readFile(): Promise<void> {
  const path = config.noticeUrl.replace('default', pub.language);
  try {
    stored = await fetchDocument(asOfNow(/^https?:/.test(path) ? path : config.cdnRoot + path));
  } catch (failure) {
    warn('fetch notice failed!', failure);
  }
  answer(stored);
}

function answer(notice?: NoticeDocument): void {
  for (const cb of waiting.splice(0)) cb(notice);
}

/** No copy that somebody has kept will do. */
export const asOfNow = (url: string): string => `${url}?v=${Math.random()}`;

/** A list of paragraphs. Fails when it cannot be had. */
export async function fetchDocument(url: string): Promise<NoticeDocument> {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`${url}: ${reply.status}`);
  const document: unknown = await reply.json();
  if (!Array.isArray(document)) throw new Error(`${url} is no document`);
  return document;
}
