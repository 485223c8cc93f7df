/** @namespace corps */

import { code } from '#framework/code';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { Ask, Route } from '#framework/protocol';
import { str } from '#framework/strings';
import { duration2dhms, duration2wdhm } from '#framework/time/durations';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { requestEachOnce, requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { dbUserBasic } from '#player/records/playerRecords';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { guessesAt } from './limits.ts';
import type { GuildRecord, GuildSetting } from './records.ts';

type Reply<R extends Route> = ReplyTo<R>;

/** Says yes: the others are told what is wrong by their message. */
const onOk =
  <R extends Route>(done: (reply: Reply<R>) => unknown): Answer<Reply<R>> =>
  (reply) => {
    if (!reply.code) done(reply);
  };

/** What is changed waits for its answer: a second tap sends nothing. */
const change = <R extends Route>(to: R, payload: Ask<R>, done: (reply: Reply<R>) => unknown): boolean =>
  requestOnce(to, payload, onOk(done));

const NEWCOMER_HOURS = 48;
/** seconds: no older record will do */
const JUST_NOW = 1;
/** message: everybody has guessed */
const BAG_FULL = 32_201;

/** What a player asks of his guild, or of another. Without further words, callbacks run when the server has agreed. */
export abstract class GuildRequests {
  /** the own guild, as far as the server has told of it */
  cda?: GuildRecord;

  get ownId(): string | undefined {
    return kuser.remote.fetch('corps.corpId') || undefined;
  }

  getCorpList(done: (ids: string[]) => unknown = noop): void {
    network.request(route.queryCorpsList, {}, ({ code: failure, corps = [] }) => failure || done(corps));
  }

  searchCorps(search: string, done: (ids: string[]) => unknown = noop): void {
    network.request(route.searchCorp, { search }, ({ code: failure, corps = [] }) => failure || done(corps));
  }

  // Coming and going

  /** Nobody comes back at once, and who has left one guild waits before he joins another. */
  apply(cid: string, done: () => unknown = noop): void {
    if (this.ownId) {
      toast('joinCorpsFailHasCorps');
      return;
    }
    const now = getServerTime();
    const left = kuser.remote.fetch('corps.quitlog', []).find(([id]) => id === cid);
    const until = left ? left[1] : kuser.remote.fetch('corps.quitTime', 0);
    if (until > now) {
      const rest = until - now;
      toast(
        'lbCorpsApplyCding',
        left ? duration2dhms(rest) : duration2wdhm(rest, false, str('lbJoinCorpsNeedTimeDef')),
      );
      return;
    }
    change(route.joinCorps, { cid }, done);
  }

  create(name: string, icon: string, txt: string, done: () => unknown = noop): void {
    change(route.createCorps, { name, icon, txt }, done);
  }

  exit(done: () => unknown = noop): void {
    change(route.quitCorp, {}, done);
  }

  quitCorp(done: () => unknown = noop): void {
    this.exit(done);
  }

  dissolveCorp(done: () => unknown = noop): void {
    change(route.dissolveCorp, {}, done);
  }

  // Offices

  corpsRename(name: string, txt: string, done: () => unknown = noop): void {
    change(route.corpRename, { name, txt }, () => {
      showMessage(code.REVISE_SUCCESS);
      if (this.cda) Object.assign(this.cda, { name, txt });
      done();
    });
  }

  /** Hears any answer. */
  modify(setting: { attr: 'setting'; args: GuildSetting }, done: Answer = noop): void {
    requestOnce(route.modifyCorpsSetting, setting, done);
  }

  /** Hears any answer. */
  cleanApplyList(done: Answer = noop): void {
    requestOnce(route.cleanCorpAllApplList, {}, done);
  }

  /** Hears any answer. */
  allowJoin(uid: string, done: Answer = noop): void {
    requestEachOnce(route.dealCorpApply, { uid, isAllow: true }, (reply) => {
      if (!reply.code) dbUserBasic.request([uid], JUST_NOW, noop); // his card still says that he has no guild
      done(reply);
    });
  }

  kick(uid: string, done: () => unknown = noop): void {
    change(route.kickCorp, { uid }, done);
  }

  changeJobs(uid: string, pos: number, done: () => unknown = noop): void {
    change(route.changeCorpJobs, { uid, pos }, done);
  }

  impeachLeader(done: () => unknown = noop): void {
    change(route.tanheCorpLeader, {}, done);
  }

  /** Hears any answer. Who is new has no vote yet. */
  tanheVote(vote: boolean, done: Answer = noop): void {
    const hours = getConst('CORP_NEW_DELATE_LIMIT_TIME', NEWCOMER_HOURS);
    const { joinTime = 0 } = this.cda?.members[kuser.remote.data.userId] ?? {};
    if (getServerTime() - joinTime < hours * OneHour) toast('lbCannotVoteNotice', hours);
    else requestOnce(route.tanheCorpVote, { vote }, done);
  }

  // The day's work

  build(id: number, done: (reply: Reply<typeof route.buildCorps>) => unknown = noop): void {
    change(route.buildCorps, { id }, done);
  }

  claimBuild(id: number, done: () => unknown = noop): void {
    requestEachOnce(route.claimCorpBuildReward, { id }, onOk(done));
  }

  /** Hears any answer. */
  robPackets(rid: string, done: Answer = noop): void {
    requestEachOnce(route.robPackets, { rid }, done);
  }

  tribute(cost: unknown, done: () => unknown = noop): void {
    change(route.corpChange, { cost }, done);
  }

  /** A bag takes so many guesses. */
  guessResult(num: number, done: (reply: Reply<typeof route.guessCorpResult>) => unknown = noop): void {
    const { guess = [], level = 1 } = this.cda ?? {};
    const bag = guess.at(-1);
    if (bag && bag.log.length >= guessesAt(level)) showMessage(BAG_FULL);
    else change(route.guessCorpResult, { num }, done);
  }

  claimGuessReward(index: number, done: (reply: Reply<typeof route.claimCorpGuessReward>) => unknown = noop): void {
    change(route.claimCorpGuessReward, { index }, done);
  }

  /** Hears any answer. */
  corpsDungeonBattle(id: number, done: Answer<Reply<typeof route.corpsDungeonBattle>> = noop): void {
    requestOnce(route.corpsDungeonBattle, { id }, done);
  }

  /** Hears any answer. */
  claimCorpsDungeonChest(id: number, done: Answer<Reply<typeof route.corpsDungeonChest>> = noop): void {
    requestOnce(route.corpsDungeonChest, { id }, done);
  }
}
