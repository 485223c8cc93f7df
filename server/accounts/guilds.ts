/** The guilds that are there as the server starts. Their members are people of the town. */
import { isHere, type Person, townOf } from '#server/town/people';

export interface FirstGuild {
  cid: string;
  zone: number;
  name: string;
  /** dye and sign */
  icon: string;
  level: number;
  auto: boolean;
  applyLv: number;
  declaration: string;
  notice: string;
  /** the first one leads, the next two are his deputies */
  members: string[];
  /** they wait for an answer */
  applicants?: string[];
}

/** Ready accounts: one leads a guild, the other has long been in the one whose leader is silent. */
export const leader = { id: '100002', guild: '1' };
export const loyal = { id: '100004', guild: '13' };

const LEAST_LEVEL = 17;

type Sketch = Omit<FirstGuild, 'cid' | 'zone' | 'members'> & { size: number };

const sketches: Sketch[] = [
  {
    ...{ name: '桃园义社', icon: '1_1', level: 5, auto: true, applyLv: 17, size: 14 },
    ...{ declaration: '来者都是兄弟，先坐下喝一碗', notice: '每日一捐，晚上同猎。新来的先去领红包！' },
  },
  {
    ...{ name: '隆中书院', icon: '2_7', level: 7, auto: false, applyLv: 20, size: 12 },
    ...{ declaration: '慢慢来，有人教。申请必有回音', notice: '福袋先猜中间的数，猜错也是功劳。' },
  },
  {
    ...{ name: '赤壁东风', icon: '4_6', level: 4, auto: false, applyLv: 30, size: 9 },
    ...{ declaration: '万事俱备，只等团长归来', notice: '团长何时回来？酒都凉了。' },
  },
];

const isAway = ({ daysAway }: Person): boolean => !!daysAway;

/** Whoever has come far enough, dealt out so that each guild has people of all levels. */
function guildsOf(zone: number): FirstGuild[] {
  const grown = townOf(zone).filter(({ level }) => level >= LEAST_LEVEL);
  const silent = grown.filter(isAway);
  const people = grown.filter((person) => !isAway(person));
  const share = Math.floor(grown.length / sketches.length);
  const seats = sketches.map(({ size }, i) => ({ left: Math.min(size, share), members: i === 2 ? [...silent] : [] }));
  for (const seat of seats) seat.left -= seat.members.length;
  for (const [i, person] of people.entries()) {
    const free = seats.filter(({ left }) => left > 0);
    const seat = free[i % free.length] as (typeof seats)[number] | undefined;
    if (!seat) break;
    seat.members.push(person);
    seat.left--;
  }
  return sketches.map(({ size: _, ...sketch }, i) => {
    const [first, ...others] = seats[i].members;
    // the silent one has been the leader for long
    const members = first && isAway(first) ? [first, ...byLevel(others)] : byLevel(seats[i].members);
    return { ...sketch, cid: `${zone}${i + 1}`, zone, members: members.map(({ id }) => id) };
  });
}

const byLevel = (people: readonly Person[]): Person[] => people.toSorted((a, b) => b.level - a.level);

/** Who belongs to none of them. */
export function strangersTo(guilds: readonly { members: object }[], zone: number, now?: number): Person[] {
  const taken = new Set(guilds.flatMap(({ members }) => (Array.isArray(members) ? members : Object.keys(members))));
  return townOf(zone).filter(
    (person) =>
      person.level >= LEAST_LEVEL &&
      !isAway(person) &&
      !taken.has(person.id) &&
      (now === undefined || isHere(person, now)),
  );
}

/** Of all realms in which people live. */
export function firstGuilds(zones: readonly number[]): FirstGuild[] {
  const guilds = zones.flatMap(guildsOf);
  guilds.find(({ cid }) => cid === loyal.guild)?.members.splice(3, 0, loyal.id);
  const free = strangersTo(guilds, 1).map(({ id }) => id);
  return [
    ...guilds,
    {
      ...{ cid: leader.guild, zone: 1, name: '江东子弟', icon: '3_5', level: 9, auto: false, applyLv: 20 },
      ...{ declaration: '同舟共济', notice: '' },
      members: [leader.id, ...free.slice(0, 7)],
      applicants: free.slice(7, 9),
    },
  ];
}
