/** @namespace adventure */

import { Image } from '#engine/display/image';
import { row, widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { clamp } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { callTwiceLater } from '#framework/plat/environment';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { StageRow, StateRow } from '#player/records/stages';
import { Armature } from '#ui/animation/armature';
import { whenDrawn } from '#ui/animation/whenDrawn';
import { emptyBox } from '#ui/emptyBox';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { findAncestor, getTargetLocalVec2 } from '#ui/placing';
import { itemTap, tap } from '#ui/tap';
import type { CountyRow, StageLine } from './lines.ts';
import { progressOf } from './progress.ts';
import type { SceneAdventure } from './sceneAdventure.ts';
import { toStages } from './toStages.ts';

/**
 * Width reckoned for one tab: a multiple of it scrolls to a tab, and half of it puts the finger on
 * a tab's middle.
 */
const TAB = 137;
const FADE = 1500;
/** There are so many maps. */
const MAPS = 9;

/**
 * States beyond the last map share that one: state 3 gives G-SJDT-UI31_png, state 12 gives
 * G-SJDT-UI91_png.
 */
const stateMap = (state: number): string => `G-SJDT-UI${Math.min(state, MAPS)}1_png`;
const countyMap = (county: number): string => `G-SJDT-1${county}_png`;

/** A state and its counties. When one is won for good, the next one lights up, and the player marches on. */
export class PanelAdvWorld extends panel('PanelAdvWorld') {
  /** where he stands, and where he could go */
  private readonly current: StageRow;
  /**
   * The very same row object as the current stage unless the player waits for the next county;
   * isWaiting relies on that identity.
   */
  readonly target: StageRow;
  private readonly states: StateRow[];
  /**
   * No real index, so that the first call of show is not mistaken for a repeat.
   */
  private shown = -1;
  /**
   * Set once the new county has faded in, and reset whenever another state is shown. Until then
   * the finger stays off the county.
   */
  private animEnd = false;
  private finger?: Armature;

  constructor(readonly sttype: StageLine = 1) {
    super();
    const { stageId, isPassLast } = progressOf(sttype);
    this.current = table.getFromGroup('stage', sttype, stageId);
    // With stage 40 passed as the last of its county, the target is 41. If the table has no such
    // row, null comes back, the target stays 40 and the player does not count as waiting.
    const next = isPassLast ? table.getFromGroup('stage', sttype, stageId + 1, null) : null;
    this.target = next ?? this.current;
    const states = Object.values(table.getGroup('state', sttype) ?? {});
    const isShort = pub.language === pub.Language.zh_tw;
    // In this language the list ends one state after the current one: a player in state 3 sees the
    // states up to 4.
    this.states = isShort ? states.filter(({ id }) => id <= this.current.state + 1) : states;
  }

  private get isWaiting(): boolean {
    return this.target !== this.current;
  }

  override onCreate(): void {
    const { tabBar, states, current } = this;
    if (this.sttype === 2) this.lbTitle0.text = getCStr('lbStageType2world', '');
    tabBar.itemRenderer = WidgetAdvTab;
    tabBar.data = states;
    itemTap(tabBar, ({ itemIndex }) => this.onTab(itemIndex));
    tap(this.gpWidget, this.moveOn, this);
    // A state that is not in the list gives -1, which becomes the first tab.
    const at = Math.max(
      0,
      states.findIndex(({ id }) => id === current.state),
    );
    this.show(at);
    // Reads the widths later, as they depend on tabs that were only just handed over. With a view
    // of 600 and a bar of 1370, tab 5 scrolls to 685, while tab 7 would need 959 and stops at 770.
    // A bar narrower than the view stays at 0.
    callTwiceLater(() => {
      const { width } = this.scTab;
      this.scTab.scrollH = clamp(TAB * at, 0, Math.max(0, tabBar.width - width));
    });
    // Without a finger onUpdate returns at once, so nothing is pointed out to a player who has no
    // county to enter.
    if (!this.isWaiting) return;
    this.finger = new Armature('guide_finger');
    this.finger.play('down', 0);
    this.finger.visible = false;
    this.addChild(this.finger);
  }

  private onTab(index: number): void {
    const { id, name } = this.states[index];
    // The limit is the target's state, not the current one: whoever has finished a state may
    // already look at the next.
    if (id > this.target.state) {
      toast('toastWorkLock', name);
      // Puts the selection back on the state whose map is still shown.
      this.tabBar.selectedIndex = this.shown;
    } else this.show(index);
  }

  /**
   * Rebuilds the map for one state. Each county gets a lit picture, a grey one in a separate
   * group, and a card with its name.
   */
  private show(index: number): void {
    if (index === this.shown) return;
    this.shown = index;
    this.animEnd = false;
    this.tabBar.selectedIndex = index;
    const { id: state } = this.states[index];
    const { gpMap, gpMapDark, gpWidget, current, target } = this;
    this.imMap.source = stateMap(state);
    for (const group of [gpMap, gpMapDark, gpWidget]) emptyBox(group);
    const counties = Object.values(table.getGroup<Record<string, CountyRow>>('county', this.sttype, state) ?? {});
    let unlocking: [Image, Image] | undefined;
    for (const county of counties) {
      // With the player in state 3 and county 12, all counties of states 1 and 2 are lit, and in
      // state 3 those with ids up to 12.
      const isLit = state < current.state || (state === current.state && county.id <= current.county);
      // The new county shows both its pictures, so that one can fade into the other; for the rest
      // exactly one is visible.
      const isNew = this.isWaiting && county.id === target.county;
      const lit = gpMap.addChild(Object.assign(new Image(), { source: countyMap(county.id), visible: isLit || isNew }));
      const dark = getIcon(countyMap(county.id), TAIL_GREY);
      const sleeping = gpMapDark.addChild(Object.assign(new Image(), { source: dark, visible: !isLit || isNew }));
      if (isNew) unlocking = [lit, sleeping];
      const card = new WidgetAdvWorld();
      card.setData(county);
      gpWidget.addChild(Object.assign(card, { x: county.offset[0], y: county.offset[1] }));
    }
    if (unlocking) this.awaitLight(...unlocking);
  }

  /** Begins when the map is there, or he would find the county lit already. */
  private awaitLight(lit: Image, dark: Image): void {
    // Hidden by alpha and not by visible, since alpha is what the tween raises. The grey picture
    // shows meanwhile.
    lit.alpha = 0;
    // Another tab may have been chosen before the drawing is done. The picture is gone then, and
    // no fade begins.
    whenDrawn(this, () => lit.destroyed || this.lightUp(lit, dark));
  }

  private lightUp(lit: Image, dark: Image): void {
    // Both fades take the same time and easing, so the grey picture goes as the lit one comes.
    tween(dark).to({ alpha: 0 }, FADE, 'cubicInOut');
    tween(lit)
      .to({ alpha: 1 }, FADE, 'cubicInOut')
      .call(() => {
        this.animEnd = true;
      });
  }

  /** It points at the way on, once that is lit. */
  override onUpdate(): void {
    const { finger, target, states } = this;
    if (!finger) return;
    // Looked up in each frame, because the finger moves between tab and county as the player
    // changes tabs.
    const tab = states.findIndex(({ id }) => id === target.state);
    if (tab !== this.shown) {
      // The tabs stand in the order of the states, so the index fits both. If the state has no
      // tab, there is no button and the finger hides.
      const button = this.tabBar.children[tab];
      finger.visible = !!button;
      if (button) finger.position.copyFrom(getTargetLocalVec2(button, this, TAB / 2, 40));
      return;
    }
    const { offset, openLv = 0 } = this.targetCounty;
    // The same level test as in moveOn, so the finger does not point at a county that the player's
    // level still locks.
    finger.visible = this.animEnd && openLv <= kuser.remote.fetch('level', 1);
    if (finger.visible) finger.position.copyFrom(getTargetLocalVec2(this.gpWidget, this, offset[0], offset[1]));
  }

  /** The tutorial leads on with a finger of its own. */
  doGuide(): void {
    // The field must be cleared along with it: onUpdate takes an empty field as the sign to leave
    // the finger alone.
    this.finger?.destroy({ children: true });
    this.finger = undefined;
  }

  private get targetCounty(): CountyRow {
    const { type, state, county } = this.target;
    return table.getFrom<CountyRow>('county', undefined, type, state, county);
  }

  /**
   * The level is tested first, so a player below it learns what is needed before anything is asked
   * of the server. Without a waiting county a tap ends here.
   */
  private moveOn(): void {
    const { openLv = 0 } = this.targetCounty;
    if (openLv > kuser.remote.fetch('level', 1)) {
      toast('lbStageLevelNeed', openLv);
      return;
    }
    if (!this.isWaiting) return;
    requestOnce(route.passLastStage, { type: this.sttype }, ({ code }) => {
      if (!code) toStages(this.sttype, (scene) => scene.playNextConutyAni());
    });
  }

  override onDestroy(): void {
    // Leaving in the middle of a fade would otherwise let the tweens go on changing pictures of a
    // closed panel.
    for (const map of [...this.gpMap.children, ...this.gpMapDark.children]) removeTweens(map);
  }
}

export class WidgetAdvTab extends row<StateRow>()('WidgetAdvTab') {
  override dataChanged(): void {
    this.lbName.text = this.data.name;
  }
}

/** The name of a county, below its town. */
export class WidgetAdvWorld extends widget('WidgetAdvWorld') {
  /**
   * Filled by setData, which has to run before the card can be tapped.
   */
  private county!: CountyRow;

  constructor() {
    super();
    // Anchored in its middle, so a county's offset names the centre of the card and not its
    // corner.
    Object.assign(this, { anchorX: this.width / 2, anchorY: this.height / 2 });
    tap(this, this.onTap, this);
  }

  setData(county: CountyRow): void {
    const { id, name, type, stateId, openLv = 0 } = county;
    this.county = county;
    this.lbName0.text = name;
    this.lbName1.text = name;
    // Uses the stage the player stands on, not the target: the battle sign stays on the old county
    // while the next one waits.
    const current = table.getFromGroup('stage', type, progressOf(type).stageId);
    const isHere = current.county === id && current.state === stateId;
    this.gpBattle.visible = isHere;
    this.lbName0.visible = !isHere;
    this.lbLock.visible = openLv > kuser.remote.fetch('level', 0);
    if (this.lbLock.visible) this.lbLock.text = `(${str('lbStageLevelNeed', openLv)})`;
  }

  /**
   * Only cards in the target's state react. With county 12 as the target, 13 explains that it is
   * locked, 11 does nothing, and 12 closes the map.
   */
  private onTap(): void {
    const world = findAncestor(this, PanelAdvWorld);
    const { id, stateId, type } = this.county;
    if (!world || stateId !== world.target.state) return;
    if (id > world.target.county) toast('toastAdvCountyLock', world.target.name);
    if (id !== world.target.county) return;
    const { baseView } = director.scene;
    world.close();
    // Closing the map is enough if the view below already belongs to this line; otherwise toStages
    // has to lead there.
    if ((baseView as SceneAdventure).sttype !== type) toStages(type);
  }
}
