/** Loads what the first scene needs, while the loading screen shows how far it is. */
import { resources } from '#engine/resources/resources';
import { refreshTexts } from '#engine/text/style';
import { config } from '#framework/config';
import { setFontFamily } from '#framework/fonts';
import { noop } from '#framework/helpers/shared';
import { i18n } from '#framework/i18n';
import { initKexSDK } from '#framework/kex';
import { warn } from '#framework/log';
import { initNativeHander } from '#framework/plat/handshake';
import { sendToNative } from '#framework/plat/native';
import { pub } from '#framework/pub';
import { query } from '#framework/query';
import { Loading_BG, LoadingUI } from './loadingUI.ts';
import { loadTheme } from './skins.ts';

/** It comes under the loading screen, so that the player need not wait for it to see something. */
export const loadLogin = () => import('./login.ts');

/** Begins what is waited for later, since a slow phone would idle otherwise. Its failure is heard then. */
function ahead<T>(work: Promise<T>): Promise<T> {
  work.catch(noop);
  return work;
}

/** `show` puts the loading screen on the stage. */
export async function loadResource(show: (view: LoadingUI) => void): Promise<void> {
  await initNativeHander();
  if (config.useSdk) await import('./sdk.ts');
  initKexSDK(query.runtimeType ?? 'web');
  const view = new LoadingUI();
  show(view);
  view.setCompelete(0, 10);
  const [login, theme] = [ahead(loadLogin()), ahead(loadTheme())];
  const { cdnRoot, resourceRoot } = config;
  await resources.loadCatalogue(cdnRoot + config.resourceUrl.replace('default', pub.language), cdnRoot + resourceRoot);
  view.setCompelete(10, 20);
  const [background, preload] = [ahead(resources.getAsync(Loading_BG)), ahead(loadPreload(view))];
  await background;
  if (pub.language === 'vn') await loadFont();
  view.setCompelete(20, 60);
  sendToNative('ready');
  view.setBg();
  await Promise.all([login, theme]);
  view.setCompelete(60, 100);
  await preload;
  await i18n.init((name) => resources.getAsync(name));
  view.setCompelete(100, 100);
}

/** Vietnamese letters carry marks that the usual fonts lack. Without it the device chooses one. */
async function loadFont(): Promise<void> {
  try {
    const font = await resources.getAsync<FontFace>('Cafeta_ttf');
    font.family = 'UTF Cafeta';
    setFontFamily(font.family);
    refreshTexts();
  } catch (failure) {
    warn('Cafeta_ttf', failure);
  }
}

/** What is missing is missed where it is shown; the interface texts must come in any case. */
async function loadPreload(view: LoadingUI): Promise<void> {
  const onProgress = (_group: string, loaded: number, total: number) => view.onProgress(loaded, total);
  resources.on('progress', onProgress);
  if (!(await resources.loadGroup('preload'))) warn('The group preload is not complete');
  resources.off('progress', onProgress);
}
