/** What this floor, and those from here up to the city, ask of the managers above them. */
import type { AnySource } from '#framework/values/dataSource';

declare module '#framework/kuser' {
  interface Above {
    /** what has no rule is open */
    unlock: { getOpen(key: string): unknown; getOpenSource(key: string): AnySource };
  }
}
