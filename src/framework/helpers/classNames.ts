/** @namespace global */
import { type AnyClass, nameOfClass } from '#engine/registry';

/** The full name under which a class is registered, such as `campaign.PanelHoliday2`. */
export function getFunctionName(cls: AnyClass): string {
  return nameOfClass(cls);
}

export function getClassName(instance: object): string {
  return nameOfClass(instance.constructor as AnyClass);
}
