/** The chapel's captives, who can be won over. */
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';

export default {
  /** Nobody has been captured yet. */
  [route.queryPoachHero]: answer({}, () => ({ poachHeroInfo: {} })),
} satisfies Routes;
