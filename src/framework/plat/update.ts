/** New versions of the client, and starting it again. */
import { config } from '../config.ts';
import { randomPick } from '../helpers/random.ts';
import { kex } from '../kex.ts';
import { error } from '../log.ts';
import { isNative, platform } from '../platform.ts';
import { showUpdateScreen } from '../screens.ts';
import { isMiniGame } from './environment.ts';
import { fetchRemote } from './remoteFiles.ts';

export interface UpdateCheck {
  needUpdate: boolean;
  /** addresses of the packages that the native shell installs */
  resList: string[];
}

const NO_UPDATE: UpdateCheck = { needUpdate: false, resList: [] };

/** Lists of side services in "serverConfig.json", and what one address of each becomes. */
const SIDE_SERVICES = { queryUsers: 'queryUser', queryBattles: 'queryBattle', arenaBattles: 'arenaBattle' } as const;

let servicesFailed = false;

/** Forgets that the side services could not be fetched, for tests. */
export function resetUpdateCheck(): void {
  servicesFailed = false;
}

/** Any other version than ours is an update, an older one too. The SDK's review version makes no difference. */
export async function checkNeedUpdate(_reviewVersion?: string): Promise<UpdateCheck> {
  if (config.debug || isMiniGame()) return NO_UPDATE;
  void chooseSideServices();
  try {
    const { version, zipUrl, zipUrls } = await fetchRemote('config.json');
    if (typeof version !== 'string' || version === config.version) return NO_UPDATE;
    const major = config.version.split('.').slice(0, 3).join('.');
    return { needUpdate: true, resList: [own(zipUrls, major) ?? zipUrl].filter(isOurPackage) };
  } catch {
    return NO_UPDATE;
  }
}

function own(map: unknown, key: string): unknown {
  return typeof map === 'object' && map !== null && Object.hasOwn(map, key) ? map[key as never] : undefined;
}

/** The shell installs whatever it is told, so it is told nothing but packages of our own hosts. */
function isOurPackage(address: unknown): address is string {
  const hosts = [new URL(config.cdnRoot, globalThis.location?.href).hostname, ...(config.packageHosts ?? [])];
  if (typeof address === 'string' && URL.canParse(address)) {
    const { protocol, hostname } = new URL(address);
    if (/^https?:$/.test(protocol) && hosts.includes(hostname)) return true;
  }
  error('Update package refused: ', address);
  return false;
}

async function chooseSideServices(): Promise<void> {
  if (servicesFailed) return;
  try {
    const lists = await fetchRemote('serverConfig.json');
    for (const [list, key] of Object.entries(SIDE_SERVICES)) {
      const addresses = lists[list];
      const drawn = Array.isArray(addresses) ? randomPick(addresses) : undefined;
      if (typeof drawn === 'string') config[key] = drawn;
    }
  } catch {
    servicesFailed = true;
  }
}

export function reloadGame(): void {
  const adapter = config.useSdk ? kex?.inst : undefined;
  if (adapter?.reloadGame) adapter.reloadGame();
  else location.reload();
}

/** A page is up to date once it is loaded again; native shells install packages, which a screen of its own shows. */
export function applyUpdateGame(resList: string[]): void {
  if (platform.isMiniWeb || !isNative()) reloadGame();
  else showUpdateScreen(resList);
}
