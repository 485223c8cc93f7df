/** Writes the sounds as MP3 files, which every browser plays. */
import { createMp3Encoder } from 'wasm-media-encoders';
import type { Sound } from '../../sounds/sound.ts';
import type { Write } from '../files.ts';
import { play, SAMPLE_RATE } from './synth.ts';

let encoding: ReturnType<typeof createMp3Encoder> | undefined;

async function encodeMp3(samples: Float32Array): Promise<Uint8Array> {
  encoding ??= createMp3Encoder();
  const encoder = await encoding;
  encoder.configure({ sampleRate: SAMPLE_RATE, channels: 1, vbrQuality: 6 });
  // the encoder owns what it returns and overwrites it
  const body = encoder.encode([samples]).slice();
  return Buffer.concat([body, encoder.finalize()]);
}

export const drawSound = ({ name, sound }: { name: string; sound: Sound }, write: Write): Promise<string> =>
  encodeMp3(play(sound)).then((file) => write(`sound/${name}.mp3`, file));
