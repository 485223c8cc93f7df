import { config } from '#framework/config';
import { type Kex, setKex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { PanelAssess, PanelSendDesktop } from './favours.ts';
import { PanelFollow, PanelFollow2 } from './follow.ts';
import { PanelBindCard, PanelBindIdCardReward } from './identity.ts';
import { PanelQuestionnaire } from './panelQuestionnaire.ts';
import { PanelSDKAgreement } from './panelSDKAgreement.ts';
import { PanelShare } from './panelShare.ts';

/** An edition that has everything. */
function useEdition(userAge: number, isFollowed = false): void {
  config.useSdk = true;
  setKex({
    ...{ inst: null, serverGroup: '', userAge },
    is_available: () => true,
    invoke_inst: (operation: string, ...args: unknown[]) => {
      if (operation === 'is_followed') (args[0] as (isFollowed: boolean) => void)(isFollowed);
    },
  } as unknown as Kex);
}

export const identity = () => new PanelBindCard();

export const identityAsked = () => {
  useEdition(-1);
  return new PanelBindIdCardReward();
};

export const identityKnown = () => {
  useEdition(30);
  return new PanelBindIdCardReward();
};

export const follow = () => {
  useEdition(30);
  return new PanelFollow();
};

export const followDone = () => {
  useEdition(30, true);
  return new PanelFollow();
};

export const followClaimed = () => {
  useEdition(30, true);
  kuser.remote.receive({ follow: true });
  return new PanelFollow();
};

export const ribbon = () => {
  useEdition(30);
  return new PanelFollow2();
};

export const shares = () => new PanelShare();

export const sharesWait = () => {
  kuser.remote.receive({ dailyShare: { count: 1, lastTime: getServerTime() - 5 * OneMinute } });
  return new PanelShare();
};

export const sharesUsedUp = () => {
  kuser.remote.receive({ dailyShare: { count: 3, lastTime: getServerTime() } });
  return new PanelShare();
};

export const shortcut = () => new PanelSendDesktop();
export const rating = () => new PanelAssess();
export const questions = () => new PanelQuestionnaire();
export const agreement = () => new PanelSDKAgreement(() => {});
