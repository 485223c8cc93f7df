/**
 * For the gallery: games of luck whose server answers what the sample says, from the tap to the pop-up.
 *
 *     const page = new PanelGemTurn(answerDraws(run({}), { turn: () => ({ index: 3, reward: [[1, 50]] }) }));
 *     return drawing(page, page.btnDraw);
 */
import type { Box } from '#engine/display/box';
import { TOUCH, type Touch } from '#engine/touch';
import { director } from '#framework/director';
import type { Reply } from '#net/reply';
import { View } from '#ui/view';
import { PanelCampainEmpty, type TabCampainEmpty } from '../hubs/panelCampainEmpty.ts';
import type { Activity } from '../model/activity.ts';

/** What a family calls its command. */
interface Asked {
  type?: string;
  act?: string;
  action?: string;
}

/** Players see what they have won wherever they go. A sample ends with its scene: no pop-up follows into the next one. */
function endWithScene({ reward }: { reward?: unknown[] }): void {
  director.scene.baseView.byDestroy(() => reward?.splice(0));
}

/** By the command that is asked; '' is for a family with a single one. Whatever is not named gets no answer. */
export function answerDraws<A extends Activity>(activity: A, replies: Record<string, () => object>): A {
  const requestOnce = (args: unknown = '', done?: (reply: Reply) => unknown): boolean => {
    const { type, act, action } = (typeof args === 'object' ? args : { type: args }) as Asked;
    const reply = replies[type ?? act ?? action ?? '']?.();
    if (reply) {
      endWithScene(reply);
      done?.({ code: 0, ...reply } as Reply);
    }
    return true;
  };
  return Object.assign(activity, { requestOnce });
}

export const tapOn = (box: Box): unknown => box.emit(TOUCH.tap, { stopPropagation() {} } as unknown as Touch);

/** Opens it, a page alone in its panel, and taps there half a second later. */
export function drawing(page: TabCampainEmpty | View, button: Box): View {
  const view = page instanceof View ? page : new PanelCampainEmpty(page);
  view.byCreate(() => view.setTimeout(() => tapOn(button), null, 500));
  return view;
}
