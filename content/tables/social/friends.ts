/** Rules of friendship. */
import { table } from '../table.ts';

export default table('const', {
  FRIEND_MAX: { value: 30 },
  /** hearts that somebody may claim in a day, and what each brings: half of a call in the chapel */
  FRIEND_RECEIVE_HEART_MAX: { value: 10 },
  FRIEND_HEART: { value: 5 },
  /** seconds between two calls for friends, horns for one, and the level that it takes */
  FRIEND_RECRUIT_TIME: { value: 60 },
  FRIEND_RECRUIT_COST: { value: 1 },
  FRIEND_RECRUIT_LEVEL_MIN: { value: 13 },
  /** seconds between two friendly fights */
  FRIEND_CHALLENGE_CD: { value: 30 },
});
