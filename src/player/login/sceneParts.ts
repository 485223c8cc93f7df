/** The corners of the login screen: what each edition and language shows there, and where it leads. */
import type { Box } from '#engine/display/box';
import type { Label } from '#engine/text/label';
import { tween } from '#engine/tween';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { i18n } from '#framework/i18n';
import { kex } from '#framework/kex';
import { plat } from '#framework/plat';
import type { Edition } from '#framework/plat/editionNames';
import { pub } from '#framework/pub';
import { query } from '#framework/query';
import { sound } from '#framework/sound';
import { getLoginAgent } from '#net/loginAgent';
import { getLocalStorage, setLocalStorage } from '#ui/device/deviceStore';
import { toastRaw } from '#ui/messages/toast';
import { removeSelf } from '#ui/placing';
import { tap } from '#ui/tap';
import { fetchNoticeData } from './notice.ts';
import { PanelLoginAccount } from './panelLoginAccount.ts';
import { PanelLoginNotice } from './panelLoginNotice.ts';
import type { SceneLogin } from './sceneLogin.ts';

/**
 * Merges an optional field into the framework's interface, so that `config.supply` has a type
 * here. It may be undefined, which `say` accepts.
 */
declare module '#framework/config' {
  interface Config {
    /** who runs the game; shown on the login screen when present */
    supply?: string;
  }
}

/** The player has ticked the terms on this device before. */
const AGREED = 'autoLoginSelect';

/**
 * True as soon as one of the names fits the edition that `plat` reports; an empty list of names
 * gives false.
 */
const isEdition = (...names: Edition[]): boolean => names.some((name) => plat.checkKexSDKName(name));
const isChinese = (): boolean => pub.language === pub.Language.zh_cn;

/** Players elsewhere agree in other ways. */
const agreesElsewhere = () => !isChinese() || isEdition('ombret', 'dorvan', 'dorvanIOS', 'ruvo', 'ruvoIOS');

/**
 * Shared with the account screen, which names it as its own panel sound.
 */
export const LOGIN_MUSIC = 100_021;

/**
 * Where the terms are agreed to elsewhere, the stored tick is not read at all. Otherwise a device
 * without an entry counts as not agreed.
 */
export const agreesAlready = (): boolean => agreesElsewhere() || !!getLocalStorage(AGREED, false);

/**
 * Prepares the upper part of the scene. The realms stay hidden here, though their tap is already
 * wired.
 */
export function setUpHead(scene: SceneLogin): void {
  if (isEdition('mirow', 'mirowIOS')) sound.play(200_221);
  const { version, buildVersion } = config;
  // With build 7 and version 1.2 the label reads "version7" above "RES1.2"; without a build it is
  // the translated word followed by 1.2.
  scene.lbVersion.text = buildVersion ? `version${buildVersion}\nRES${version}` : `${i18n.VERSION}${version}`;
  scene.gpRealms.visible = false;
  tap(scene.gpRealms, () => {
    // The pulse takes 400 ms in all, but `onRealms` is called in the same tap and does not wait
    // for it.
    tween<Box>(scene.gpRealms).to({ scaleX: 1.1, scaleY: 1.1 }, 200).to({ scaleX: 1, scaleY: 1 }, 200);
    scene.onRealms();
  });
  tap(scene.bnLogin, scene.onLogin, scene);
  tap(scene.btnNotice, showNotice);
  setUpFeedback(scene);
  setUpAccount(scene);
}

/**
 * The panel is opened only once the notice has come; an answer without one ends in a toast.
 */
function showNotice(): void {
  fetchNoticeData((notice) => {
    if (notice) director.scene.push(new PanelLoginNotice());
    else toastRaw(i18n.LOGIN_NO_NOTICE);
  });
}

function setUpFeedback({ btnFeedback }: SceneLogin): void {
  if (config.useSdk && pub.language !== 'en') tap(btnFeedback, () => kex.invoke_inst('open_suggest'));
  else removeSelf(btnFeedback);
}

function setUpAccount(scene: SceneLogin): void {
  const { btnAccount } = scene;
  if (pub.language === 'zh_tw') btnAccount.text = '切換帳號';
  if (pub.language === 'en') btnAccount.labelDisplay.size = 20;
  // With an SDK the channel decides. Without one, a name in `query.user` takes the button away,
  // and the account screen sets that name when it succeeds.
  const isOffered = config.useSdk ? kex.is_available('support_account') : !query.user;
  if (!isOffered) removeSelf(btnAccount);
  // `read` is cleared before the list is fetched, so that the fetch already finds it false.
  const chooseAgain = () => {
    scene.read = false;
    scene.fetchServerList();
  };
  tap(btnAccount, () => {
    if (config.useSdk) {
      // The old realms vanish only when the SDK calls back, so until then they stay as they were.
      getLoginAgent().changeAccount(() => {
        scene.gpRealms.visible = false;
        chooseAgain();
      });
    } else {
      const panel = new PanelLoginAccount();
      // Tied to the end of the panel and not to a choice in it: the list is fetched again however
      // the panel goes away.
      panel.byDestroy(chooseAgain);
      director.scene.push(panel);
    }
  });
}

/** The terms, and what the law of the mainland wants on the screen. */
export function setUpTerms(scene: SceneLogin): void {
  const { lbAge, lbAge2, lbCopyRight, lbSupply, lbPublish, gpLimit, gpCheck, lbPolicy, lbAgreement, lbCn } = scene;
  lbAge2.visible = isChinese();
  scene.imgLimit.visible = isEdition('dorvan', 'dorvanIOS', 'ruvo', 'ruvoIOS');
  lbCn.visible = isChinese();
  tap(lbCn, scene.onTapTest, scene);
  if (!isChinese() || plat.isMiniWeb) [lbAge, lbCopyRight, lbSupply, lbPublish, gpLimit].forEach(removeSelf);
  // In a mini web build of these editions `gpLimit` has already been removed above, so
  // `removeSelf` must bear a second call.
  if (isEdition('ombret', 'dorvan', 'dorvanIOS')) removeSelf(gpLimit);
  tap(lbPolicy, scene.openPolicy, scene);
  tap(lbAgreement, scene.openAgreement, scene);
  tap(gpCheck, () => {
    setLocalStorage(AGREED, true);
    scene.flagSelect = !scene.flagSelect;
    scene.updateCheck();
  });
  say(lbCopyRight, config.copyRight);
  say(lbSupply, config.supply);
  say(lbPublish, config.publisText);
}

/**
 * A missing or empty text leaves what the skin wrote on the label, colour included. Only a label
 * that is still blank after that is removed.
 */
function say(label: Label, text: string | undefined): void {
  if (text) Object.assign(label, { text, textColor: 0xffffff });
  if (!label.text) removeSelf(label);
}
