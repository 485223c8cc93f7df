import { resources } from '#engine/resources/resources';

/** Keeps the sheet of an animation loaded while something on the stage shows it. */
export class HeldSheet {
  private held: string | undefined;

  /** Holds this one from now on; undefined holds none. */
  hold(name: string | undefined): void {
    if (this.held) resources.letGo(this.held);
    this.held = name;
    if (name) resources.hold(name);
  }
}
