// On the terrace: an oboe waltzes with a harp, and something small plucks along between the flowers.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

const path = 'C | F | C | G7 | Am | Dm | G7 | C';
/**
 * Six slots to a bar and eight bars, matching path. Oboe and kalimba both play from this string.
 */
const stroll = `
  E5 - - - G5 - | A5 - - - G5 F5 | E5 - - - C5 - | D5 - - - - - |
  C5 - - - E5 - | F5 - - - E5 D5 | B4 - D5 - F5 - | E5 - C5 - . .`;

/**
 * C/E lets the bass walk down F, E, D. Two bars of G7 at the end lead to the C that opens path.
 */
const pond = 'F | C/E | Dm | G7 | Am | D7 | G7 | G7';
const ripples = `
  A4 - C5 - F5 - | G5 - - E5 C5 - | A4 - D5 - F5 - | B4 - - - D5 - |
  C5 - E5 - A5 - | F#5 - - - D5 - | G5 - F5 - D5 - | B4 - - - - -`;

/**
 * Built once, before any chord is known: the numbers stand for places in a chord, not for pitches.
 * That is why one part can serve the harp in all six sections.
 */
const picking = broken('1 3 2 4 3 2', { middle: 62, strength: 62 });
/**
 * Three tokens, one to a beat, beside the six-slot melodies. This beat is the bass part, not a
 * drum pattern.
 */
const beat = bass('1 - -', { strength: 66 });

/**
 * Drums join in the third, fifth and sixth sections only, with their strength given as a second
 * argument beside the pattern. The sections make 4 + 5 × 8 = 44 bars.
 */
export const tune = {
  tempo: 126,
  beats: 3,
  seats: {
    oboe: { instrument: 'oboe', volume: 66, pan: 52, room: 70 },
    flute: { instrument: 'flute', volume: 72, pan: 78, room: 70 },
    harp: { instrument: 'harp', volume: 100, pan: 50, room: 60 },
    kalimba: { instrument: 'kalimba', volume: 100, pan: 90 },
    strings: { instrument: 'strings', volume: 60, pan: 66, room: 80 },
    bass: { instrument: 'bass', volume: 66 },
    drums: { instrument: 'brushDrums', volume: 56, room: 40 },
  },
  sections: [
    { chords: 'C | F | C | G7', harp: picking, bass: beat },
    { chords: path, oboe: line(stroll, { strength: 74 }), harp: picking, bass: beat },
    {
      chords: path,
      oboe: line(stroll, { strength: 74 }),
      kalimba: broken('. . 3 . 4 .', { middle: 69, strength: 62 }),
      harp: picking,
      bass: beat,
      drums: drums({ shaker: '. . x . x .' }, { strength: 58 }),
    },
    {
      chords: pond,
      flute: line(ripples, { strength: 76 }),
      harp: picking,
      strings: chords('x - -', { middle: 62, strength: 52, legato: 1 }),
      bass: beat,
    },
    {
      chords: path,
      kalimba: line(stroll, { strength: 84, third: 3 }),
      harp: picking,
      strings: chords('x - -', { middle: 60, strength: 48, legato: 1 }),
      bass: beat,
      drums: drums({ shaker: '. . x . x .', triangle: 'x . . . . .' }, { strength: 58 }),
    },
    { chords: pond, oboe: line(ripples, { strength: 72 }), harp: picking, bass: beat, drums: drums({ shaker: '. . x . x .' }, { strength: 56 }) },
  ],
};
