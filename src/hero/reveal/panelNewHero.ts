/**
 * New heroes take the stage, the best one first: light is drawn into the lamp, he steps out of it, shows his skill, and
 * then come his name, star after star, and how rare he is. Whoever opens it goes on in `byDestroy`.
 *
 * @namespace hero
 */
import { Image } from '#engine/display/image';
import type { ItemTap } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';
import { CallbackList } from '#framework/actions/callbackList';
import { director } from '#framework/director';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { reveal } from '#items/rewards/newHeroes';
import { Armature, LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { loadArmatureRes } from '#ui/animation/armatureRes';
import { whenDrawn } from '#ui/animation/whenDrawn';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getJobImage, getSkillTypeImg } from '#ui/pictures/heroImages';
import { unitOf } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { getContryTextByHid, getJobText } from '#ui/texts/heroTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { setSkillDetailDesc } from '../model/skillDetail.ts';
import { offerHeroGifts } from './heroGifts.ts';
import { figureOf, filesOf, LIGHT, landOf, RARITY } from './loadReveal.ts';
import { SkillIcon } from './skillIcon.ts';
import { WidgetHeroSelect } from './widgetHeroSelect.ts';

export interface NewHero {
  /** a hero, or one who comes with stars */
  cid: number;
  star: number;
  /** has had his entrance */
  isPlay?: boolean;
}

const REVEAL = 200214;
/** Where his land ends, below the screen. */
const LAND = -160;
/** The scene is timed in steps of so many milliseconds. */
const TICK = 33;

const RARITIES = ['', 'jiying', 'xiyou', 'chuanqi'];
/** What he does when he comes: the first of these that he knows. */
const ENTRANCES = ['Play', 'Attack2', 'Attack1', 'idle'];

/** so long it waits for pictures at most */
const PICTURES = 2000;

const MAIN_SKILL = 1;
const SKILL_FONT = 1226;
/** Where skills come to hang, and where they hang when their hero is looked at again. */
const FANNED = [-25, 25, -75, 75, -125, 125];
const SETTLED = [0, -45, 45, -85, 85, -125];

const STARS_IN_ROW = 5;
const STAR = { width: 41, step: 38, landing: 7 };

const itemOf = ({ cid }: NewHero) => table.get('item', cid);

export class PanelNewHero extends panel('PanelNewHero', {
  zOrder: Z.POP,
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  bottom: -2,
  sound: -1,
}) {
  private readonly heroes: readonly NewHero[];
  private shown?: NewHero;
  /** the files of the hero who is shown; another one when somebody else was chosen */
  private wait?: object;
  private skills: SkillIcon[] = [];
  private readonly afterwards = new CallbackList();

  constructor(list: readonly NewHero[]) {
    super();
    this.heroes = list.map((hero) => ({ ...hero })).sort((a, b) => itemOf(b).quality - itemOf(a).quality);
  }

  override onCreate(): void {
    sound.play(REVEAL);
    this.lsHero.itemRenderer = WidgetHeroSelect;
    this.lsHero.data = this.heroes;
    this.gpHeroTab.visible = this.heroes.length > 1;
    itemTap(this.lsHero, ({ itemIndex }: ItemTap) => this.select(itemIndex));
    tap(this.btnBack, () => this.close());
    this.btnBack.alpha = 0; // nobody is there yet
    this.select(0);
  }

  override _onResize(): void {
    this.gpHead.top = director.notchSize;
  }

  /** On a short screen everything is smaller, so that nothing covers him. Only his land still fills the screen. */
  override resize(): void {
    super.resize();
    const { UIScale: scale, width, height } = director;
    Object.assign(this, { scaleX: scale, scaleY: scale, width: width / scale, height: height / scale });
    Object.assign(this.imBg, { scaleX: 1 / scale, scaleY: 1 / scale, bottom: LAND / scale });
  }

  // Whom it shows

  private select(index: number): void {
    const hero = this.heroes[index];
    if (!hero || hero === this.shown) return;
    this.shown = hero;
    this.lsHero.selectedIndex = index;
    this.clearStage();
    this.tell(hero);
    if (hero.isPlay) this.showAtOnce(hero);
    else this.load(hero);
  }

  private clearStage(): void {
    this.wait = undefined;
    this.clearAllTimeOut();
    this.stopMoving();
    this.skills = [];
    for (const box of [this.gpMc, this.gpCircle, this.gpHero, this.gpRare, this.gpStar]) emptyBox(box);
  }

  private stopMoving(): void {
    const { btnBack, gpName, imBlack, imCircle, gpSKill, gpStar, skills } = this;
    for (const part of [btnBack, gpName, imBlack, imCircle, gpSKill, ...gpStar.children, ...skills]) removeTweens(part);
  }

  private tell(hero: NewHero): void {
    const { cid } = hero;
    const { name, quality, rare = 0 } = itemOf(hero);
    this.currentState = RARITIES[rare]; // the lamp's own light
    this.imBg.source = landOf(hero);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality);
    const { job } = unitOf(cid);
    this.imJob.source = getJobImage(job);
    this.lbJob.text = getJobText(job);
    this.imContry.source = getCountryFlagByHid(cid);
    this.lbContry.text = getContryTextByHid(cid);
    this.imFlag.source = getCountryFlagByHid(cid);
  }

  /** How much of the stage is lit: his name, the dark around him, what his skill does. */
  private light(alpha: number): void {
    for (const part of [this.gpName, this.imBlack, this.gpSKill]) part.alpha = alpha;
    this.imCircle.scaleX = alpha;
    this.imCircle.scaleY = alpha;
  }

  private showAtOnce(hero: NewHero): void {
    this.light(1);
    this.btnBack.alpha = 1;
    this.showRarity(hero);
    const atlas = figureOf(hero);
    if (atlas) this.gpHero.addChild(new Armature(atlas)).play('idle', 0);
    this.showSkills(hero, SETTLED);
    this.countStars(hero, (i) => this.addStar(i));
  }

  // The entrance

  /** Begins when all files are there, or with those that have come after a while. */
  private load(hero: NewHero): void {
    hero.isPlay = true;
    this.light(0);
    const wait = {};
    this.wait = wait;
    const begin = () => {
      if (this.wait !== wait || this.destroyed) return;
      this.wait = undefined;
      this.clearAllTimeOut();
      this.enter(hero);
    };
    this.setTimeout(begin, this, LOAD_TIMEOUT_SEC * 1000);
    const files = filesOf(hero);
    let missing = files.length + 1;
    const come = () => --missing || begin();
    for (const file of files) loadArmatureRes(file, come);
    whenDrawn(this, come, PICTURES);
  }

  private enter(hero: NewHero): void {
    this.gpMc.addChild(new Armature(LIGHT)).play(LIGHT);
    this.setTimeout(this.stepOut, this, 16 * TICK, hero);
    this.setTimeout(this.fanSkills, this, 25 * TICK, hero);
  }

  private stepOut(hero: NewHero): void {
    tween(this.imBlack).to({ alpha: 1 }, 4 * TICK);
    tween(this.btnBack)
      .wait(12 * TICK)
      .to({ alpha: 1 }, 8 * TICK);
    tween(this.imCircle).to({ scaleX: 1, scaleY: 1 }, 8 * TICK, 'quadOut');
    const figure = new Armature(figureOf(hero));
    this.gpHero.addChild(figure);
    const settle = () => {
      figure.play('idle', 0);
      tween(this.gpName)
        .to({ alpha: 1 }, 7 * TICK)
        .call(() => this.playStars(hero));
    };
    const entrance = ENTRANCES.find((name) => figure.hasAnimationName(name));
    if (entrance) {
      figure.play(entrance);
      figure.onceAnimComplete(settle);
    } else settle(); // he has not come in time
  }

  // Stars and rarity

  private countStars(hero: NewHero, add: (i: number) => unknown): void {
    const { quality } = itemOf(hero);
    const inRow = Math.min(quality, STARS_IN_ROW);
    this.gpStar.width = STAR.width * inRow - (STAR.width - STAR.step) * Math.max(inRow - 1, 0);
    for (let i = 0; i < quality; i++) add(i);
  }

  /** From the sixth on they cover the first ones. */
  private addStar(i: number): Image {
    const star = Object.assign(new Image(), {
      source: i < STARS_IN_ROW ? 'W-YX-XX01_png' : 'W-YX-XX02_png',
      ...{ width: STAR.width, height: STAR.width, anchorX: 20.5, anchorY: 20 },
      ...{ x: 20.5 + (i % STARS_IN_ROW) * STAR.step, y: 20 },
    });
    return this.gpStar.addChild(star);
  }

  private playStars(hero: NewHero): void {
    const time = STAR.landing * TICK;
    const { quality } = itemOf(hero);
    this.countStars(hero, (i) => this.setTimeout(this.landStar, this, i * time, i));
    this.setTimeout(this.showRarity, this, quality * time, hero);
  }

  private landStar(i: number): void {
    const from = i < STARS_IN_ROW ? 3 : 4;
    tween(this.addStar(i))
      .set({ alpha: 0.7, scaleX: from, scaleY: from })
      .to({ alpha: 1, scaleX: 1, scaleY: 1 }, STAR.landing * TICK);
  }

  private showRarity(hero: NewHero): void {
    const animation = RARITIES[itemOf(hero).rare ?? 0];
    if (animation) this.gpRare.addChild(new Armature(RARITY)).play(animation);
  }

  // Skills

  private showSkills({ cid }: NewHero, angles: readonly number[]): void {
    const { gpCircle } = this;
    const centre = { x: gpCircle.width / 2, y: gpCircle.height / 2 };
    const seen = unitOf(cid).skills.filter((id) => !table.get('skill', id).hide);
    this.skills = seen.map((id, i) => {
      const icon = new SkillIcon();
      icon.setSkillId(id, gpCircle.height / 2, centre, angles[i] ?? 0);
      tap(icon, () => this.selectSkill(icon));
      return gpCircle.addChild(icon);
    });
    const typeOf = ({ skillId }: SkillIcon) => table.get('skill', skillId).typeDisplay;
    const main = this.skills.findLast((icon) => typeOf(icon) === MAIN_SKILL) ?? this.skills[0];
    if (main) this.selectSkill(main);
  }

  /** They leave the lowest place of the ring, to both sides. */
  private fanSkills(hero: NewHero): void {
    this.showSkills(hero, []);
    for (const [i, icon] of this.skills.entries()) tween(icon).to({ angle: FANNED[i] ?? 0 }, 13 * TICK, 'quadOut');
    tween(this.gpSKill).to({ alpha: 1 }, 7 * TICK);
  }

  private selectSkill(chosen: SkillIcon): void {
    for (const icon of this.skills) icon.unSelect();
    chosen.onSelect();
    const { icon, name, typeDisplay, star } = table.get('skill', chosen.skillId);
    this.imIcon.source = getIcon(icon);
    this.lbSkillName.text = name;
    this.imSKillType.source = getSkillTypeImg(typeDisplay);
    setSkillDetailDesc(this.lbExplain, chosen.skillId, star ? 0 : 1, SKILL_FONT);
  }

  // The end

  /** Offers may come first. */
  override byDestroy(call: () => unknown, self?: unknown): void {
    this.afterwards.push(call, self);
  }

  override onDestroy(): void {
    this.stopMoving();
    const goOn = () => this.afterwards.invoke();
    const gifts = offerHeroGifts(this.heroes.flatMap((hero) => (hero.isPlay ? itemOf(hero).quality : [])));
    if (gifts) gifts.byDestroy(goOn);
    else goOn();
  }
}

reveal.fill((heroes) => {
  director.scene.push(new PanelNewHero(heroes));
  return true;
});
