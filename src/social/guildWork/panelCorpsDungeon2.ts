/** @namespace corps */
import { decode } from '#battle/record/decode';
import { showBossLife } from '#battle/vis/bossLife';
import { numberedParts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { network } from '#net/network';
import { route } from '#net/route';
import { dbUserBasic } from '#player/records/playerRecords';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { getArmyBossArmy } from '#ui/rows/armies';
import { shortName } from '#ui/rows/players';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';
import type { BossState } from '../guild/corps.ts';
import type { BossStanding, Wound } from './records.ts';
import { SceneCorpsDungeonBattle } from './sceneCorpsDungeonBattle.ts';

/**
 * Shows the guild's bosses one at a time, with their life, chest, killer and the three who hurt
 * them most, and starts the fight against them. Choosing a boss goes through onSelect, which draws
 * the boss before the arrows and the ranking, because showBoss sets the bossId that both read.
 * While currentIndex points into the list held by kuser.corps.dungeonInfo, bossId names the boss
 * on screen, and late answers about rankings are measured against it. A change of that list
 * redraws boss and arrows but asks for no new ranking; onPushUpdate brings one along.
 */
const FIGURE = 0.7;
const PLACES = [1, 2, 3];
const [CARD_AGE, ANY_AGE] = [300, -1];

/** The ladder of bosses whom the guild wears down together. */
export class PanelCorpsDungeon2 extends panel('PanelCorpsDungeon2', { zOrder: Z.PANEL, bottom: 0 }) {
  /**
   * Stays at -1 until a boss could be chosen, which onNews takes as the sign to try again.
   */
  currentIndex = -1;
  /**
   * The id of the boss whose figure stands on screen, also its row in table "corpsDungeon".
   */
  bossId = 0;

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    const { corps, remote } = kuser;
    corps.updateMyCorps();
    this.lbLock.text = str('lbCorpsDungeonLock');
    this.bindWithFunc(corps.upDungeonCount, (left) => {
      this.lbCount.text = str('lbCorpsDungeonCount', `${left}/${getConst('CORPS_DUNGEON_COUNT', 0)}`);
    });
    this.bindWithFunc(corps.dungeonInfo, () => this.onNews(), false);
    this.bindWithFunc(remote.source('dungeonChest'), () => this.showArrows());
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbCorpsDungeonRule')));
    tap(this.bnLeft, () => this.onSelect(this.currentIndex - 1));
    tap(this.bnRight, () => this.onSelect(this.currentIndex + 1));
    tap(this.bnFight, this.fight, this);
    tap(this.bnClaim, this.claim, this);
    this.lsReward.itemRenderer = 'inventory.WidgetItemExReward2';
    nameItems(this.lsReward);
    this.selectFirst();
  }

  private get bosses(): readonly BossState[] {
    return kuser.corps.dungeonInfo.value;
  }

  /** Who lives comes first. */
  private selectFirst(): void {
    // If all are dead the search gives -1, and the maximum turns that into the first boss. Lives
    // of 0, 0 and 500 choose index 2.
    this.onSelect(
      Math.max(
        0,
        this.bosses.findIndex(({ hp }) => hp > 0),
      ),
    );
  }

  private onNews(): void {
    // On an empty list the first choice fell through, so it is made up for here. Later news keep
    // the boss the player is looking at, even if he has died.
    if (this.currentIndex < 0) this.selectFirst();
    else {
      this.showBoss();
      this.showArrows();
    }
  }

  onSelect(index: number, force = false): void {
    // An index outside the list finds nothing, so the arrows may pass -1 or the length without a
    // check of their own. With force the same boss is drawn again, which claim needs after a chest
    // has been opened.
    if (!this.bosses[index] || (index === this.currentIndex && !force)) return;
    this.currentIndex = index;
    this.showBoss();
    this.showArrows();
    this.askRanking();
  }

  // What it shows

  /** Their dots lead to the dead whose chests the player has not opened. */
  private showArrows(): void {
    const { bossId } = this;
    const opened = kuser.remote.fetch('dungeonChest', {});
    // An entry in dungeonChest means opened; a missing one leaves the chest to be claimed.
    const claimable = this.bosses.filter(({ id, hp }) => hp === 0 && !opened[id]);
    this.bnLeft.visible = this.currentIndex > 0;
    this.bnRight.visible = this.currentIndex < this.bosses.length - 1;
    // Ids are compared here, not places in the list, so this counts on ids that rise from left to
    // right. With boss 5 on screen, an unopened chest of boss 3 lights the left dot.
    this.imDotLeft.visible = this.bnLeft.visible && claimable.some(({ id }) => id < bossId);
    this.imDotRight.visible = this.bnRight.visible && claimable.some(({ id }) => id > bossId);
  }

  private showBoss(): void {
    const boss = this.bosses[this.currentIndex];
    if (!boss) return;
    const { id, hp, hpMax, isOpen } = boss;
    const { Army, fixReward } = table.get('corpsDungeon', id);
    const unit = getArmyBossArmy(Army);
    // A locked boss does not count as dead even at 0 life, so neither the pass mark nor the claim
    // button shows for him. Fight and claim are never visible together.
    const isDead = isOpen && hp === 0;
    const isOpened = !!kuser.remote.fetch(`dungeonChest.${id}`);
    this.lbLock.visible = !isOpen;
    this.bnFight.visible = isOpen && hp > 0;
    this.imPass.visible = this.bnClaim.visible = isDead;
    // After the chest is opened the button stays in place, greyed and with another text, as long
    // as this boss is shown.
    this.bnClaim.enabled = !isOpened;
    this.bnClaim.text = str(isOpened ? 'lbClaimed' : 'lbClaim');
    this.imDotClaim.visible = isDead && !isOpened;
    this.lbStage.text = str('lbHistoryDungeonStageNum', id);
    showBossLife(this, hp, hpMax);
    this.lsReward.data = fixReward;
    this.showKiller(boss);
    // What stands above follows every change of life or chest. Name, level and figure are built
    // anew only for another boss, so a mere loss of life leaves the idle figure running.
    if (!unit || (id === this.bossId && this.gpBoss.children.length)) return;
    this.bossId = id;
    this.lbName.text = table.get('unit', unit.heroId).name;
    this.lbLevel.text = str('lbLevel', unit.level);
    // Taking children out does not free them, so the old figures are destroyed by hand.
    for (const figure of this.gpBoss.removeChildren()) figure.destroy({ children: true });
    this.gpBoss.addChild(getHeroIdle(unit.heroId, FIGURE));
  }

  private showKiller({ id, topKiller }: BossState): void {
    // Hidden until the card is there, or the killer of the boss shown before would stand beside
    // this one.
    this.gpKiller.visible = false;
    if (!topKiller) return;
    dbUserBasic.request([topKiller], ANY_AGE, () => {
      const killer = dbUserBasic.get(topKiller, false);
      // The player may have moved on while the card was on its way. An answer for boss 3 is
      // dropped if the current index now points to boss 4.
      if (this.destroyed || this.bosses[this.currentIndex]?.id !== id || !killer) return;
      this.gpKiller.visible = true;
      this.lbKiller.text = shortName(killer.nickName);
    });
  }

  private askRanking(): void {
    // The id is kept for the answer, since bossId may have changed by the time it comes.
    const id = this.bossId;
    // Empties the places at once, so that the wounds of the previous boss do not linger.
    this.showRanking([]);
    network.request(route.queryCorpBossDmRecords, { id }, ({ code: failure, dmRank = [], hpMax = 0 }) => {
      if (!failure) this.fetchRanking(id, dmRank, hpMax);
    });
  }

  private fetchRanking(id: number, wounds: readonly Wound[], hpMax: number): void {
    // Names come from the cards, so the ranking is drawn only after they have been asked for, and
    // only if the same boss is still on screen.
    const show = () => !this.destroyed && this.bossId === id && this.showRanking(wounds, hpMax);
    dbUserBasic.request(
      wounds.map(({ uid }) => uid),
      CARD_AGE,
      show,
    );
  }

  private showRanking(wounds: readonly Wound[], hpMax = 1): void {
    // Damage labels are looked up by place, since the skin may lack one for a name.
    const damages = new Map(numberedParts<Label>(this, 'lbDamage', PLACES));
    for (const [place, label] of numberedParts<Label>(this, 'lbName', PLACES)) {
      // Places count from 1, the list from 0. With fewer than three wounds the rest is undefined,
      // which the cast makes visible to the type checker.
      const wound = wounds[place - 1] as Wound | undefined;
      const damage = damages.get(place);
      // Without a card the bare id stands in for the name.
      label.text = wound
        ? shortName(dbUserBasic.get(wound.uid, false)?.nickName ?? wound.uid)
        : str('lbCorpsDungeonNo123empty');
      if (!damage) continue;
      damage.visible = !!wound;
      // A share of the boss's whole life: 2500 of 20000 gives 12.5%.
      if (wound) damage.text = `${((100 * wound.dm) / hpMax).toFixed(1)}%`;
    }
  }

  /** Somebody else has struck. Who is dead gives way to the next one, and leaves a chest. */
  onPushUpdate({ id = 0, hp, hpMax, dmRank }: BossStanding): void {
    // A death concerns the whole list, so the guild is asked for again whichever boss it was.
    // Everything after this is for the boss on screen only.
    if (hp === 0) kuser.corps.updateMyCorps();
    if (id !== this.bossId) return;
    // Goes straight to the life bar; the entry in the boss list is not changed here.
    showBossLife(this, hp, hpMax);
    this.fetchRanking(id, dmRank, hpMax);
  }

  // What the player does

  private claim(): void {
    kuser.corps.claimCorpsDungeonChest(this.bossId, ({ code: failure }) => {
      if (!failure && !this.destroyed) this.onSelect(this.currentIndex, true);
    });
  }

  private fight(): void {
    // The button stays usable without fights left, and a message answers the tap.
    if (kuser.corps.upDungeonCount.value <= 0) {
      showMessage(code.DUNGEON_COUNT);
      return;
    }
    // Id and full life are read before closing, because the answer arrives when the panel is
    // already gone and must not lean on its fields.
    const { bossId } = this;
    const { hpMax } = this.bosses[this.currentIndex];
    this.close();
    kuser.corps.corpsDungeonBattle(bossId, (reply) => {
      const { code: failure, battle, damage = 0, reward = [] } = reply;
      if (failure || !battle) return;
      // The local reward was taken out above and still goes to the battle scene.
      delete reply.reward; // the result shows it
      const { map } = table.get('corpsDungeon', bossId);
      const share = toPercent(damage / hpMax);
      director.changeScene(new SceneCorpsDungeonBattle(map, decode(battle), bossId, damage, share, reward));
    });
  }
}
