/** The device and the program that the client runs in. The page's first script needs this too, so it imports nothing. */

/** What a mini-game host gives the client. */
export interface MiniHost {
  loadSubpackage(options: { name: string; success(): void; fail(failure: unknown): void }): {
    onProgressUpdate(call: (progress: unknown) => void): void;
  };
  getSystemInfoSync?(): { system?: string };
}

/** The hosts around the client, QQ first. A web page inside WeChat has a `wx` too, but one that loads no packages. */
export function miniHosts(): MiniHost[] {
  const { qq, wx } = globalThis as { qq?: MiniHost; wx?: MiniHost };
  return [qq, wx].filter((host): host is MiniHost => typeof host?.loadSubpackage === 'function');
}

/** A phone or a tablet. New iPads call themselves Macs. */
export function isMobile(): boolean {
  const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};
  return /Android|iPhone|iPad|iPod|Mobile/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1);
}

/** How the stage fits the device. Only a desktop browser has room for `full`, the wide layout with side pictures. */
export function chooseLayout(full: boolean) {
  const desktop = !isMobile() && !miniHosts().length;
  return {
    scaleMode: desktop ? 'fixedHeight' : 'fixedWidth',
    orientation: desktop ? 'auto' : 'portrait',
    contentWidth: desktop && full ? 2400 : 800,
    contentHeight: 1422,
  } as const;
}
