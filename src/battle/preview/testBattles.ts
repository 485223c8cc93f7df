/**
 * For developers, from the console: fights that the server works out, and a box on the page around the game.
 *
 * @namespace test
 */
import { vec2 } from '#framework/geometry/vec2';
import { toPercent } from '#framework/helpers/numbers';
import { network } from '#net/network';
import { route } from '#net/route';
import { alert } from '#ui/messages/alert';
import { toast } from '#ui/messages/toast';
import { battlePosFromOrigin } from '../army/positions.ts';
import { decode } from '../record/decode.ts';
import { SceneBattle } from '../view/sceneBattle.ts';
import { show } from './test2Battle.ts';

/**
 * Gives developers two ways to have the server work out a fight, and a dialog made of plain page
 * elements. `bt` and `vs` send a request and pass the fight in the reply to `toTestBattle2`, which
 * decodes it and has `show` play it at a fixed place. `createADialog` stands apart from them and
 * touches only the document.
 */
const MAP = 1;
const MUSIC = 100020;
const MESSAGE = 1;

/** `record`: as it came from the server, or decoded already. */
export function toTestBattle2(record: unknown): void {
  const place = battlePosFromOrigin(new vec2(400, 330), new vec2(1, 1));
  show(new SceneBattle(MAP, MUSIC), decode(record as never), place);
}

export function bt(attack: number[], defend: number[]): void {
  // A `code` other than 0 ends it here, and nothing is shown.
  network.request(route.toBattle, { attack, defend }, ({ code, data }) => code || toTestBattle2(data));
}

/** One fight is seen, of many the share that is won. */
export function vs(attId: number, defId: number, times: number): void {
  toast('raw', '战斗请求已经发出, 请等待结果');
  // `battle` defaults to `data` when the reply leaves it out. Whichever is found is shown as a
  // fight, and with neither the rate in `win` is told instead.
  network.request(route.testBattle, { attId, defId, times }, ({ code, data, battle = data, win }) => {
    if (code) return;
    if (battle) toTestBattle2(battle);
    else alert(null, null, MESSAGE, `胜率=${toPercent(Number(win))}`);
  });
}

const ID = 'extra';

function place(tag: string, style: Partial<CSSStyleDeclaration>, text = ''): HTMLElement {
  const element = document.createElement(tag);
  Object.assign(element.style, { position: 'absolute' }, style);
  // Set as text and not as markup, so tags in a title or label appear as typed.
  element.textContent = text;
  return element;
}

const MIDDLE = { left: '50%', transform: 'translateX(-50%)' };

/** A box with a link, drawn by the page. */
export function createADialog(
  link: string,
  title: string,
  text: string,
  label: string,
  onButton?: () => unknown,
  onClose?: () => unknown,
): void {
  // One box at a time: an older one is taken away without its `onClose` being called.
  document.getElementById(ID)?.remove();
  const box = place('div', {
    ...{ left: '50%', top: '50%', transform: 'translate(-50%, -50%)', width: '250px', height: '200px' },
    ...{ background: 'white', borderRadius: '5px', zIndex: '1' },
  });
  box.id = ID;
  // Builds the click handler for both buttons. The box goes before the callback runs, so it is
  // closed even if that throws, and a missing callback just closes it.
  const leave = (call?: () => unknown) => () => {
    box.remove();
    call?.();
  };
  const button = place(
    'button',
    {
      ...{ ...MIDDLE, top: '0', width: '100px', height: '30px', border: '0', background: 'green', color: 'white' },
    },
    label,
  );
  button.onclick = leave(onButton);
  const way = place('a', { ...MIDDLE, top: '120px', width: '100px', height: '30px' }) as HTMLAnchorElement;
  // an address of another kind would run as a script
  if (/^https?:/i.test(link)) Object.assign(way, { href: link, target: '_blank', rel: 'noopener noreferrer' });
  way.append(button);
  const cross = place(
    'button',
    {
      ...{ left: '0', top: '0', width: '20px', height: '20px', padding: '0', fontSize: '18px', lineHeight: '18px' },
      ...{ border: '0', borderRadius: '50%' },
    },
    'x',
  );
  cross.onclick = leave(onClose);
  box.append(
    place('h1', { ...MIDDLE, top: '0', margin: '0', fontSize: '25px', whiteSpace: 'nowrap' }, title),
    place('div', { ...MIDDLE, top: '80px', fontSize: '30px', whiteSpace: 'nowrap' }, text),
    way,
    cross,
  );
  // Added last, so the box appears with all its parts and handlers in place.
  document.body.append(box);
}
