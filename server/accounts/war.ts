/** What the ready accounts have been through in the camp war when the server starts. By user id. */
export const warPasts: Readonly<
  Record<string, { behind: number; health: readonly number[]; merit: number } | undefined>
> = {
  // two steps behind the front, with wounded heroes
  '100001': { behind: 2, health: [62, 48, 100, 35, 71], merit: 26 },
};
