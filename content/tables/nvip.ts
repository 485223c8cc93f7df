/** The ladder of the VIP, which rises with the stages that are passed. */
import { chinese, freePacket, freeRightsOf, PASSED } from './honours.ts';
import { table } from './table.ts';

const BADGE = 'icon-vip_png';

export default table(
  'nvip',
  PASSED.map((rexp, id) => ({
    id,
    rexp,
    micon: BADGE,
    licon: `badge-free-${id}_png`,
    freeReward: id > 0 ? freePacket(id) : undefined,
    desc: freeRightsOf(id, chinese),
  })),
);
