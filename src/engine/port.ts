/**
 * How a lower floor calls an upper one: it declares a port with the honest answer while nobody has filled it, and the
 * upper floor fills it when it loads.
 *
 *     export const topViewName = port((): string | undefined => undefined);   // in the lower floor
 *     topViewName.fill(() => director.topViewName);                           // in the upper floor
 */
// biome-ignore lint/suspicious/noExplicitAny: a port may have any parameters
type AnyFunction = (...args: any[]) => any;

export type Port<F extends AnyFunction> = F & {
  /** From now on calls go to `answer`; without an argument, back to the first answer. */
  fill(answer?: F): void;
};

export function port<F extends AnyFunction>(unfilled: F): Port<F> {
  let current = unfilled;
  const call = (...args: Parameters<F>): ReturnType<F> => current(...args);
  const fill = (answer: F = unfilled) => {
    current = answer;
  };
  return Object.assign(call, { fill }) as unknown as Port<F>;
}
