/** @namespace login */
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { i18n } from '#framework/i18n';
import { pub } from '#framework/pub';
import { loadRest } from '#framework/screens';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { ResLoader } from '#ui/common/resLoader';
import { alertRaw } from '#ui/messages/alert';
import { makeExtraTable } from './extraTable.ts';
import { LoadingView } from './loadingView.ts';

const TABLES = 'table';
const GROUPS = ['load', TABLES, 'mainTower'];
/** comes while he looks at the city */
const AFTERWARDS = 'afterwards';
/** how much of the way the tables are, beside the resources */
const TABLE_SHARE = 0.3;

/** One after the other, so that the first is there soon. What fails comes when it is shown. */
async function loadAfterwards(): Promise<void> {
  for (const name of resources.groupItems(AFTERWARDS)) await resources.getAsync(name).catch(noop);
}

/**
 * Loads what the game needs after the login. It may begin long before anybody sees the screen; who waits for it hears by
 * `byDestroy`, since it closes itself in the end.
 */
export class SceneLoading extends LoadingView {
  private loader: ResLoader | undefined;
  private resourcePercent = 0;
  private tablePercent = 0;
  private resourcesDone = false;
  private tablesDone = false;
  private tablesFailed = false;
  private allLoaded = false;
  private awaitsRest = false;
  private restFailed = false;

  private itemFlag = true;
  private nextItem = '';
  private itemSeconds = 0;

  /** Does nothing while it is loading, or when all is there. */
  startLoad(): void {
    if (this.allLoaded || this.loader || this.awaitsRest) return;
    const rest = loadRest();
    if (rest) void this.awaitRest(rest);
    else this.loadGroups();
  }

  /** The groups are known only then, and whoever is let in needs all of it. */
  private async awaitRest(rest: Promise<void>): Promise<void> {
    this.awaitsRest = true;
    const isThere = await rest.then(
      () => true,
      () => false,
    );
    this.awaitsRest = false;
    if (this.destroyed) return;
    this.restFailed = !isThere;
    if (isThere) this.loadGroups();
    else this.fail();
  }

  private loadGroups(): void {
    const groups = GROUPS.filter((group) => !resources.isGroupLoaded(group));
    if (!groups.length) {
      this.allLoaded = true;
      return;
    }
    this.resourcesDone = false;
    this.tablesDone = !groups.includes(TABLES);
    this.tablesFailed = false;
    this.loader = Object.assign(new ResLoader(groups), {
      onProgress: this.onProgress.bind(this),
      onItemLoad: this.onLoadItem.bind(this),
      onGroupLoadError: this.onGroupLoadError.bind(this),
      onGroupLoadComplete: this.onGroupLoadComplete.bind(this),
      onLoadComplete: this.onLoadComplete.bind(this),
    });
    director.rootContainer.addEntity(this.loader);
  }

  isLoad(): boolean {
    return this.allLoaded;
  }

  override onCreate(): void {
    super.onCreate();
    this.redraw();
    if (this.allLoaded) this.close();
    else if ((this.restFailed || this.tablesFailed) && !this.loader && !this.awaitsRest) this.offerRetry();
  }

  override onDestroy(): void {
    this.dropLoader();
  }

  private dropLoader(): void {
    if (this.loader) director.rootContainer.removeEntity(this.loader);
    this.loader = undefined;
  }

  // Resources

  onProgress(_loaded: number, _total: number, percent: number): void {
    this.resourcePercent = percent;
    this.redraw();
  }

  onLoadItem(name: string): void {
    this.nextItem = name.slice(0, name.lastIndexOf('_'));
  }

  private onGroupLoadError(group: string): void {
    if (group === TABLES) this.tablesFailed = true;
  }

  onGroupLoadComplete(group: string): void {
    if (group === TABLES && !this.tablesFailed) {
      table.initAsync(
        () => this.onTableLoad(),
        (done, total) => this.onTableProgress(done, total),
      );
    }
  }

  onLoadComplete(): void {
    this.resourcesDone = true;
    if (this.tablesFailed) this.fail();
    else this.checkComplete();
  }

  // Tables

  onTableProgress(done: number, total: number): void {
    this.tablePercent = (100 * TABLE_SHARE * done) / total;
    this.redraw();
  }

  onTableLoad(): void {
    this.tablesDone = true;
    makeExtraTable();
    this.checkComplete();
  }

  private checkComplete(): void {
    if (!this.tablesDone || !this.resourcesDone) return;
    this.allLoaded = true;
    void loadAfterwards();
    if (this.isShown) {
      this.close();
    } else {
      this.dropLoader();
      sound.playEarly(); // he still looks at the first screen
    }
  }

  private get isShown(): boolean {
    return director.scene.baseView === this;
  }

  /** There is no game without its tables. Whoever is not seen yet tries again when somebody waits for it. */
  private fail(): void {
    this.dropLoader();
    if (this.isShown) this.offerRetry();
  }

  private offerRetry(): void {
    const { NET_TIMEOUT_TITLE: TITLE, NET_TIMEOUT_DESC: TEXT, LABEL_OK: LBYES } = i18n;
    alertRaw(() => this.startLoad(), null, { id: 23, TITLE, TEXT, LBYES });
  }

  // Picture

  private redraw(): void {
    if (this.onStage) this.drawTotal(Math.round(this.resourcePercent * (1 - TABLE_SHARE) + this.tablePercent));
  }

  /** Nobody knows how long an item takes: its bar slows down on the way, and jumps to the end when it is there. */
  override onUpdate(): void {
    if (this.itemFlag) {
      this.itemFlag = false;
      this.itemSeconds = 0;
      const isChinese = pub.language === pub.Language.zh_cn;
      this.lbProgress2.text = isChinese ? i18n.LOAD_ITEM : `${i18n.LOAD_ITEM}[${this.nextItem}]`;
      this.nextItem = '';
    }
    if (this.nextItem) this.itemFlag = true;
    else this.itemSeconds += director.tickSec;
    this.drawItem(this.itemFlag ? 100 : 100 * (1 - 1 / (5 * this.itemSeconds + 1)));
  }
}
