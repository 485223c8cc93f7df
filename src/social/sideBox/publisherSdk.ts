/** What the side-box calls on the publisher's SDK and on the host of the mini game, and what both answer. */
import { log } from '#framework/log';

export interface OmGame {
  /** there once he has logged in */
  openId?: string;
  app_version?: string;
  channel?: string;
  role_id?: string | number;
  omLogin(): Promise<unknown>;
  omGetBoxList(page: { page: number; count: number }): Promise<{ data?: { data?: BoxGame[] } }>;
  omClickBox(game: Pick<BoxGame, 'game_id' | 'tunnel_id' | 'jump_appid' | 'jump_path'>): unknown;
  omClickOpenBox(): unknown;
}

export interface BoxGame {
  icon: string;
  title: string;
  game_id: string;
  tunnel_id: string;
  jump_appid: string;
  jump_path: string;
  /** "0" opens another mini game, "1" shows a picture, "2" opens a talk with the customer service */
  jump_type: string;
  preview_img?: string;
  kf_session?: string;
}

interface Answers {
  success?(): void;
  fail?(): void;
}

interface WxHost {
  navigateToMiniProgram(to: { appId: string; path: string } & Answers): void;
  previewImage(pictures: { urls: string[] }): void;
  openCustomerServiceConversation(talk: {
    sessionFrom: string;
    showMessageCard: boolean;
    sendMessageTitle: string;
    sendMessagePath: string;
    sendMessageImg: string;
  }): void;
  setClipboardData(text: { data: string } & Answers): void;
  showToast(toast: { title: string; icon: string }): void;
}

/** An older host has not all of it. */
export const wxHost = (): Partial<WxHost> => (globalThis as { wx?: Partial<WxHost> }).wx ?? {};

/** A failure of the publisher's SDK ends nothing but this. */
export async function attemptCall<T>(call: () => T): Promise<Awaited<T> | undefined> {
  try {
    return await call();
  } catch (failure) {
    log('omPage:', String(failure));
    return undefined;
  }
}
