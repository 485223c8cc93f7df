/** Heroes who were caught on the stages: who may ask them to stay, what it costs, and what they say to it. */
import { itemIds } from '#framework/def/items';
import { originals } from './cast.ts';
import { table, texts } from './table.ts';

interface Pride {
  /** prestige for each try; all of it comes back in three hours */
  cost: number;
  chance: number;
  /** the office that may ask */
  office: number;
}

/** By quality. With all his prestige a player wins a good one in a day, and one of the best in a month. */
const prides: Readonly<Record<number, Pride>> = {
  3: { cost: 10, chance: 0.5, office: 1 },
  4: { cost: 15, chance: 0.4, office: 1 },
  5: { cost: 20, chance: 0.2, office: 3 },
  6: { cost: 30, chance: 0.08, office: 5 },
  7: { cost: 40, chance: 0.02, office: 8 },
};

const sayings = [
  '要打便打，啰嗦什么！先给俺来三斤牛肉。',
  '败给你，是我的马没吃饱。',
  '劝降？先说说，你家伙食如何？',
  '忠臣不事二主。不过……第三个可以商量。',
  '绳子松一松，胳膊麻了。',
  '我不是被擒，我是来看看你们的军营。',
  '你方才那阵法，能不能再摆一次？我没看清。',
  '要我归顺？容我再骂三天。',
  '听说你军中发饷从不拖欠？',
  '宁死不降！……这酒是谁酿的？',
];

export default [
  table(
    'poachHero',
    originals.map(({ id, quality }) => {
      const { cost, chance, office } = prides[quality];
      return { id, cost: [[itemIds.ITEM_PERSTIGE, cost]] as const, textChance: chance, titleLv: office };
    }),
  ),
  texts({
    ...Object.fromEntries(sayings.map((text, i) => [`lbChapelHeroSay${i}`, text])),
    lbCallUpNull: '营中空空，一个降将也没有。',
    lbChapelCallTips: '闯关时擒下的武将，花些声望便能劝他归顺',
    HelpCapture: `在征战中获胜、领取战利品时，有机会擒下敌将。
被擒的武将只留一日，过时便离去。
每劝一次耗费声望，成与不成都不退还。他若不肯，稍等片刻可以再劝。
声望随时间恢复，直到上限。
越是名将，越看重劝降者的官职。`,
    lbCapTureCdTime: '{0} 后恢复',
    lbCaptureTextChance: '归顺把握 {0}',
    lbCaptureLockStr: '官至{0}，方可劝降',
    lbChapelCallCD: '稍后再劝',
    lbBeckon: '劝降',
    lbSurrenderTime: '{0} 后离去',
    lbCaptureFail: '他不肯归顺',
    lbCaptureOneClickUnlock: '至尊达到4级，方可一劝到底',
    captureLog2: '{0}  {1} 劝降了 {2@item}',
  }),
];
