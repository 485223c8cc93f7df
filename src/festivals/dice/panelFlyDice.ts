/** @namespace campaign */
import { Draw } from '#activity/draws/draw';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { Actor } from '#battle/actor/actor';
import { getUnitModel } from '#battle/unit/unitModel';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss2 } from '#framework/time/durations';
import type { HeroRecord } from '#items/records';
import { MClip } from '#ui/animation/mclip';
import { whenPlayed } from '#ui/animation/playOnce';
import { emptyBox } from '#ui/emptyBox';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import { getHeroQuality, getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { sortChildren } from '#ui/sortChildren';
import { tap } from '#ui/tap';
import type { FlyDice } from './flyDice.ts';
import { PanelDiceAward, PanelDiceTask } from './quests.ts';
import { LAST, SPECIAL, type Square } from './records.ts';

/** The reply of who has neither a die nor a free throw. */
const NO_DICE = 4012;
/**
 * 0 is the start, 22 the last square of a lap and 23 the place of the gate behind it.
 */
const SQUARES = Array.from({ length: 24 }, (_, k) => k);
/** A hero stands so much above the place of a square's picture. */
const FACE = 50;
const HERO = 0.58;
/**
 * Milliseconds: the rest between two steps, and the time the hero takes to vanish.
 */
const [PAUSE, FADES] = [200, 1000];
/** A gift's box, and how large it is shown. */
const [BOX, SHOWN] = [200, 0.75];
/** Coins and ingots are painted larger for the board. */
const ICONS = new Map([
  [1, 'icon_cost_money_big_png'],
  [2, 'icon_cost_gold_big_png'],
]);
/** Free of the notch above, and of the bar below. */
const [TOP, BOTTOM] = [30, 120];

/**
 * A throw runs from `go` through the request to `throwDice`, then `walk` square by square, and at
 * the end of a lap through `leaveLap` to `beginLap`. The record may already hold the new place
 * while the hero is still walking, so the walk uses the square noted at the tap, and the board is
 * drawn anew only after it.
 */
export class PanelFlyDice extends campaignPage('PanelFlyDice') {
  private readonly draw = new Draw(this);
  private readonly dots = [new Redot(), new Redot(-5, -5)];
  private readonly places: readonly vec2[];
  private hero: Actor | undefined;
  /** he has walked a lap to its end */
  private isFading = false;

  constructor(private readonly activity: FlyDice) {
    super();
    const squares = numberedParts<Image>(this, 'im', SQUARES);
    this.places = squares.map(([, { x, y }]) => new vec2(x, y - FACE));
    sortChildren(this.gpMap);
    // The order counts: `onCreate` binds the first dot to the throw and the second to the quests'
    // rewards.
    for (const [i, button] of [this.btnGo, this.bnGet].entries()) this.dots[i].install(button);
    tap(this.btnGo, this.go, this);
    tap(this.bnGet, this.showQuests, this);
    tap(this.btnAward, () => director.scene.push(new PanelDiceAward()));
    tap(this.btnInfo, () => director.scene.push(new PanelRule('lbDiceRule')));
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent } = this;
    if (this.isView) this.fillScreen();
    agent.bind(activity.dsDiceDot, this.dots[0], 'value');
    agent.bind(activity.dsClaim, this.dots[1], 'value');
    agent.bind(activity.dsDiceCount, this.lbDiceCount, 'text', String);
    agent.registerActTimer(activity.endTime, this.lbTime, 'activityOpenRankTime', undefined, duration2hhmmss2);
    // `onDestroy` removes a running fade together with its callback, so the flag could still be
    // set from the last time and would block each throw.
    this.isFading = false;
    this.showDoor();
    this.showLap();
    this.placeHero();
  }

  onDestroy(): void {
    // The tween goes before the hero does; otherwise its callback could still set up the next lap
    // on a closed page.
    if (this.hero?.display) removeTweens(this.hero.display);
    this.hero?.finish();
    this.hero = undefined;
    // `onCreate` adds the gate and the gifts again, so what is left here would lie there twice.
    for (const box of [this.gpDoor, this.gpPath]) emptyBox(box);
  }

  private fillScreen(): void {
    // The director's sizes are divided by the scale to get the page's own units: a width of 1280
    // at scale 2 becomes 640.
    const { width, height, notchSize, UIScale: scale } = director;
    this.setSize(width / scale, height / scale);
    // Height and centring are cleared so that `top` and `bottom` alone decide where the group
    // lies.
    Object.assign(this.gpUI, { percentHeight: undefined, verticalCenter: undefined });
    const notch = notchSize / scale;
    Object.assign(this.gpUI, { top: notch + TOP, bottom: BOTTOM });
    this.bnClose.top = notch;
    this.gpActs.height += BOTTOM;
  }

  // The board

  private get square(): number {
    return this.activity.record.value.pos ?? 0;
  }

  private showDoor(): void {
    // The places are raised by `FACE` for the hero's sake, so the gate takes it back: a picture at
    // y 300 has its place at 250, and the gate stands at 300 again.
    const { x, y } = this.places[LAST + 1];
    this.gpDoor.addChild(Object.assign(new MClip('effect_transfer_1'), { x, y: y + FACE }));
  }

  private showLap(): void {
    // Reads the lap from the record as it is now, so during a walk this has to wait for the end.
    // Lap 2 reads 'F2' in English and '2' elsewhere.
    const { lap = 1 } = this.activity.record.value;
    this.blLap.text = str('lbLapCount', lap);
    this.lbLap.text = pub.language === 'en' ? `F${lap}` : String(lap);
    this.agent.getTweenGroupControl(this.lap).play();
    // The gifts of the lap before have to go, as the new ones are added to the same group.
    emptyBox(this.gpPath);
    for (const square of Object.values(table.getGroup('park', lap) ?? {})) this.showGift(square);
  }

  private showGift({ pos, fixedReward, event }: Square): void {
    const place = this.places[pos];
    // A row whose `pos` has no picture on the board is passed over.
    if (!place) return;
    // Only the first item of a reward is pictured. Without an item, a special square gets its own
    // icon and another one an empty source.
    const [thing] = fixedReward?.[0] ?? [];
    const special = event === SPECIAL ? 'act_bbgs_icon_01_png' : '';
    const source = thing ? (ICONS.get(thing) ?? getItemIcon(thing)) : special;
    // The anchor is the middle of the box, so it stays centred on its square when 200 shrinks to
    // 150.
    const box = Object.assign(new Group(), {
      ...{ width: BOX, height: BOX, anchorX: BOX / 2, anchorY: BOX / 2, scaleX: SHOWN, scaleY: SHOWN },
      ...{ x: place.x, y: place.y },
    });
    box.addChild(Object.assign(new Image(), { source, horizontalCenter: 0, verticalCenter: -5 }));
    this.gpPath.addChild(box);
  }

  // The hero

  private placeHero(): void {
    // Without a strongest hero or his record the board stays empty, and the page works on: `walk`
    // then ends at once and `leaveLap` skips the fade.
    const sid = kuser.embattle.mostPowerfulHeroSid;
    const record = sid && (kuser.remote.fetch<string>(`inventory.${sid}`, null) as HeroRecord | null);
    if (!record) return;
    const { cid, star } = record;
    const hero = new Actor(null, getUnitModel(star, cid, getHeroQuality(cid)), HERO);
    hero.layer = this.gpAvatar;
    // Has to be set before `standOn`, which moves whatever `this.hero` holds.
    this.hero = hero;
    this.standOn(this.square);
    director.scene.container.addEntity(hero);
  }

  /** He looks to where he will go. */
  private standOn(square: number): void {
    // From (100, 200) with the next square at (160, 200) he faces (60, 0). On the last square
    // there is no next one, so he keeps the direction he had.
    const [place, next] = [this.places[square], square < LAST ? this.places[square + 1] : undefined];
    this.hero?.setPos(place, next ? { x: next.x - place.x, y: next.y - place.y } : this.hero.vDir);
  }

  // A throw

  private showQuests(): void {
    const { quest } = this.activity.cdata.customCfg ?? {};
    if (quest) director.scene.push(new PanelDiceTask(quest));
  }

  private go(): void {
    // Noted before the request, because the record can change before the walk begins.
    const from = this.square;
    // The draw is told of its end when the fade starts, so `isFading` has to hold back a throw
    // until the hero is on the board again.
    if (this.draw.busy.value || this.isFading) {
      showMessage(code.FLYING);
      return;
    }
    if (from === LAST) {
      showMessage(code.GETEND);
      return;
    }
    this.draw.begin({
      ask: (done) =>
        this.activity.requestOnce(undefined, (reply) => {
          // Other replies, failed ones included, go to the draw as they came.
          if (reply.code !== NO_DICE) {
            done(reply);
            return;
          }
          // The draw gets an object of its own, since the code in the reply itself is changed
          // right after.
          done({ code: NO_DICE });
          reply.code = code.OK; // he sees where dice come from, in place of a message
          this.showQuests();
        }),
      play: ({ step }, end) => {
        const steps = Number(step);
        // Steps beyond the last square are dropped: a 6 from 20 ends on 22, not 26.
        this.throwDice(steps, () => this.walk(from, Math.min(LAST, from + steps), end));
      },
    });
  }

  private throwDice(face: number, done: () => unknown): void {
    const { agent, gpDice, imDice } = this;
    const clip = gpDice.addChild(new MClip('effect_dice', undefined, 2));
    // No face is shown while the die rolls; the number appears when the clip has been played.
    imDice.source = '';
    agent.getTweenGroupControl(this.flyDice).play();
    whenPlayed(agent, clip, () => {
      clip.destroy();
      imDice.source = `dice_${face}_png`;
      done();
    });
  }

  private walk(square: number, target: number, end: () => void): void {
    const { hero } = this;
    // One square for each call: from 3 to 5 the hero moves twice, and the third call finds him
    // there and ends the walk. Without a hero the first call already does.
    if (square < target && hero) {
      const [from, to] = [this.places[square], this.places[square + 1]];
      const next = () => this.walk(square + 1, target, end);
      hero.setMove(to, { x: to.x - from.x, y: to.y - from.y }, (isThere) => {
        // The next step is set up only on arrival, and through the agent's timer, which belongs to
        // this page.
        if (isThere) this.agent.setTimeout(next, null, PAUSE);
      });
      return;
    }
    hero?.setIdle();
    // Comes before `end`, so that `isFading` is already set when the draw is told that it is over.
    if (target === LAST) this.leaveLap();
    end();
  }

  /** Through the gate; he comes back where the next lap begins, if there is one. */
  private leaveLap(): void {
    const display = this.hero?.display;
    if (!display) {
      this.beginLap();
      return;
    }
    this.isFading = true;
    tween(display)
      .to({ alpha: 0 }, FADES)
      .call(() => {
        // The record is read after the fade. If it has moved on, the hero is put on his new square
        // while he can't be seen and then shown; if it still says 22, he stays hidden.
        this.isFading = false;
        this.beginLap();
        if (this.square !== LAST) display.alpha = 1;
      });
  }

  private beginLap(): void {
    // Still on the last square means that no further lap has begun, so board and label stay as
    // they are.
    if (this.square === LAST) return;
    this.standOn(this.square);
    this.showLap();
  }
}
