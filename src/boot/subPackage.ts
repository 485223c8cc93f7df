/** @namespace global */

import { log } from '#framework/log';
import { miniHosts } from '#framework/plat/device';

/** Has the mini-game host load a part of the client. */
export function loadMiniSubPackage(name: string): Promise<boolean> {
  return new Promise((resolve, reject) => {
    for (const host of miniHosts()) {
      const loading = host.loadSubpackage({
        name,
        success() {
          log('分包下载成功');
          resolve(true);
        },
        fail(failure) {
          log('分包失败成功');
          reject(failure);
        },
      });
      loading.onProgressUpdate((progress) => log('分包加载进度:', progress));
    }
  });
}
