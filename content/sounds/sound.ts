/** How a sound is written down: notes of instruments on a beat. The build plays them and writes MP3 files. */

/** `guzheng` plucks, `bell` rings softly, `flute` breathes, `drum` is low, `wood` clicks, `wind` rushes. */
export type Instrument = 'guzheng' | 'bell' | 'flute' | 'drum' | 'wood' | 'wind';

export interface Part {
  instrument: Instrument;
  /**
   * Notes one after the other in numbers: 1 to 7 are the steps of a major scale, of which 4 and 7 are rare here. "'" after
   * a number is an octave higher, "," lower; "-" holds the note, "." rests, "(135)" sounds together, "|" is for the eye.
   */
  notes: string;
  /** beats of one note; 1 when missing */
  step?: number;
  volume?: number;
  /** beats before it starts */
  from?: number;
  /** how often the notes are played; 1 when missing */
  times?: number;
}

export interface Sound {
  /** beats a minute */
  tempo: number;
  /** pitch of the number 1 in Hz: C is 262, D 294, G 392 */
  key?: number;
  /** beats in all, for music: what still sounds at the end runs on into the beginning. Without it a sound may fade out. */
  beats?: number;
  parts: Part[];
}
