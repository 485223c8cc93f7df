import type { Answer, Reply } from '../reply.ts';

/** One road to the server. Its steps take place only while it lasts, and whoever waits for its end hears once. */
export class Effort {
  private isOver = false;

  constructor(private readonly answer: Answer) {}

  /** The callback of a step. */
  step<A extends unknown[]>(next: (...args: A) => unknown): (...args: A) => void {
    return (...args) => {
      if (!this.isOver) next(...args);
    };
  }

  /** The callback of a step that has to succeed. */
  must(next: (reply: Reply) => unknown): Answer {
    return this.step((reply) => (reply.code ? this.end(reply) : next(reply)));
  }

  end(reply: Reply): void {
    if (this.isOver) return;
    this.isOver = true;
    this.answer(reply);
  }
}
