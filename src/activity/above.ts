/** What activities ask of the managers above them. */
declare module '#framework/kuser' {
  interface Above {
    /** subscription cards */
    card: { hasCard(id: number): boolean };
  }
}

export {};
