/** Heroes who do not fight, and make the others stronger. */
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import { getOrginCid } from '#hero/origin';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { oneOf, text, whole } from '#server/checks';
import { assistsOf, personOf, teamsOf } from '#server/people';

const MAIN = 'main_1';

export default {
  /** Whoever stood there leaves. */
  [route.assistHero]: answer({ sid: text, pos: whole, embattleType: oneOf(MAIN) }, ({ payload, document }) => {
    const { sid, pos } = payload;
    const person = personOf(document, sid);
    // The place is the index into the list of levels. A place beyond its end, such as 16, gives
    // `undefined` and is refused.
    const opens = getConst<readonly number[]>('Assist_Lock_Level', [])[pos];
    if (!person || opens === undefined || document.level < opens) return { code: code.FAIL };
    const { [MAIN]: places = {} } = document.assist;
    // Leaves out whoever holds the wanted place. The newcomer is added below, so a place has one
    // hero at most.
    const stay = Object.entries(places).filter(([, place]) => place !== pos);
    const leaves = Object.keys(places).find((other) => places[other] === pos);
    // Compared by origin, so a hero who fights or assists in one form is engaged in all his forms.
    const engaged = [...teamsOf(document).flat(), ...assistsOf(document)].map(({ cid }) => getOrginCid(cid));
    // The exception for a hero who takes his own place in another form: he is engaged, but only by
    // the entry that is about to go.
    const isReplaced = leaves !== undefined && personOf(document, leaves) === person;
    if (engaged.includes(person) && !isReplaced) return { code: code.EMBATTLE_DUMPLICATE_HERO };
    document.assist[MAIN] = { ...Object.fromEntries(stay), [sid]: pos };
    return {};
  }),

  [route.noAssistHero]: answer({ sid: text, embattleType: oneOf(MAIN) }, ({ payload: { sid }, document }) => {
    const { [MAIN]: places = {} } = document.assist;
    // Asks for the key and not for its value, because place 0 is a valid one and would count as
    // false.
    if (!Object.hasOwn(places, sid)) return { code: code.FAIL };
    document.assist[MAIN] = Object.fromEntries(Object.entries(places).filter(([other]) => other !== sid));
    return {};
  }),
} satisfies Routes;
