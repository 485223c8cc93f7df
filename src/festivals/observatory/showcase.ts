/** The best of a pool, one after the other: a hero on the terrace, or things that float before the moon. */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { numberedParts, type Parts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { RECRUIT_TYPE } from '#summon/pools';
import type { Owner } from '#ui/owned';
import { getRareImgLabel2, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { getItemIcon } from '#ui/rows/items';

type Stage = Pick<
  Parts<'PanelRecruitActivity2'>,
  'gpMc' | 'gpShow' | 'gpTw' | 'gpItem' | 'imRare' | 'imRewardName' | 'lbSuitName'
>;

/**
 * A single number is a hero, a list holds the things that are shown together.
 */
type Shown = number | readonly number[];

const FIRST_CHANGE = 3000;
/**
 * Counted from the start of one change to the start of the next, so the movement of `CHANGE` is
 * included and the picture rests for the remainder.
 */
const NEXT_CHANGE = 3500;
const CHANGE = 500;
const EASE = 'cubicInOut';
const ASIDE = 300;
const FIGURE = 0.8;
const BOB = { height: -20, ms: 1000 };

/** How each of the six things lies, from the first one on. */
const FLOATING: readonly (readonly [scale: number, angle: number])[] = [
  [1.27, 12],
  [1.6, 14],
  [1.4, -36],
  [1.2, 11],
  [1.51, 25],
  [1.45, -10],
];
/** Arms are longer than runes and gems. */
const ARMS: Readonly<Record<number, number>> = { 3: 1.08 };

/**
 * `open` shows the first entry and starts a timer of the owner, `playChangeAni` moves on to the
 * next entry and sets the timer again, and `close` stops the movements.
 */
export class Showcase {
  /**
   * The entry that is shown now. With heroes, `next` is one ahead of it.
   */
  private index = 0;
  /** who comes next: his files are on their way while he waits */
  private next?: Box;

  constructor(
    private readonly stage: Stage,
    private readonly owner: Owner,
    private readonly type: number,
    private readonly shown: readonly Shown[],
    private readonly titles: readonly (string | null)[] = [],
  ) {}

  private get isOfHeroes(): boolean {
    return this.type === RECRUIT_TYPE.ACT_Hero;
  }

  /**
   * The parts are numbered from 1 and the places from 0, so that a place fits `FLOATING`, `ARMS`
   * and the list of things alike.
   */
  private get icons(): [place: number, icon: Image][] {
    return numberedParts<Image>(this.stage, 'im', [1, 2, 3, 4, 5, 6]).map(([number, icon]) => [number - 1, icon]);
  }

  private scaleAt(place: number): number {
    // At place 3 a piece of equipment gets 1.08 where runes and gems get 1.2. At the other places
    // `ARMS` has no entry and the common scale holds.
    return (this.type === RECRUIT_TYPE.ACT_Equip && ARMS[place]) || FLOATING[place][0];
  }

  open(): void {
    const { stage, isOfHeroes, shown, owner } = this;
    stage.gpMc.visible = isOfHeroes;
    stage.gpShow.visible = !isOfHeroes;
    stage.imRare.visible = isOfHeroes;
    this.showTitle();
    // Beyond this point there is at least one entry, which the remainders by `shown.length` rely
    // on.
    if (!shown.length) return;
    if (isOfHeroes) {
      this.showRarity();
      stage.gpMc.addChild(this.figureAt(0));
      // If there is only one hero, this is a second figure of the same one, and he changes places
      // with himself.
      this.next = this.figureAt(1);
    } else {
      this.placeThings();
      // Up by 20 in one second and down again in another; it ends where it began, so the loop has
      // no jump.
      tween(stage.gpTw).set({ y: 0 }).to({ y: BOB.height }, BOB.ms).to({ y: 0 }, BOB.ms).loop();
    }
    owner.setTimeout(this.playChangeAni, this, FIRST_CHANGE);
  }

  /** Movements know nothing of the page's end. */
  close(): void {
    const { gpTw, gpMc } = this.stage;
    for (const part of [gpTw, ...gpMc.children, ...this.icons.map(([, icon]) => icon)]) removeTweens(part);
    // He is not on the stage yet, so he would not go with its children and has to be destroyed
    // here.
    this.next?.destroy({ children: true });
    this.next = undefined;
  }

  playChangeAni(): void {
    // With three entries the index goes 0, 1, 2 and then 0 again.
    this.index = (this.index + 1) % this.shown.length;
    if (this.isOfHeroes) this.changeHero();
    else this.changeThings();
    this.owner.setTimeout(this.playChangeAni, this, NEXT_CHANGE);
  }

  private showTitle(): void {
    const { imRewardName, lbSuitName } = this.stage;
    const title = this.titles[this.index];
    imRewardName.visible = !title;
    lbSuitName.text = title ? str(title) : '';
  }

  // Heroes

  private figureAt(place: number): Box {
    const hero = this.shown[place % this.shown.length] as number;
    return getHeroIdle(hero, FIGURE, table.get('item', hero).star);
  }

  private showRarity(): void {
    this.stage.imRare.source = getRareImgLabel2(this.shown[this.index] as number, RARE_LABEL_TYPE.FLAG);
  }

  private changeHero(): void {
    const { gpMc } = this.stage;
    // The new hero is added after this loop, otherwise he would be sent away with the old ones. A
    // figure that is still on its way in loses that movement first, so two tweens do not pull at
    // it.
    for (const old of gpMc.children) {
      removeTweens(old);
      tween(old as Box)
        .to({ x: -ASIDE, alpha: 0 }, CHANGE, EASE)
        .call(() => old.destroy({ children: true }));
    }
    const hero = gpMc.addChild(Object.assign(this.next ?? this.figureAt(this.index), { x: ASIDE, alpha: 0 }));
    // Made one change ahead, so that his files have the whole pause to arrive.
    this.next = this.figureAt(this.index + 1);
    tween(hero)
      .to({ x: 0, alpha: 1 }, CHANGE, EASE)
      .call(() => {
        // Rarity and title change only when the new hero has reached his place.
        this.showRarity();
        this.showTitle();
      });
  }

  // Things

  private showThing(place: number, icon: Image): void {
    // An entry may have fewer than six things; the icons at the places left over are hidden.
    const thing = (this.shown[this.index] as readonly number[])[place];
    icon.visible = !!thing;
    icon.source = thing ? getItemIcon(thing) : undefined;
  }

  private placeThings(): void {
    for (const [place, icon] of this.icons) {
      const scale = this.scaleAt(place);
      Object.assign(icon, { scaleX: scale, scaleY: scale, angle: FLOATING[place][1] });
      this.showThing(place, icon);
    }
  }

  private changeThings(): void {
    for (const [place, icon] of this.icons) {
      const scale = this.scaleAt(place);
      // Each icon shrinks to nothing, gets its new picture while it cannot be seen, and grows back
      // to the scale of its place.
      tween(icon)
        .to({ scaleX: 0, scaleY: 0, alpha: 0 }, CHANGE, EASE)
        .call(() => {
          this.showThing(place, icon);
          // The six icons run this at the same time, so only the first one changes the title.
          if (!place) this.showTitle();
        })
        .to({ scaleX: scale, scaleY: scale, alpha: 1 }, CHANGE);
    }
  }
}
