/**
 * The places of a grade.
 *
 * @namespace tournament
 */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { dbUserBasic } from '#player/records/playerRecords';
import { findAncestor } from '#ui/placing';
import { getPower, getServerAndNickname, shortName } from '#ui/rows/players';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import type { PanelTournament } from './panelTournament.ts';
import type { TournamentAct } from './tournamentAct.ts';
import { gradeNameImage } from './widgetTournamentBox.ts';

/**
 * Lists with fewer places are filled with empty rows up to this number.
 */
const PLACES = 10;
const FRESH_SEC = 300;
const [GOLD, WHITE] = [0xfaff03, 0xffffff];

interface Place {
  uid: string;
  pos: number;
  /** the score */
  val: number;
}

/**
 * What a row may be given: a place from the server, the player's own row, or null for a place that
 * nobody holds. The act travels with the data because the row has no other way to it.
 */
type Entry = (Place & { act: TournamentAct }) | { isme: true; act: TournamentAct } | null;

const powerText = (power: number): string => str('embattlePower', num2str(power));

export class IrTournamentRankPlayer extends row<Entry>()('IrTournamentRankPlayer') {
  private readonly agent = new ViewAgent(this);

  /**
   * Rows are used again, so the bindings of the player's own row must go first; otherwise his
   * score would go on writing into a row that shows somebody else.
   */
  override dataChanged(): void {
    const { data, agent } = this;
    agent.clearBind();
    if (!data) {
      this.currentState = 'empty';
      this.lbNo.text = `${this.itemIndex + 1}`;
      // The row may have shown the first place before, which leaves the number golden.
      this.lbNo.textColor = WHITE;
    } else if ('isme' in data) this.showOwn(data.act);
    else this.showPlace(data, data.act);
  }

  private showOwn(act: TournamentAct): void {
    const { agent, lbNo, lbScore, lbPower } = this;
    const { remote } = kuser;
    this.currentState = 'me';
    this.lbName.text = shortName(remote.data.nickName);
    agent.present(() => {
      // The rank may still be unknown, and the label is then blank. It fills in when the group's
      // query stores the place in dsRank.
      agent.bindWithFunc(act.dsRank, (place) => {
        lbNo.text = `${place ?? ''}`;
      });
      agent.bind(act.dsScore, lbScore, 'text', String);
      agent.bind(remote.source('mainPowerClient', 0), lbPower, 'text', powerText);
    });
  }

  private showPlace(place: Place, { isCrossServer }: TournamentAct): void {
    const isFirst = place.pos === 1;
    this.currentState = 'normal';
    this.lbNo.text = `${place.pos}`;
    this.lbNo.textColor = isFirst ? GOLD : WHITE;
    this.imNo.source = isFirst ? 'JBX-DWPaiM03_png' : 'JBX-DWPaiM01_png';
    this.lbScore.text = `${place.val}`;
    // Blanked at once, so that the name and power of the row's previous player do not stay while
    // the new ones are on their way.
    this.lbName.text = this.lbPower.text = '';
    dbUserBasic.request([place.uid], FRESH_SEC, () => {
      // Comparing by identity is enough, since each answer makes new Place objects.
      if (this.destroyed || this.data !== place) return; // the row shows somebody else by now
      const user = dbUserBasic.get(place.uid);
      this.lbName.text = isCrossServer ? getServerAndNickname(user) : shortName(user.nickName);
      this.lbPower.text = powerText(getPower(user));
    });
  }
}

export class IrTournamentRankGroup extends row<number>()('IrTournamentRankGroup') {
  constructor() {
    super();
    this.ls.itemRenderer = IrTournamentRankPlayer;
  }

  /**
   * The act is taken from the PanelTournament above, so the group must already hang in it when its
   * data is set. Each change of grade sends a query, and answers may come in any order.
   */
  override dataChanged(): void {
    const { act } = findAncestor(this, View) as PanelTournament;
    const { data: grade } = this;
    const isMine = grade === act.grade;
    this.currentState = isMine ? 'myRank' : 'rank';
    this.imGroup.source = `JBX-PMBiaoQ${grade}_png`;
    this.imName.source = gradeNameImage(grade);
    this.wgtMe.data = isMine ? { isme: true, act } : null;
    act.requestOnce({ act: 'query', id: grade, type: 'lb' }, ({ code, mine, top }) => {
      if (code || this.destroyed) return;
      const [own] = (mine ?? []) as Pick<Place, 'pos'>[];
      // Stored before the check of the grade, because the player's own place is worth keeping even
      // if he has moved on. If mine is empty, the old value stays.
      if (own) act.dsRank.value = own.pos;
      if (grade !== this.data) return; // the player has gone on to another grade
      const places: Entry[] = ((top ?? []) as Place[]).map((place) => ({ ...place, act }));
      // One place from the server becomes ten rows, nine of them null; each null row shows its
      // number from its index.
      while (places.length < PLACES) places.push(null);
      this.ls.data = places;
    });
  }
}
