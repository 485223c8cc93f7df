/** A native shell for tests: it keeps what it is told, and says what it is made to say. */
import type { NativeShell } from './shell.ts';

type Message = Record<string, unknown>;

export class FakeShell implements NativeShell {
  readonly sent: [name: string, message: Message][] = [];

  /** Puts it on the page. */
  constructor() {
    Object.assign(globalThis, { nativeShell: this });
  }

  call(name: string, text: string): void {
    this.sent.push([name, JSON.parse(text)]);
  }

  /** What it was told under a name. */
  heard(name: string): Message[] {
    return this.sent.flatMap(([sentName, message]) => (sentName === name ? [message] : []));
  }

  tell(name: string, message: Message): void {
    (globalThis as { onNativeMessage?: (name: string, text: string) => void }).onNativeMessage?.(
      name,
      JSON.stringify(message),
    );
  }

  /** Answers the message that it was told under a name, the latest one by default. */
  reply(name: string, answer: Message, at = -1): void {
    this.tell(name, { ...answer, __id: this.heard(name).at(at)?.__id });
  }

  remove(): void {
    Object.assign(globalThis, { nativeShell: undefined, onNativeMessage: undefined });
  }
}
