/** What surrounds a fight: its speed, who may skip it, and what is said about it. */
import { table, texts } from './table.ts';

export default [
  texts({
    lbUnlockSkipLv: '{0}级开启',
    prestigeMissionOpenNeed: '通关{0}后开启',
    lbNVIPOpen: '贵宾{0}级开启',
    lbBattleTimeScale4: '四倍速：{0}',
    lbActive: '已激活',
    lbCountrySkillActive: '{0}名{1}将',
    lbBattleInfoa: '造成的伤害',
    lbBattleInfod: '承受的伤害',
    lbBattleInfoh: '恢复的生命',
    ccbTeamNum: '{0}队',
    QUICK_BATTLE_NAME: '速决',
    lbChallenge: '挑战',
  }),
  table('const', {
    /** of the engine's time: a hundred events are too quick to follow at four times their pace */
    BattleSpeeds: { value: [1.2, 1.8, 3] },
    BtnSkipLevel_commonSkip: { value: 12 },
    BtnSkipLevel_adventureSkip: { value: 20 },
    BtnSkipStage_adventureSkip: { value: 60 },
    BtnSkipLevel_abattoirSkip: { value: 15 },
    BtnSkipLevel_wintreasureSkip: { value: 30 },
    BtnSkipLevel_revoltSkip: { value: 40 },
  }),
];
