/*
 * Sets up small scenes that show the battle visuals: a boss bar, a great blow, falling loot,
 * speech and the card of a best pass. The scenes on a field go through stand, which brings two
 * armies into place and hands over their units once that has succeeded; what a scene wants to show
 * is started in that callback. These scenes also carry a seenAfter number, while the card is built
 * directly, without a field.
 */
import type { Box } from '#engine/display/box';
import { ActionResult } from '#framework/actions/action';
import { itemIds } from '#framework/def/items';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import { DieStyle } from '../contracts/actor.ts';
import { ARMYTYPE } from '../contracts/army.ts';
import { brawl } from '../fakeBrawl.ts';
import { type FakeField, onField } from '../fakeField.ts';
import { armiesOf, type UnitRecord } from '../record/record.ts';
import type { Unit } from '../unit/unit.ts';
import { GoBattle } from '../view/goBattle.ts';
import { makeArmies } from '../view/plainFight.ts';
import { BossHp2 } from './bossHp2.ts';
import { Talk } from './talk.ts';
import { WidgetBattleBestPass } from './widgetBattleBestPass.ts';
import { WidgetBossHp } from './widgetBossHp.ts';

const BOSS_HP = 2_000_000;

const idOf = (name: string): number => {
  // Looks a unit up by the atlas of its model, and takes the first that fits. The key of its row
  // becomes the id; if none fits, the result is NaN.
  const found = Object.entries(table.getAll('unit') ?? {}).find(
    ([, { model }]) => table.get('model', model).atlas === name,
  );
  return Number(found?.[0]);
};

/** Both armies stand in their places, and show their bars. */
function stand(field: FakeField, defenders: UnitRecord[], ready: (own: Unit[], others: Unit[]) => unknown): void {
  const record = brawl();
  // The attackers stay those of the brawl, and only the second army is replaced.
  const config = makeArmies(field, { ...record, init: { armies: [armiesOf(record)[0], defenders] } });
  field.setAction(
    new GoBattle(config, (result) => {
      // If the walk ends in any other way, ready is not called and the scene stays without its
      // effect.
      if (result !== ActionResult.SUCCESS) return;
      const armies = [config.attackArmy, config.defendArmy];
      for (const army of armies) army?.enterBattle();
      const [own, others] = armies.map((army) => Object.values(army?.unitBySid ?? {}) as Unit[]);
      ready(own, others);
    }),
  );
}

const boss = (hp: number) =>
  onField((field) => {
    const [[first]] = armiesOf(brawl());
    // A copy of the first attacker, made into a boss by its own sid, another hid and the flag.
    const beast = { ...first, sid: 9, hid: idOf('qilin'), isBoss: 1, hp, hpMax: BOSS_HP, sp: 1000 };
    stand(field, [beast], () => {
      const { defendArmy } = field;
      if (!defendArmy) return;
      const bar = new WidgetBossHp();
      Object.assign(bar, { scaleX: 1.2, scaleY: 1.2, horizontalCenter: 0, top: 136 });
      field.addChild(bar);
      field.container.addEntity(new BossHp2(defendArmy, pub.BOSS_HP_STACK, bar));
      bar.setHpMax(BOSS_HP);
      // The bar is told what has been lost, not what is left: for the boss nearly down that is
      // 2,000,000 - 40,000 = 1,960,000.
      bar.setHurt(BOSS_HP - hp);
    });
  });

export const bossFull = () => boss(BOSS_HP);
bossFull.seenAfter = 8000;

export const bossNearlyDown = () => boss(BOSS_HP / 50);
bossNearlyDown.seenAfter = 8000;

/** One after the other darkens the field and is named. */
export const greatBlow = () =>
  onField((field) => {
    stand(field, armiesOf(brawl())[ARMYTYPE.defend], (own, others) => {
      own[0].setAttack(others[0]);
      // The skill's id is built from the hero's: a hid of 12 gives 122.
      const cast = () => own[0].setSkill(own[0].udata.hid * 10 + 2);
      // Casts once right away; the interval repeats it.
      cast();
      field.setInterval(cast, null, 1250);
    });
  });
greatBlow.seenAfter = 6600;

const spoils: ItemCount[] = [itemIds.ITEM_GOLD, itemIds.ITEM_DIAMOND, itemIds.ITEM_HERO_EXP].map((id) => [id, 10]);

/** Three fall at once. */
export const loot = () =>
  onField((field) => {
    stand(field, armiesOf(brawl())[ARMYTYPE.defend], (_own, others) => {
      // The three spoils are passed twice, so every figure drops six things.
      for (const { hero } of others.slice(0, 3)) hero.setDead(DieStyle.DIE_HERO, [...spoils, ...spoils]);
    });
  });
loot.seenAfter = 4600;

/** Both sides say something, typed as in a story. */
export const talk = () =>
  onField((field) => {
    stand(field, armiesOf(brawl())[ARMYTYPE.defend], (own, others) => {
      // Typed within 1 s and then held for 10; an item without a description gives an empty
      // bubble.
      const say = (unit: Unit, item: number) =>
        field.container.addEntity(new Talk(unit.hero, table.get('item', item).desc ?? '', 1, 10));
      say(own[0], itemIds.ITEM_TROOP);
      say(others[1], itemIds.ITEM_GOLD);
    });
  });
talk.seenAfter = 6000;

export const bestPass = (): Box => {
  const card = new WidgetBattleBestPass();
  card.setData({ userId: '2', nickName: '听雨楼', level: 64, avatarId: idOf('zhaoyun'), vip: 3, mainPower: 986_000 });
  return card;
};
