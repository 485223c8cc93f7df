/** @namespace global */
import { i18n } from '#framework/i18n';
import * as screens from '#framework/screens';
import { dbUserBasic } from './records/playerRecords.ts';

/** What of the globals has to wait for the interface texts: a player who is not known yet bears the name "loading". */
export function initGlobal(): void {
  dbUserBasic.setDefault({
    userId: 'defaultUser',
    nickName: i18n.LOADING,
    avatarUrl: '',
    avatarId: 630005,
    level: 1,
    vip: 0,
    nvip: 0,
    title: 1,
    platform: 2,
    mainPower: 0,
    headFrameId: 0,
    subName: { subNameId: 0, subNameExpire: 0 },
    zoneId: 1,
    mergeId: 1,
    popular: {},
    displayHero: { cid: 630011, star: 0, pid: 11 },
  });
}

screens.initGlobal.fill(initGlobal);
