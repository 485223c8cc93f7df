/**
 * Plays a story in place of a step: somebody speaks, words fill the screen, or a cinematic runs in a battle.
 *
 * @namespace guide
 */
import { SceneBattle } from '#battle/view/sceneBattle';
import { Cinematic } from '#cinematic/cinematic';
import { Box } from '#engine/display/box';
import { director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { tap } from '#ui/tap';
import type { GuideItem } from '../guideItem.ts';
import type { GuideStoryRow } from '../rows.ts';
import { GUIDE_STORY_TYPE } from '../states.ts';
import { FingerHolder } from './finger.ts';
import { GuideTalk } from './guideTalk.ts';
import { finishStep, Overlay } from './overlay.ts';
import { Shade } from './shade.ts';
import { type Area, findArea, middleOf } from './targetArea.ts';
import { WidgetGuideTips } from './widgetGuideTips.ts';

/** What the finger does. */
export const GUIDE_STORY_STATE = {
  FIND: 0,
  /** it stays with its target */
  UPDATE: 1,
  /** there is none */
  NOFIND: 2,
  END: -1,
} as const;

/**
 * Alpha of the shade's four sides, which show only in a part with `mask`.
 */
const DARKNESS = 0.6;

/**
 * `setGuide` begins a story, and a tap or the end of a cinematic calls `doNext`, until no further
 * part is found and `doEnd` reports to the manager. The finger runs beside that, driven by the
 * frames.
 */
export class GuideStory extends Overlay {
  private static instance: GuideStory | undefined;

  static getInstance(): GuideStory {
    GuideStory.instance ??= new GuideStory();
    return GuideStory.instance;
  }

  /**
   * Only lets go of the reference, so the next `getInstance` makes a new one. Closing the old one
   * is up to the caller.
   */
  static reset(): void {
    GuideStory.instance = undefined;
  }

  private readonly shade = this.addChild(new Shade(DARKNESS));
  private readonly holder = this.addChild(new FingerHolder());
  private readonly talk = this.addChild(new GuideTalk());
  private readonly tips = this.addChild(new WidgetGuideTips());

  /**
   * Concerns the finger alone; words and cinematics do not depend on it.
   */
  private phase: number = GUIDE_STORY_STATE.END;
  private item: GuideItem | undefined;
  /** which part of the story is played; they are counted from 1 */
  private index = 0;
  private row: GuideStoryRow | undefined;
  private target: Box | undefined;
  /**
   * Written anew by `findArea`, which leaves it alone when the target is off the stage, so the
   * finger then stays put.
   */
  private readonly place: Area = { x: 0, y: 0, width: 0, height: 0 };
  private cinematic: Cinematic | undefined;

  constructor() {
    super();
    this.talk.eventMode = 'none'; // a tap on the words goes on as well
    tap(this.shade, this.onTap, this);
  }

  // Coming and going

  override onCreate(): void {
    this.holder.load();
  }

  override doClose(): void {
    // The item goes first: without it `doNext` finds no story, `doEnd` reports nothing and
    // `onUpdate` rests.
    this.item = undefined;
    this.clear();
    super.doClose();
  }

  override onDestroy(): void {
    this.holder.empty();
  }

  /** Ends what the present part shows. */
  private clear(): void {
    this.cinematic?.finish();
    this.cinematic = undefined;
    for (const words of [this.talk, this.tips]) {
      words.visible = false;
      // Otherwise `playing` would stay true and the next tap would complete hidden words instead
      // of going on.
      words.resetTimer();
    }
  }

  // The story

  setGuide(item: GuideItem): void {
    this.item = item;
    // `doNext` counts up before it reads, so the first part is 1.
    this.index = 0;
    item.doPreFunc();
    this.doNext();
  }

  /**
   * With parts 1 and 2, the index goes to 1, then 2, and at 3 no row is found, which ends the
   * story. A gap in the numbers ends it as well.
   */
  private doNext(): void {
    const { item } = this;
    this.index++;
    const story = item?.cdata?.story;
    this.row = story ? (table.getFromGroup('guideStory', story, this.index, null) ?? undefined) : undefined;
    // Must come before `show`, or it would hide the new words again.
    this.clear();
    if (this.row) this.show(this.row);
    else this.doEnd();
  }

  private show(row: GuideStoryRow): void {
    this.target = undefined;
    this.holder.visible = false;
    this.phase = row.widget ? GUIDE_STORY_STATE.FIND : GUIDE_STORY_STATE.NOFIND;
    this.shade.visible = !row.touch;
    this.shade.dark = !!row.mask;
    // Closes the opening that the part before may have left; `follow` makes a new one once the
    // target is found.
    this.shade.open();
    const words = { [GUIDE_STORY_TYPE.TALK]: this.talk, [GUIDE_STORY_TYPE.TIPS]: this.tips }[row.type];
    // A cinematic has no words here; `onUpdate` starts it.
    if (!words) return;
    words.visible = true;
    words.setSpeak(row);
  }

  private onTap(): void {
    const { talk, tips, row } = this;
    if (row?.type === GUIDE_STORY_TYPE.CNM) return;
    // The first tap completes words still being written, the next one goes on.
    const words = [talk, tips].find(({ playing }) => playing);
    if (words) words.setTalkCompetle();
    else this.doNext();
  }

  private doEnd(): void {
    const { item } = this;
    this.phase = GUIDE_STORY_STATE.END;
    // The flag from `finishStep` tells the manager whether the next step may follow at once.
    if (item) kuser.guide?.doNext(finishStep(item));
  }

  // Frames

  override onUpdate(): void {
    const { row } = this;
    if (!row || !this.item) return;
    if (row.type === GUIDE_STORY_TYPE.CNM && !this.cinematic) this.playCinematic(row);
    // `find` may move the phase on to UPDATE, so the finger is placed in the same frame in which
    // it appears.
    if (this.phase === GUIDE_STORY_STATE.FIND) this.find(row);
    if (this.phase === GUIDE_STORY_STATE.UPDATE) this.follow(row);
  }

  private find({ widget = '' }: GuideStoryRow): void {
    const target = director.findTargetByPath(widget.split('/'));
    // The phase stays FIND, so the search is repeated each frame until the target is on the stage.
    if (!(target instanceof Box) || !target.onStage) return;
    this.target = target;
    this.holder.visible = true;
    this.phase = GUIDE_STORY_STATE.UPDATE;
  }

  private follow({ pointOff, mask }: GuideStoryRow): void {
    // Measured each frame, so the finger and the opening move along with the target.
    if (this.target) findArea(this.target, this, this.place, undefined, pointOff);
    this.holder.position.copyFrom(middleOf(this.place));
    if (mask) this.shade.open(this.place);
  }

  /** It waits for a battle in which the player's men are there. */
  private playCinematic({ name = '', content = '', scale, pos = [0, 0] }: GuideStoryRow): void {
    const { scene } = director;
    const battle = scene.baseView;
    // Nothing is stored yet, so `onUpdate` tries again in the next frame.
    if (!(battle instanceof SceneBattle) || !battle.mainArmy?.isStart) return;
    battle.cnmObjIndex.mainArmy = battle.mainArmy;
    const cinematic = new Cinematic(name);
    // Stored before `play`, because the callback compares with it. An end reported from within
    // `play` would otherwise be ignored and the story would stand still.
    this.cinematic = cinematic;
    const [scaleX, scaleY] = (scale as [number, number] | undefined) ?? [1, 1];
    cinematic.scale = new vec2(scaleX, scaleY);
    cinematic.position = new vec2(...pos);
    scene.container.addEntity(cinematic);
    // A cinematic that has been replaced or dropped may still report its end; the comparison keeps
    // it from skipping a part.
    cinematic.play(content, 1, () => this.cinematic === cinematic && this.doNext());
  }
}
