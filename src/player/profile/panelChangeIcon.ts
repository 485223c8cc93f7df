/** @namespace player */
import { Wait } from '#framework/actions/wait';
import { kuser } from '#framework/kuser';
import type { Ask, Route } from '#framework/protocol';
import { str } from '#framework/strings';
import { network } from '#net/network';
import { route } from '#net/route';
import { Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import type { PlayerCard } from '#ui/rows/players';
import type { ComTabData } from '#ui/tabs/comTab';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { tapOnce } from '#ui/tap';
import { type HeadPreview, TabChangeHeadFrame, TabChangeHeadIcon } from './tabChangeHead.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.changeIcon': { ask: { avatarId: number }; reply: object };
    'game.handler.changeHeadFrameId': { ask: { id: number }; reply: object };
  }
}

const tabOf = (key: string): ComTabData => ({ name: str(key) });

/** Lets the player choose a portrait and a frame, and shows them together first. */
export class PanelChangeIcon extends panel('PanelChangeIcon', { zOrder: Z.POP }) implements HeadPreview {
  private iconId = 0;
  private frameId = 0;

  /**
   * Starts from the ids in the document, with 0 for a missing one, so the preview is complete
   * before the player taps anything.
   */
  override onCreate(): void {
    const { avatarId = 0, headFrameId = 0 }: PlayerCard = kuser.remote.data;
    this.iconId = avatarId;
    this.frameId = headFrameId;
    this.showHead();
    const tabs = new TabPageManager(this.tabBar, this.viewStack);
    tabs.addTabPage(tabOf('lbChangeIconTitle'), TabChangeHeadIcon, true);
    tabs.addTabPage(tabOf('lbChangeFrameTitle'), TabChangeHeadFrame);
    tabs.validNow();
    // A second tap must not send again: as long as the document still holds the old ids, confirm
    // would find the same differences.
    tapOnce(this.btnConfirm, this.confirm, this);
  }

  get selectIconId(): number {
    return this.iconId;
  }
  /**
   * The icon page assigns here through HeadPreview; the assignment alone redraws the preview, and
   * nothing is sent before confirm.
   */
  set selectIconId(id: number) {
    this.iconId = id;
    this.showHead();
  }

  get selectFrameId(): number {
    return this.frameId;
  }
  set selectFrameId(id: number) {
    this.frameId = id;
    this.showHead();
  }

  /**
   * Frame id 0 means that there is no frame and goes out as undefined, while the icon id is passed
   * as it is.
   */
  private showHead(): void {
    this.widgetAvatar.setUserHeadExtra(kuser.remote.data, this.iconId, this.frameId || undefined);
  }

  /** Closes once the server has answered to everything that is new. */
  private confirm(): void {
    // Read again at the tap, so the choice is compared with the document as it stands now and not
    // as it was in onCreate.
    const { avatarId, headFrameId }: PlayerCard = kuser.remote.data;
    const answers = new Wait(this.close, this);
    // Takes a place in the wait before the request goes out and gives it back on any reply. A
    // refusal therefore still lets the panel close, only without the success toast.
    const send = <R extends Route>(name: R, payload: Ask<R>, success: string) => {
      const answered = answers.add();
      network.request(name, payload, ({ code }) => {
        if (!code) toast(success);
        answered();
      });
    };
    // With icon 630001 and frame 1 in the document and frame 2 chosen, this line sends nothing and
    // the next one sends id 2.
    if (this.iconId !== avatarId) send(route.changeIcon, { avatarId: this.iconId }, 'lbChangeIconSuccess');
    if (this.frameId !== headFrameId) send(route.changeHeadFrameId, { id: this.frameId }, 'lbChangeFrameSuccess');
    // Must follow both sends, so that their places are already taken. When nothing differs, no
    // place is taken and the panel closes at once.
    answers.start();
  }
}
