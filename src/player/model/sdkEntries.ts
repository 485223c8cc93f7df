/** Buttons that the channel SDK gives the player: which of them are there depends on the edition. */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { config } from '#framework/config';
import { addEventListener } from '#framework/events';
import { getConst } from '#framework/lookups';
import type { FeatureKey } from '#framework/plat/editionNames';
import type { RemoteObject } from '#framework/remote';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { channelSdk } from '#net/channelSdk';
import { LASTING_OFFERS, PASSING_OFFERS, waitsFlag } from './editionOffers.ts';

declare module '#framework/protocol' {
  interface PlayerDocument {
    follow?: unknown;
    sendDesktop?: boolean;
    dailyShare?: { count?: number; lastTime?: number };
    /** rewards for what the channel offers, claimed */
    idReward?: unknown;
    needsReward?: unknown;
  }
}

type Sources = Record<string, AnySource | undefined>;

/**
 * The part of the player's model that these functions use. They read remote and dsCreateDay, and
 * put new sources into open and redot under the key of each button.
 */
export interface Player {
  readonly remote: RemoteObject;
  readonly open: Sources;
  readonly redot: Sources;
  readonly dsCreateDay: DataSource<number>;
}

/**
 * Each key is both the name of the event and the key of the button, and the value is the class
 * that showPanel looks up for it.
 */
const PANELS = {
  share: 'kexSDK.PanelShare',
  follow: 'kexSDK.PanelFollow',
  color_sign: 'kexSDK.PanelFollow2',
  sendDesktop: 'kexSDK.PanelSendDesktop',
  idCardOpen: 'kexSDK.PanelBindIdCardReward',
  questionnaire: 'kexSDK.PanelQuestionnaire',
} as const;

const ASSESS_LEVEL = 30;

/**
 * The test of useSdk comes first, so channelSdk() is not called at all in an edition without the
 * SDK, and the answer is false.
 */
const isOffered = (feature: FeatureKey): boolean => config.useSdk && channelSdk().is_available(feature);

/** An event whose panel does not exist stays without an answer, so that nothing leads there. */
function showPanel(event: keyof typeof PANELS): void {
  // The class is looked up once, at the login, so a panel registered later gets no listener. The
  // panel itself is made anew for each event.
  if (classByName(PANELS[event])) addEventListener(event, () => pushView(createByName(PANELS[event])));
}

const callSdk = (event: string, operation: string) =>
  addEventListener(event, () => channelSdk().invoke_inst(operation));

/** True as long as the document has nothing at the path. */
const isUnset = ({ remote }: Player, path: string) => new Translate(remote.source(path), (value) => !value).forever();

/**
 * takeTurns has to stay last: it reads the sources that the functions before it have put into
 * open, and would find nothing there if it ran earlier.
 */
export function addSdkEntries(player: Player): void {
  addInvitation(player);
  addFeatures(player);
  addOffers(player);
  takeTurns(player);
}

/**
 * Gives each offer a flag that is true while the offer has to wait. A passing offer waits for the
 * passing ones before it; a lasting one waits for all the passing ones and then for its day.
 */
function takeTurns({ open, dsCreateDay }: Player): void {
  const passing = PASSING_OFFERS.map((offer) => open[offer] as AnySource);
  for (const [i, offer] of PASSING_OFFERS.entries()) {
    // The first offer gets an empty list, for which some() is false, so it never waits. The third
    // waits while the first or the second is open.
    open[waitsFlag(offer)] = new Compose(passing.slice(0, i), (values) => values.some(Boolean)).forever();
  }
  // Chosen once, at the login: a lasting offer that opens or closes later does not change the
  // rotation of this session.
  const staying = LASTING_OFFERS.filter((offer) => open[offer]?.value);
  const sources = { passing, day: dsCreateDay };
  for (const offer of LASTING_OFFERS) {
    // With two offers staying, day 3 gives 3 % 2 = 1 and lets the second one through, day 4 the
    // first. With none staying the index is NaN, nothing matches, and all of them wait.
    open[waitsFlag(offer)] = new Compose<boolean, typeof sources>(
      sources,
      (now) => now.passing.some(Boolean) || staying[now.day % staying.length] !== offer,
    ).forever();
  }
}

/**
 * The SDK is asked once, so the button and its red dot keep this answer for the session. The
 * listener is added only where there is a button to send the event.
 */
function addInvitation({ open, redot }: Player): void {
  const isThere = isOffered('support_invite');
  open.canInvite = new DataSource(isThere);
  redot.canInvite = new DataSource(isThere);
  if (isThere) callSdk('openInvite', 'open_invite');
}

/** Those that are not offered hold 0. */
function addFeatures(player: Player): void {
  const { remote, open, redot } = player;
  // isOpen and dot are functions so that their sources are made only for an offered feature.
  // Without support_follow, for example, the SDK is never asked for has_followed.
  const add = (key: string, feature: FeatureKey, isOpen: () => AnySource, dot: () => AnySource) => {
    const isThere = isOffered(feature);
    open[key] = isThere ? isOpen() : new DataSource(0);
    redot[key] = isThere ? dot() : new DataSource(0);
  };
  const value = (held: unknown) => () => new DataSource(held);
  // These panels answer their events whether or not the feature is offered; the offer decides only
  // about the button and the red dot.
  for (const event of ['share', 'follow', 'color_sign', 'sendDesktop'] as const) showPanel(event);

  add('share', 'support_active_share', ...shareEntry(remote));
  // follow and color_sign look at the same path, so both buttons go as soon as the document holds
  // something under "follow".
  const isNew = () => isUnset(player, 'follow');
  add('follow', 'support_follow', isNew, () => new DataSource(channelSdk().invoke_inst_method('has_followed')));
  add('color_sign', 'support_color_sign', isNew, value(1));
  add('sendDesktop', 'support_send_to_desktop', () => isUnset(player, 'sendDesktop'), value(0));
  const assess = { sent: remote.source('sendDesktop', false), level: remote.source('level', 1) };
  // At level 30 with sendDesktop unset this is true; at level 29, or once sendDesktop is set, it
  // is false.
  const mayAssess = () => new Compose(assess, ({ sent, level }) => !sent && level >= ASSESS_LEVEL).forever();
  add('assess', 'support_assess', mayAssess, value(1));
  if (isOffered('support_assess')) callSdk('assess', 'assessGame');
  open.fbShare = new DataSource(Number(isOffered('support_fb_share')));
  if (open.fbShare.value) callSdk('fbShare', 'fb_share');
}

/** So many times a day, and not too soon after the last time. */
function shareEntry(remote: RemoteObject): [open: () => AnySource, redot: () => AnySource] {
  const shares = remote.source('dailyShare', {});
  // A missing count is read as 0. With the default limit of 3, a count of 2 leaves one share and a
  // count of 3 leaves none.
  const isLeft = () => (shares.value.count ?? 0) < getConst('SHARE_COUNT_LIMIT', 3);
  const isDue = () => (shares.value.lastTime ?? 0) < getServerTime() - getConst('SHARE_COUNT_TIME', 1) * OneHour;
  // The button holds 1 or 0. The red dot has three states: undefined when no share is left, 0
  // while the last one is too recent, and 1 when the next is due.
  return [
    () => new Translate(shares, () => Number(isLeft())).forever(),
    () => new Translate(shares, () => (isLeft() ? Number(isDue()) : undefined)).forever(),
  ];
}

function addOffers(player: Player): void {
  const { open, redot } = player;
  const offers = [
    ['idCardOpen', config.useSdk && channelSdk().is_available_IDCard(), 'idReward'],
    ['questionnaire', isOffered('need_answer'), 'needsReward'],
  ] as const;
  for (const [key, isThere, reward] of offers) {
    // True until the document holds the reward, then false. The red dot below is true in any case,
    // even where the button is not offered.
    open[key] = isThere ? isUnset(player, reward) : new DataSource(false);
    redot[key] = new DataSource(true);
    if (isThere) showPanel(key);
  }
  const hasGroup = isOffered('support_chat_group');
  open.chatGroup = new DataSource(hasGroup);
  redot.chatGroup = new DataSource(false);
  if (hasGroup) callSdk('chatGroup', 'openChatGroup');
}
