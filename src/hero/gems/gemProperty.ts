/**
 * What gems or runes lift.
 *
 * @namespace gem
 */
import { row, widget } from '#engine/skins/skinned';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';

const RATES = ['crtRat', 'atcRat', 'hitRat', 'evdRat', 'addDmg', 'subDmg'];

export class GemProperty extends widget('GemProperty') {
  /** `format` says how the basic ones are shown; without it they stand there as they are. */
  setProperty(
    values: Readonly<Record<string, number>>,
    showRates = true,
    format: (value: number) => string = String,
  ): void {
    this.lbphyAtk.text = format(values.phyAtk ?? 0);
    this.lbhpMax.text = format(values.hpMax ?? 0);
    this.lbphyDef.text = format(values.phyDef ?? 0);
    this.lsRate.data = showRates ? RATES.map((key) => [getPropName(key), getPropStr(key, values[key] ?? 0)]) : [];
  }
}

export class GemRateProperty extends row<readonly [name: string, value: string]>()('GemRateProperty') {
  override dataChanged(): void {
    const [name, value] = this.data;
    this.lbName.text = `${name}:`;
    this.lbValue.text = value;
  }
}
