/** @namespace global */

/** What the page around the client knows of its visitor. */
export interface Platform {
  login(): Promise<void>;
  getUserInfo(): Promise<{ nickName: string }>;
}

export class DebugPlatform implements Platform {
  async login(): Promise<void> {}

  async getUserInfo(): Promise<{ nickName: string }> {
    return { nickName: 'username' };
  }
}

/** The host page's own, where it has one. */
export const platform: Platform = (globalThis as { platform?: Platform }).platform ?? new DebugPlatform();
