/**
 * Sounds of the page's own audio. Browsers keep it silent until the player first touches the page or presses a key;
 * what plays until then waits at its beginning.
 */
import { released, taken } from './live.ts';

let audio: AudioContext | undefined;
/** Everything goes through it: what sounds at once adds up, and would crackle where it is too loud for the device. */
let limiter: DynamicsCompressorNode | undefined;
let waking: AbortController | undefined;

function openAudio(): AudioContext {
  if (audio) return audio;
  if (typeof AudioContext === 'undefined') throw new Error('This page has no audio');
  audio = new AudioContext();
  limiter = new DynamicsCompressorNode(audio, { threshold: -6, knee: 0, ratio: 20, attack: 0.001, release: 0.12 });
  limiter.connect(audio.destination);
  waking = new AbortController();
  // kept for good, because a phone call or a headset may silence the page again
  for (const gesture of ['pointerdown', 'pointerup', 'keydown']) {
    addEventListener(gesture, wake, { capture: true, signal: waking.signal });
  }
  return audio;
}

function wake(): void {
  if (audio?.state !== 'running') void audio?.resume();
}

/** Gives the page's audio back, for tests. */
export async function closeAudio(): Promise<void> {
  waking?.abort();
  const closing = audio?.close();
  audio = limiter = waking = undefined;
  await closing;
}

export class Sound {
  /** what it is used for; the player switches music and effects off separately */
  type: 'music' | 'effect' = 'effect';

  private constructor(private readonly samples: AudioBuffer) {}

  /** Reads a sound file. Fails when the page has no audio or cannot read the file. */
  static async decode(bytes: ArrayBuffer): Promise<Sound> {
    return new Sound(await openAudio().decodeAudioData(bytes));
  }

  /** in seconds */
  get length(): number {
    return this.samples.duration;
  }

  /** Starts at `position` seconds. `loops` is how often it plays in all; 0 or less is for ever. */
  play(position = 0, loops = 0): SoundChannel {
    return new SoundChannel(openAudio(), this.samples, position, loops);
  }
}

/** One playback of a sound. */
export class SoundChannel {
  /** called once, when the sound has ended by itself */
  onComplete?: () => void;

  private readonly source: AudioBufferSourceNode;
  private readonly gain: GainNode;
  private readonly start: number;
  private readonly began: number;

  constructor(
    private readonly context: AudioContext,
    private readonly samples: AudioBuffer,
    position: number,
    loops: number,
  ) {
    const { duration } = samples;
    this.start = position % duration;
    this.gain = new GainNode(context);
    this.gain.connect(limiter ?? context.destination);
    this.source = new AudioBufferSourceNode(context, { buffer: samples, loop: loops !== 1 });
    this.source.connect(this.gain);
    this.source.onended = () => this.end(true);
    this.began = context.currentTime;
    if (loops > 0) this.source.start(0, this.start, duration * loops - this.start);
    else this.source.start(0, this.start);
    taken('sound', this);
  }

  /** from 0 to 1 */
  get volume(): number {
    return this.gain.gain.value;
  }
  set volume(volume: number) {
    this.gain.gain.value = volume;
  }

  /** Seconds into the sound; stays at the start while the browser keeps the page silent. */
  get position(): number {
    return (this.start + this.context.currentTime - this.began) % this.samples.duration;
  }

  stop(): void {
    this.source.stop();
    this.end(false);
  }

  private end(byItself: boolean): void {
    this.source.onended = null;
    this.gain.disconnect();
    released(this);
    if (byItself) this.onComplete?.();
  }
}
