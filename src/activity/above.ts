/** What activities ask of the managers above them. */
declare module '#framework/kuser' {
  interface Above {
    /** subscription cards */
    card: { hasCard(id: number): boolean };
    /** texts that cross the screen */
    broadCast?: { onBroadCast(texts: readonly string[]): void };
  }
}

export {};
