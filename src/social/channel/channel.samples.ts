/*
 * Builds the panels of the publisher's editions in the states worth looking at, one function for
 * each state. A sample first puts the shared settings in place, through `useEdition` for the SDK
 * and `kuser.remote.receive` for the player's record, and then makes the panel, which reads them
 * while it is built or created. Those settings are not put back here, so a sample that depends on
 * one has to set it itself. The questionnaire samples go further and tap answers once the panel
 * stands.
 */
import type { Box } from '#engine/display/box';
import { TOUCH, type Touch } from '#engine/touch';
import { config } from '#framework/config';
import { type Kex, setKex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { type PlatName, platform } from '#framework/platform';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { PanelKoreaLogin, PanelKoreaLoginIOS, PanelMirowaLogin } from './accountChoosers.ts';
import { PanelAssess, PanelSendDesktop } from './favours.ts';
import { PanelFollow, PanelFollow2 } from './follow.ts';
import { PanelBindCard, PanelBindIdCardReward } from './identity.ts';
import { PanelQuestionnaire } from './panelQuestionnaire.ts';
import { PanelSDKAgreement } from './panelSDKAgreement.ts';
import { PanelShare } from './panelShare.ts';
import type { WidgetQuestionnaire } from './widgetQuestionnaire.ts';

/** An edition that has everything. */
function useEdition(userAge: number, isFollowed = false): void {
  config.useSdk = true;
  setKex({
    ...{ inst: null, serverGroup: '', userAge },
    // Each feature counts as available, but only `is_followed` is answered, and at once. A tap
    // that invokes `follow` or `share` gets no callback, so the panel stays as it is.
    is_available: () => true,
    invoke_inst: (operation: string, ...args: unknown[]) => {
      if (operation === 'is_followed') (args[0] as (isFollowed: boolean) => void)(isFollowed);
    },
  } as unknown as Kex);
}

/** Each device offers what its store has. */
function madeOn<T>(device: PlatName, make: () => T): T {
  // The choosers read the platform in their constructor, so it needs to differ only while `make`
  // runs. Putting it back keeps the next sample from inheriting the device.
  const { platName } = platform;
  platform.platName = device;
  const panel = make();
  platform.platName = platName;
  return panel;
}

export const accountKorea = () => madeOn('android', () => new PanelKoreaLogin(() => {}));
export const accountKoreaIOS = () => madeOn('ios', () => new PanelKoreaLoginIOS(() => {}));
export const accountMirow = () => madeOn('android', () => new PanelMirowaLogin(() => {}));

export const identity = () => new PanelBindCard();

export const identityAsked = () => {
  useEdition(-1);
  return new PanelBindIdCardReward();
};

/**
 * An age other than -1 counts as proven, so the panel offers the reward and hides the input.
 */
export const identityKnown = () => {
  useEdition(30);
  return new PanelBindIdCardReward();
};

export const follow = () => {
  useEdition(30);
  return new PanelFollow();
};

/**
 * Followed but not yet thanked: this is the state that shows the claim button. In `followClaimed`
 * the same panel shows neither button.
 */
export const followDone = () => {
  useEdition(30, true);
  kuser.remote.receive({ follow: false });
  return new PanelFollow();
};

export const followClaimed = () => {
  useEdition(30, true);
  kuser.remote.receive({ follow: true });
  return new PanelFollow();
};

export const ribbon = () => {
  useEdition(30);
  kuser.remote.receive({ follow: false });
  return new PanelFollow2();
};

/**
 * With an empty record the count and the last time fall back to 0, so no countdown is shown.
 */
export const shares = () => {
  kuser.remote.receive({ dailyShare: {} });
  return new PanelShare();
};

export const sharesWait = () => {
  // With the fallback pause of one hour, about 55 minutes are left to count down.
  kuser.remote.receive({ dailyShare: { count: 1, lastTime: getServerTime() - 5 * OneMinute } });
  return new PanelShare();
};

export const sharesUsedUp = () => {
  // Three shares reach the fallback limit of 3. No countdown appears although the last share was
  // just now, since waiting would bring nothing.
  kuser.remote.receive({ dailyShare: { count: 3, lastTime: getServerTime() } });
  return new PanelShare();
};

export const shortcut = () => new PanelSendDesktop();
export const rating = () => new PanelAssess();
export const questions = () => new PanelQuestionnaire();

const tapOn = (box: Box) => box.emit(TOUCH.tap, {} as Touch);

/** The second question takes up to three answers: `chosen` are given, and `then` something happens. */
function answering(chosen: number[], then: (panel: PanelQuestionnaire, second: WidgetQuestionnaire) => void) {
  const panel = new PanelQuestionnaire();
  const answer = () => {
    const [first, second] = panel.gpContent.children as WidgetQuestionnaire[];
    // Answers the first question, so that the second is the one found missing when `chosen` is
    // empty.
    tapOn(first.gpSelect.children[1] as Box);
    for (const option of chosen) tapOn(second.gpSelect.children[option] as Box);
    then(panel, second);
  };
  // The question widgets are added in `onCreate`, so the taps must wait for it; the further delay
  // lets the panel stand before it is scrolled.
  panel.byCreate(() => panel.setTimeout(answer, null, 200));
  return panel;
}

export const questionsFull = () =>
  answering([0, 3, 4], ({ scContent }, second) => {
    scContent.scrollV = second.y;
  });

/** One that is missing comes into view, and blinks. */
export const questionsMissing = () => answering([], ({ btnSummit }) => tapOn(btnSummit));

export const agreement = () => new PanelSDKAgreement(() => {});
