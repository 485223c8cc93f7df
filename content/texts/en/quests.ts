/** What quests ask for. */
import { questNames } from '../../tables/questTarget.ts';

export default { ...Object.fromEntries(questNames), '(未完成)': '(to do)', '(已完成)': '(done)' };
