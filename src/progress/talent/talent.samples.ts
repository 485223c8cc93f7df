/*
 * Builds the talent panel in the states that are to be looked at: untouched, begun, with an empty
 * or a filled altar, and while a talent rises. Levels are set through kuser.remote.receive before
 * the panel is made, so that it opens with them.
 */
import { kuser } from '#framework/kuser';
import { Picked } from '#hero/bag/widgetInventorySelect';
import { grownUnits, Purpose } from '#hero/picker/grown';
import { PanelTalentEntry } from './panelTalentEntry.ts';
import type { TabTalentAltar } from './tabTalentAltar.ts';

export const talents = () => new PanelTalentEntry();

export const talentsBegun = () => {
  kuser.remote.receive({ talent: { 1: 4, 2: 2, 3: 1 } });
  return new PanelTalentEntry();
};

const altar = (sids: readonly string[]) => {
  const panel = new PanelTalentEntry(1);
  // The choice belongs to the altar page, so it can be filled only once the panel has made its
  // pages.
  panel.byCreate(() => (panel.viewStack.contentOf(1) as TabTalentAltar).choice.chooseReborn(sids));
  return panel;
};

export const altarEmpty = () => altar([]);
/**
 * Takes up to four units of each record: a count of 7 gives its sid four times, a count of 2
 * twice.
 */
export const altarFull = () =>
  altar(
    grownUnits(Picked.hero, Purpose.altar).flatMap(({ sid, cnt }) => new Array<string>(Math.min(cnt, 4)).fill(sid)),
  );

for (const sample of [talents, talentsBegun, altarEmpty, altarFull]) Object.assign(sample, { seenAfter: 1500 });

/** The first star reaches its third level, and two lines light up. */
export const talentRises = () => {
  kuser.remote.receive({ talent: { 1: 4, 2: 2, 3: 3 } });
  const panel = new PanelTalentEntry();
  panel.addInvokeDisplay(() => {
    // The rise comes while the panel is on show. Talents 4 and 5 go from 0 to 1, which makes their
    // lines grow and their numbers fade in.
    panel.setTimeout(() => kuser.remote.receive({ 'talent.2': 3, 'talent.4': 1, 'talent.5': 1 }), null, 2000);
  });
  return panel;
};
// The change comes at 2000, and lines and number take 240 + 120 after it, so the movement is over
// by about 2360.
talentRises.seenAfter = 2600;
