/** The sub-state of a view that the tutorial asks for, such as the chosen tab; 0 until it is set. */
const states = new WeakMap<object, number>();

export function setViewState(view: object, state: number): void {
  states.set(view, state);
}

export const viewState = (view: object): number => states.get(view) ?? 0;
