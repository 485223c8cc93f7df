/**
 * The page parameters.
 *
 * @namespace global
 */

/** Parameter name to text; what the page does not name is absent. */
export type Query = Record<string, string | undefined>;

/** Empty until start-up has read the page's address. */
export let query: Query = Object.create(null);

export function setQuery(parameters: Query): void {
  query = Object.assign(Object.create(null), parameters);
}
