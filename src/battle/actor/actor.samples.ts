/*
 * Shows figures in battle without any battle logic, for looking at skills, lasting effects and
 * deaths. A Fighter reads its skill from the tables, plays the movement and sets a timer for each
 * effect, and an effect that is a projectile sets a further timer for its landing. The samples
 * place such fighters on a fake field and let them act by the field's timers.
 */
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import { unitOf } from '#ui/rows/items';
import { DieStyle } from '../contracts/actor.ts';
import { TICK_MS } from '../contracts/battle.ts';
import { type FakeField, onField } from '../fakeField.ts';
import { fetchProjectile } from '../skill/projectile.ts';
import { Actor } from './actor.ts';

/** A figure that uses the skills of its hero, as units do. */
class Fighter extends Actor {
  constructor(
    private readonly field: FakeField,
    private readonly heroId: number,
    x: number,
    y: number,
  ) {
    super(null, unitOf(heroId).model, unitOf(heroId).scale);
    // The field's middle is at 400: whoever stands left of it looks to the right, the others to
    // the left.
    this.setPos({ x, y }, new vec2(x < 400 ? 1 : -1, 0));
    field.container.addEntity(this);
  }

  cast(place: 1 | 2, target: Fighter): void {
    // A hero's skills are numbered from ten times its id. For hero 1001 place 1 is skill 10011;
    // place 2 is 10019 if the table has that row, else 10012.
    const own = this.heroId * 10;
    // a leap brings the blow itself with it
    const id = place === 2 && table.get('skill', own + 9, null) ? own + 9 : own + place;
    const { anim = '', vfx = [], effect = [], effectDelay = [] } = table.get('skill', id);
    this.setAnim(anim, 1);
    for (const id of vfx) this.addVFX(id, this, 'skill');
    effect.forEach((id, i) => {
      // Delays are counted in ticks and belong to the effects by index, so each effect needs a
      // delay at its own place.
      this.field.setTimeout(() => this.apply(id, target), null, effectDelay[i] * TICK_MS);
    });
  }

  private apply(effectId: number, target: Fighter): void {
    const { func, args = [], vfx = [], anim, vfxTran } = table.get('effect', effectId);
    // With vfxTran the caster wears the effect and the target is its other end; without it the
    // target wears it.
    for (const id of vfx) {
      if (vfxTran) this.addVFX(id, target);
      else target.addVFX(id, this);
    }
    if (anim) target.setAnim(anim, 1);
    // Effects of other kinds are only shown here; no damage is worked out.
    if (func !== 'projectile') return;
    const [projectile, then] = args as [number, number[]];
    const missile = fetchProjectile(projectile);
    // The path gives the seconds of flight, after which the effects of the landing go through
    // apply again. One of them may thus be a further projectile.
    const seconds = missile.setPath(this, target, this.field.layerVFX);
    this.field.container.addEntity(missile);
    const land = () => {
      for (const id of then) this.apply(id, target);
    };
    this.field.setTimeout(land, null, seconds * 1000);
  }
}

const hero = (name: string) => {
  const heroes = table.getAll('unit') ?? {};
  // Heroes are found by the atlas of their model. A name that no model has gives NaN.
  const found = Object.entries(heroes).find(([, { model }]) => table.get('model', model).atlas === name);
  return Number(found?.[0]);
};

/** Pairs below each other, who strike in turn. */
const pairs = (place: 1 | 2, names: [left: string, right: string][], times = 99) =>
  onField((field) => {
    names.forEach(([left, right], i) => {
      // The shorter of the two ranges is kept between them, so that both can reach. A gap of 100
      // puts them at 350 and 450.
      const gap = Math.min(unitOf(hero(left)).atkRng, unitOf(hero(right)).atkRng);
      const y = 60 + i * 190;
      const fighters = [-gap / 2, gap / 2].map((x, side) => new Fighter(field, hero(side ? right : left), 400 + x, y));
      for (let turn = 0; turn < times; turn++) {
        // reverse works in place, hence the copy; otherwise the order of the pair would change for
        // good.
        const [one, other] = turn % 2 ? [...fighters].reverse() : fighters;
        // All turns are set at once. With place 1 they fall at 300, 1300, 2300 and so on, the left
        // one striking first.
        field.setTimeout(() => one.cast(place, other), null, 300 + turn * (place === 1 ? 1000 : 1800));
      }
    });
  });

export const blades = () =>
  pairs(1, [
    ['guanyu', 'lvbu'],
    ['zhaoyun', 'zhangliao'],
    ['zhangfei', 'xuchu'],
    ['caocao', 'dianwei'],
  ]);
blades.seenAfter = 780;

export const missiles = () =>
  pairs(1, [
    ['huangzhong', 'zhugeliang'],
    ['simayi', 'diaochan'],
    ['xunyu', 'guojia'],
    ['zhenji', 'qilin'],
  ]);
missiles.seenAfter = 980;

export const greatBlows = () =>
  pairs(2, [
    ['guanyu', 'lvbu'],
    ['zhaoyun', 'huangzhong'],
    ['zhugeliang', 'simayi'],
    ['diaochan', 'qilin'],
  ]);
greatBlows.seenAfter = 1300;

/** What somebody wears while a state lasts. */
export const states = () =>
  onField((field) => {
    // Only effects that loop without end and lie on a layer above 1 are shown.
    const lasting = Object.entries(table.getAll('vfx') ?? {}).filter(
      ([, { loop = 1, layer }]) => loop < 0 && layer > 1,
    );
    lasting.forEach(([id], i) => {
      // Three stand in a row: the fifth, with i = 4, is at x 380 and y 390.
      const [x, y] = [130 + (i % 3) * 250, 160 + Math.floor(i / 3) * 230];
      new Fighter(field, hero(i % 2 ? 'diaochan' : 'guanyu'), x, y).addVFX(Number(id));
    });
  });

/** Each way to die. */
export const deaths = () =>
  onField((field) => {
    Object.values(DieStyle).forEach((style, i) => {
      for (const [name, x] of [
        ['guanyu', 200],
        ['zhaoyun', 600],
      ] as const) {
        const one = new Fighter(field, hero(name), x, 60 + i * 190);
        field.setTimeout(() => one.setDead(style), null, 300);
      }
    });
  });
