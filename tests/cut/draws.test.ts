/*
 * Registers seven ways through games of chance for cutAtEachMessage. Most open their page by an
 * event with the activity's id and then wait until the winnings cover it. begin gives the records
 * a fixed start before each walk, and the last argument names the activities to run.
 */
import { drawIds } from '#content/tables/ids';
import { record } from '#server/document';
import type { Player } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const { marks, dice, diceQuests, wheel, globe, eggs } = drawIds;
const [, bubbles] = marks;
const [walk] = dice;

const tab = (id: number) => ({ event: 'openCampaign', args: [id] });
const PAGE = 'viewStack/shown/0';
/** What was won comes when the light has played: nobody taps before. */
const WON = { covered: 'campaign.PanelActivity' };

/** Before the end of a lap, and with a chest that waits. */
function begin(player: Player): void {
  // The writes go through the document that record returns, so that patch() can gather them; it is
  // therefore called last. Without a connection nothing is pushed.
  const { document, patch } = record(player.document);
  document.activity[walk].record = { pos: 20, lap: 1, freeTimes: 1 };
  document.activity[globe].record = { freeTimes: 1, score: 10 };
  document.activity[bubbles].record = { count: 30 };
  player.connection?.push({ remote: patch() });
}

cutAtEachMessage(
  {
    'a bubble': [tab(bubbles), `${PAGE}/bnGold`, WON],
    'scrolls for what was recharged': [tab(bubbles), `${PAGE}/btnCharge`, 'lsItem/0/btnClaim'],
    'a throw to the end of a lap': [tab(walk), `${PAGE}/btnGo`, WON],
    'a turn of the compass': [tab(wheel), `${PAGE}/btnDraw`, WON],
    'ten turns of the globe': [tab(globe), `${PAGE}/bn10time`, WON],
    'a chest of the globe': [tab(globe), `${PAGE}/lsScoreReward/0`],
    'a golden egg': [{ event: 'smashEgg' }, 'gpTouch0', { covered: 'campaign.PanelSmashEgg' }],
  },
  begin,
  [bubbles, walk, diceQuests[0], wheel, globe, eggs],
);
