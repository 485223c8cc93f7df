const OWN = ['127.0.0.1', 'localhost', '[::1]'];

/**
 * Accounts are open here, so no page of the web may speak for their players: only those of this machine, from whatever
 * port, and what is no page and names no origin.
 */
export const isOwnPage = (origin: string | undefined): boolean =>
  !origin || (URL.canParse(origin) && OWN.includes(new URL(origin).hostname));
