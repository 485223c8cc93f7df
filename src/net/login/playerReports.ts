import { steadyClock } from '#engine/clock';
import { config } from '#framework/config';
import { reportError, setUserContext } from '#framework/debug/crash';
import { getErrorString } from '#framework/debug/errors';
import { def } from '#framework/def';
import { above, kuser } from '#framework/kuser';
import { OneSecond } from '#framework/time/serverTime';
import { channelSdk, type PlayerInfo } from '../channelSdk.ts';
import { realmFacts } from '../ports.ts';

type Sdk = ReturnType<typeof channelSdk>;

/** What the channel SDK is told of the player's way through the game. */
export class PlayerReports {
  /** The player is about to choose the name of his role. */
  recordUserPreCreate(): void {
    report('preCreate', (sdk) => sdk.preCreate(pick('uid', 'userId', 'serverId', 'createTime')));
  }

  /** The realms are there to choose from. */
  recordUserPreEnter(): void {
    report('preEnter', (sdk) => sdk.preEnter({}));
  }

  recordSelectServer(sid: string | number, name: string): void {
    report('onServerSelect', (sdk) => sdk.onServerSelect?.({ ...pick('uid'), serverId: sid, serverName: name }));
  }

  /** The role has its name: it is a new one. */
  recordUserRegister(): void {
    if (!config.useSdk) return;
    report('onRegister', (sdk) => {
      sdk.onRegister(pick('uid', 'userId', 'name', 'serverId', 'serverName', 'createTime', 'balance', 'level'));
      sdk.invoke_inst('markEvent', realmFacts().roles ? 'multi_player' : 'create_player');
    });
    steadyClock.setTimeout(this.recordUserLogin, this, OneSecond);
  }

  recordUserLogin(): void {
    report('onLogin', (sdk) => {
      sdk.onLogin(playerInfo());
      sdk.invoke_inst('markEvent', 'enter_game');
    });
    const { userId, nickName } = kuser.remote.data;
    setUserContext({ id: userId, username: nickName });
  }

  /** "sdkEventVip", "sdkEventLevel" or "sdkEventNameChange" */
  recordUserUpdate(event: string): void {
    report('onUpdate', (sdk) => sdk.onUpdate(event, playerInfo()));
  }
}

/** The game goes on, whatever becomes of a report. */
function report(name: string, send: (sdk: Sdk) => void): void {
  if (!config.useSdk) return;
  try {
    send(channelSdk());
  } catch (failure) {
    reportError(`kex.${name}:${getErrorString(failure)}`);
  }
}

function playerInfo() {
  const { zid, userId, zoneId, nickName, level, mainPowerClient, vip } = kuser.remote.data;
  return {
    uid: zid,
    userId,
    serverId: String(zoneId),
    serverName: realmFacts().name,
    name: nickName,
    createTime: kuser.createTime,
    level,
    rank: mainPowerClient,
    vip,
    balance: above.inventory.countItem(def.ITEM_DIAMOND),
    armyName: above.corps?.cda?.name ?? '',
  };
}

function pick(...fields: (keyof ReturnType<typeof playerInfo>)[]): PlayerInfo {
  const info = playerInfo();
  return Object.fromEntries(fields.map((field) => [field, info[field]]));
}
