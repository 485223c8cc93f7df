/**
 * The hubs that have a button of their own.
 *
 * @namespace campaign
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getEntrys } from '#ui/entries/entryLists';
import { argsOf } from '#ui/entries/entryRow';
import { checkIsOpen } from '#ui/locks';
import type { Extra } from './hubTabs.ts';
import { PanelCampaign } from './panelCampaign.ts';

type Hub = new (tab?: number | null, extra?: Extra) => PanelCampaign;

/** The base of a hub: its entry group, the key of its title, and the key that keeps it from opening twice. */
const hub = (group: string, title: string, excludeKey: string): Hub =>
  class extends PanelCampaign {
    constructor(tab?: number | null, extra?: Extra) {
      super(group, title, tab, extra, excludeKey);
    }
  };

export class PanelCards extends hub('cards', 'cards', 'PanelCards') {}
export class PanelNymphWish extends hub('nymphWish', 'nymphWish', 'PanelNymphWish') {}
export class PanelPrivilege extends hub('privilege', 'privilege', 'PanelPrivilege') {}
export class PanelRebate extends hub('rebate', 'rebate', 'PanelRebate') {}
export class PanelWelfare extends hub('welfareTab', 'welfare', 'PanelWelfare') {}

export class PanelRebate35 extends hub('rebate35', 'rebate35', 'PanelRebate35') {
  override onCreate(): void {
    super.onCreate();
    Object.assign(this.imgBg, { source: 'TGJJ-bg_jpg', verticalCenter: null, y: 0 });
  }
}

/** Its locked tabs stay in sight. */
export class PanelWarCollege extends hub('warCollege', 'warCollege2', 'PanelWarCollege') {
  override notOpenGrey = true;
}

const HUB = 'activityTab';

/** Events of the season. Who has seen it knows what began today. */
export class PanelActivity extends hub(HUB, 'activity', 'PanelActivity') {
  override onCreate(): void {
    super.onCreate();
    kuser.activityMan.notifyOpenActivity();
  }
}

/** Keys in `kuser.redot` and `kuser.open` where a hub says what its group says. */
const told: readonly [group: string, redot: string, open?: string][] = [
  ['cards', 'cards', 'cards'],
  ['nymphWish', 'nymphWish'],
  ['privilege', 'upPrivilege', 'privilege'],
  ['rebate', 'rebate', 'rebate'],
  ['rebate35', 'rebate35'],
  ['welfareTab', 'welfare'],
];

when(evtd.LOGIN, () => {
  const { activityMan, redot, open } = kuser;
  for (const [group, dotKey, openKey] of told) {
    redot[dotKey] = activityMan.getEntryRedot(group);
    if (openKey) open[openKey] = activityMan.getEntryOpen(group);
  }
  redot.campaign = activityMan.getEntryRedot(HUB, activityMan.dsNewActivity);
});

const opens: readonly [event: string, Hub][] = [
  [def.OPEN_CARDS, PanelCards],
  [def.OPEN_NYMPH_WISH, PanelNymphWish],
  [def.OPEN_PRIVILEGE, PanelPrivilege],
  [def.OPEN_REBATE, PanelRebate],
  [def.OPEN_REBATE35, PanelRebate35],
  ['openWelfare', PanelWelfare],
  [def.OpenKey.openCampaign, PanelActivity],
];
for (const [event, Panel] of opens) {
  when(event, (tab?: number, extra?: Extra) => director.scene.push(new Panel(tab, extra)));
}

when('openWarCollege', (tab?: number) => {
  if (checkIsOpen('WarCollege', true)) director.scene.push(new PanelWarCollege(tab));
});

/** The hub opens on the first running activity of a type that it shows. */
when(def.OpenKey.openCampaign2, (type: unknown) => {
  const entries = Object.values(getEntrys(HUB) ?? {});
  for (const activity of Object.values(kuser.activityMan.activityDict)) {
    if (activity?.type !== type || !activity?.open.value) continue;
    const entry = entries.find((row) => row.event === def.OPEN_ACTIVITY && argsOf(row)[0] === activity.id);
    if (!entry) continue;
    director.scene.push(new PanelActivity(entry.id));
    return;
  }
});
