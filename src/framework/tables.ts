/**
 * The rows of the config tables, by table name. Each feature declares the tables that it reads, next to the code that
 * reads them; `table.get` answers with these types, and the sample world's rows are checked against them:
 *
 *     declare module '#framework/tables' {
 *       interface Tables { xp: XpRow }
 *     }
 */

// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Tables {}
