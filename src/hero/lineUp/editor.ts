/** What both formation editors do: heroes on their stands, a finger that moves them, and the upload at the end. */
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import type { Answer } from '#net/reply';
import { showMessage } from '#ui/messages/prompts';
import { getHeroQuality } from '#ui/rows/items';
import { View } from '#ui/view';
import { createUIDisplay } from '../figures/figures.ts';
import { EMBATTLE_NUM } from '../formation/constants.ts';
import { DragHint } from './dragHint.ts';
import { HeroDrag } from './heroDrag.ts';
import { hasChanged, type LineUp } from './lineUp.ts';

export class Editor extends View {
  declare readonly gpCom: Group;
  declare readonly imgArrow: Image;

  /**
   * To be set by the subclass before `onCreate`, which reads its teams and heroes.
   */
  protected lineUp!: LineUp;
  /** another player's heroes stay where they are */
  protected isOwn = true;
  /**
   * By hero id. The figures are built once and then moved from stand to stand.
   */
  private figures = new Map<string, Group>();
  private stands: Group[] = [];
  private drag?: HeroDrag;
  private hint?: DragHint;
  /**
   * Set by the first `close` that uploads, and never taken back, as the view closes afterwards.
   */
  private isSending = false;

  /**
   * Looks among the player's own heroes and gives undefined for anybody else; a subclass with
   * other heroes can override it.
   */
  protected lookOf(id: string): { cid: number; star: number } | undefined {
    const hero = kuser.heroManage.heroes[id];
    return hero && { cid: hero.cid, star: hero.dsStar.value };
  }

  override onCreate(): void {
    // Places are counted through all teams from 0, so with `EMBATTLE_NUM` places each, the second
    // team starts at `EMBATTLE_NUM`. The same number is the index into `stands`.
    const places = Array.from({ length: this.lineUp.teams.length * EMBATTLE_NUM }, (_, place) => place);
    this.stands = numberedParts<Group>(this, 'gpPos', places).map(([, stand]) => stand);
    this.hint = new DragHint(this.gpCom, this.imgArrow);
    // `figureOf` answers with a list of one pair or none, so `flatMap` leaves out heroes whose
    // look is unknown.
    this.figures = new Map([...this.lineUp.heroes.values()].flatMap((id) => this.figureOf(id)));
    if (this.isOwn) this.drag = new HeroDrag(this.gpCom, this.stands, (from, to) => this.drop(from, to));
    this.placeHeroes();
  }

  private figureOf(id: string): [string, Group][] {
    const look = this.lookOf(id);
    if (!look) return [];
    const figure = createUIDisplay(look.cid, getHeroQuality(look.cid) ?? 0, 0.45, look.star);
    figure.scaleX = -1; // towards the enemy
    return [[id, figure]];
  }

  /** Everybody goes to his place. */
  protected placeHeroes(): void {
    // Works from the line-up alone and may be called at any time. `drop` relies on that to bring a
    // dragged figure to its stand.
    for (const [place, id] of this.lineUp.heroes) {
      const figure = this.figures.get(id);
      if (figure) this.stands[place].addChild(figure);
    }
  }

  private drop(from: number, to: number): void {
    // `move` answers with a message if it refuses. The figures are placed again either way, so a
    // refused hero returns to his old stand.
    const refusal = this.lineUp.move(from, to);
    if (refusal) showMessage(refusal);
    this.placeHeroes();
    // The tutorial step counts as done once a hero is dropped on another place while the hint is
    // showing; letting go over the same place keeps the hint.
    if (from === to || !this.hint?.isShown) return;
    this.hint.clear();
    dispatchEvent(def.events.GuideComplete);
  }

  // For the tutorial

  doGuide(from = 1, to = 3): void {
    this.hint?.show(this.stands[from], this.stands[to]);
  }

  clearGuide(): void {
    this.hint?.clear();
  }

  // The end

  protected upload(_answer: Answer): void {}

  /** Once the server has heard of the new formation, whatever it says: what it refuses stays as it was. */
  override close(): void {
    if (this.isSending) return;
    // Ends a drag still under way before the line-up is compared and sent.
    this.drag?.cancel();
    // Another player's formation, or one where no team has changed, closes at once without asking
    // the server.
    if (!this.isOwn || !this.lineUp.teams.some(hasChanged)) {
      super.close();
      return;
    }
    // Set before the upload, so a second call to `close` while waiting sends nothing. Touches are
    // off for the same time, so the formation cannot change meanwhile.
    this.isSending = true;
    this.touchChildren = false;
    try {
      // The view closes only when this callback runs, so an override of `upload` has to hand it
      // on. By then the view may already be destroyed, hence the check.
      this.upload(() => {
        if (!this.destroyed) super.close();
      });
    } catch (fault) {
      // If sending throws at once, no answer will come; closing here keeps the player from being
      // stuck in a view that takes no touches.
      error('the formation cannot be sent: ', fault);
      super.close();
    }
  }

  override onDestroy(): void {
    // The hint loops without end, so its tween has to be removed along with the view.
    this.clearGuide();
  }
}
