/** @namespace embattle */
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { Answer } from '#net/reply';
import { panel } from '#ui/panel';
import { itoa } from '#ui/texts/numberTexts';
import type { WidgetCountryFlag } from '../factions/countryFlags.ts';
import { EMBATTLE_NUM } from '../formation/constants.ts';
import { changeOtherHeroData2Hero, type OtherPlayer } from '../lists/otherPlayer.ts';
import { convertOtherEmbattle } from '../model/otherHeroData.ts';
import type { OtherEmbattle } from '../records.ts';
import { Editor } from './editor.ts';
import { LineUp, ownTeam, type Team } from './lineUp.ts';

/**
 * Position in the line-up and index in the document are the same here, so describe() may use one
 * number for both.
 */
const TEAMS = [0, 1];

/** Heroes of others are known by their items. */
const teamOf = ({ otherEmbattles }: OtherPlayer, index: number): Team => ({
  index,
  positions: Object.fromEntries(
    Object.entries(otherEmbattles[index] ?? {}).map(([place, { cid }]) => [cid, Number(place)]),
  ),
  slots: {},
});

/** Both teams: the player's own, or another player's to look at. */
export class PanelEmbattle10 extends panel('PanelEmbattle10', { bottom: 0 }, Editor) {
  /**
   * Read once, when the panel is made. It serves twice: as the team that may not be emptied, and
   * as the one whose light is on.
   */
  private readonly selected: number;

  constructor(private readonly other?: OtherPlayer | null) {
    super();
    this.isOwn = !other;
    // A record without a last selection counts as the first team.
    this.selected = other ? (other.embattleLastSelectMain?.[1] ?? 0) : kuser.embattle.dsAtkEmbattleIdx.value;
    this.lineUp = new LineUp(
      TEAMS.map((index) => (other ? teamOf(other, index) : ownTeam(index))),
      this.selected,
    );
  }

  /**
   * For another player the id is already the item, since teamOf() files his heroes by `cid`. A
   * hero without data is shown with one star.
   */
  protected override lookOf(id: string): { cid: number; star: number } | undefined {
    if (!this.other) return super.lookOf(id);
    return { cid: Number(id), star: this.other.getHeroData(Number(id))?.star ?? 1 };
  }

  /**
   * Unlike the panel for one team, a move here can change both powers and both counts, so the
   * labels are written again whenever the heroes are placed.
   */
  protected override placeHeroes(): void {
    super.placeHeroes();
    for (const team of TEAMS) this.describe(team);
  }

  private describe(index: number): void {
    const { positions } = this.lineUp.teams[index];
    // For the player himself this comes from the edited copy, so the labels show the formation
    // before it is sent.
    const team = this.other ? (this.other.otherEmbattles[index] ?? {}) : convertOtherEmbattle(positions);
    const [power, count, flags, light] = [
      [this.lbPower0, this.lbEmbatttle0, this.widgetCountryFlag0, this.imActive0],
      [this.lbPower1, this.lbEmbatttle1, this.widgetCountryFlag1, this.imActive1],
    ][index] as [Label, Label, WidgetCountryFlag, Image];
    power.text = str('lbTotalPower', itoa(this.powerOf(team)));
    count.text = str('lbEmbattleNum', `${Object.keys(positions).length}/${EMBATTLE_NUM}`);
    flags.setEmabttle(team);
    light.visible = index === this.selected;
  }

  private powerOf(team: OtherEmbattle): number {
    const { other } = this;
    // The player's own heroes are looked up by `sid`. A stranger's are built from his record,
    // together with the team they stand in and his level, title, assists, fetters and talents.
    const heroes = Object.values(team).map((data) => {
      if (!other) return kuser.heroManage.heroes[data.sid as string];
      const { level, title, otherAssist, otherFetter, otherTalent } = other;
      return changeOtherHeroData2Hero(data, level, title, team, otherAssist, otherFetter, otherTalent);
    });
    // A hero who is not found adds nothing to the sum.
    return heroes.reduce((sum, hero) => sum + (hero?.getProperty().power ?? 0), 0);
  }

  protected override upload(answer: Answer): void {
    const { teams } = this.lineUp;
    // Turns the list into an object by team, such as { 0: positions, 1: positions }. Both teams go
    // in one call, since a hero who changed sides alters both.
    const byTeam = <T>(part: (team: Team) => T) => Object.fromEntries(teams.map((team) => [team.index, part(team)]));
    kuser.embattle.uploadEmbattles(
      byTeam(({ positions }) => positions),
      byTeam(({ slots }) => slots),
      answer,
    );
  }
}
