/** The skins: at first those of the first screen, later all others. */
import { beside } from '#engine/resources/get';
import { addTheme, setSkinRoot } from '#engine/skins/theme';
import { config } from '#framework/config';
import { log } from '#framework/log';
import { isMiniGame } from '#framework/plat/environment';
import { loadMiniSubPackage } from './subPackage.ts';
import { ThemeAdapter } from './themeAdapter.ts';

/** where the others lie, until they are there */
let more: string | undefined;

export async function loadTheme(): Promise<boolean> {
  log('加载皮肤');
  setSkinRoot(config.cdnRoot + config.themeRoot);
  if (isMiniGame()) {
    log('下载分包');
    await loadMiniSubPackage('theme');
  } else {
    await load(config.cdnRoot + config.themeUrl);
    log('加载皮肤完成');
  }
  return true;
}

export async function loadMoreSkins(): Promise<void> {
  if (more) await load(more);
}

async function load(url: string): Promise<void> {
  const theme = await new ThemeAdapter().getTheme(url);
  addTheme(theme);
  more = theme.more && beside(url, theme.more);
}
