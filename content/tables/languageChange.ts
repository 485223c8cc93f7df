/** Languages that the player can choose, for each pay channel. */
import { grouped } from './table.ts';

export default grouped('languageChange', {
  default: { zh_cn: { tx: '中文', to: 'zh_cn' }, en: { tx: 'English', to: 'en' } },
});
