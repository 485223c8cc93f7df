/** Where the engine says what went wrong. The framework's log takes it over at start; until then it is the console. */
export interface Reporter {
  info(message: string, ...details: unknown[]): void;
  warn(message: string, ...details: unknown[]): void;
  error(message: string, ...details: unknown[]): void;
}

export let report: Reporter = console;

export function setReporter(reporter: Reporter): void {
  report = reporter;
}
