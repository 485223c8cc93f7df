/** Writes the sounds as MP3 files, which every browser plays. */
import { createMp3Encoder } from 'wasm-media-encoders';
import type { Sound } from '../sounds/sound.ts';
import type { Entries, Output } from './output.ts';
import { play, SAMPLE_RATE } from './synth.ts';

async function encodeMp3(samples: Float32Array): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: SAMPLE_RATE, channels: 1, vbrQuality: 6 });
  // the encoder owns what it returns and overwrites it
  const body = encoder.encode([samples]).slice();
  return Buffer.concat([body, encoder.finalize()]);
}

/** The sound `click` is the resource `click_mp3`. */
export async function makeSounds(sounds: Record<string, Sound>, output: Output): Promise<Entries> {
  const entries = Object.entries(sounds).map(async ([name, sound]) => {
    const url = await output.once(`sound ${name} ${JSON.stringify(sound)}`, async (write) =>
      write(`sound/${name}.mp3`, await encodeMp3(play(sound))),
    );
    return [`${name}_mp3`, { type: 'sound', url }];
  });
  return Object.fromEntries(await Promise.all(entries));
}
