/** The sign that leads to the lantern bridge. */
import { festival } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default { feast_bridge_sign_png: festival('bridge', '灯桥会\n三盏灯，十六胜', true) } satisfies Names;
