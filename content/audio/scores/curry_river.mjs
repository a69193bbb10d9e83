// A boat on the evening river: a sitar and a flute over a drone, with hand drums that never hurry.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

const landing = 'D | C | D | D | G | C | Em7 | D';
/**
 * Eight slots to a bar, eight bars, as in landing. A4 C5 at the end of bar 4 is a pickup into the
 * B4 of bar 5.
 */
const lanterns = `
  D5 - A4 - D5 E5 F#5 - | G5 - E5 - C5 - - . | F#5 - E5 D5 A4 - B4 C5 | D5 - - - . . A4 C5 |
  B4 - D5 - G5 - F#5 - | E5 - G5 - E5 C5 - . | B4 D5 E5 - G5 - F#5 E5 | D5 - - - - - . .`;
/**
 * Broken chords written out by hand for landing, such as G4 B4 E5 over Em7 in bar 7. They don't
 * follow if landing changes. Each bar rests for two slots, leaving the first beat to lanterns,
 * which has a note there every time.
 */
const ripples = `
  . . F#4 A4 D5 - A4 - | . . E4 G4 C5 - G4 - | . . F#4 A4 D5 - A4 - | . . F#4 A4 D5 E5 D5 - |
  . . G4 B4 D5 - B4 - | . . E4 G4 C5 - G4 - | . . G4 B4 E5 - B4 - | . . F#4 A4 D5 - - -`;

/**
 * A7sus4 has no C#, and the last bar of market keeps to A, G and E to suit it. The chord then
 * leads to the D of landing.
 */
const spices = 'Bm | A | G | D | Em | G | C | A7sus4';
const market = `
  F#5 - - D5 B4 - D5 F#5 | E5 - - C#5 A4 - - . | D5 - - B4 G4 - B4 D5 | A4 - - F#4 A4 - - . |
  G5 - F#5 E5 G5 - B5 - | A5 - G5 F#5 D5 - - . | E5 - G5 - C6 - B5 G5 | A5 - - - G5 - E5 -`;

const drift = 'G | D | C | G | G | D | Em7 | D';
const moon = `
  B4 - - - D5 - G5 - | F#5 - - E5 D5 - A4 - | G4 - C5 - E5 - D5 C5 | B4 - - - - - . . |
  D5 - - - G5 - B5 - | A5 - - G5 F#5 - D5 - | E5 - G5 F#5 E5 - B4 - | D5 - - - - - . .`;

/**
 * The two bongo rows interlock: lowBongo plays slots 5 and 8, where bongo rests. The conga doubles
 * the capital X strokes on 1 and 7.
 */
const hands = { bongo: 'X . x x . x X .', lowBongo: '. . . . x . . x', conga: 'x . . . . . x .', shaker: 'o x o x o x o x' };
const drone = bass('1 - - - 1 - 5 -', { strength: 76 });
/**
 * Mind the name: this strum belongs to the guitar seat. The seat called strings gets its own held
 * chords inside the sections.
 */
const strings = strum('D . d u . u d u', { middle: 62, strength: 62 });

/**
 * Spreading hands into a new object adds a tambourine for the spices sections and leaves the
 * shared pattern as it was for the others.
 */
export const tune = {
  tempo: 106,
  beats: 4,
  seats: {
    sitar: { instrument: 'sitar', volume: 84, pan: 54, room: 50 },
    flute: { instrument: 'flute', volume: 84, pan: 82, room: 65 },
    dulcimer: { instrument: 'dulcimer', volume: 76, pan: 96, room: 50 },
    guitar: { instrument: 'steelGuitar', volume: 70, pan: 32 },
    strings: { instrument: 'strings', volume: 62, room: 75 },
    bass: { instrument: 'bass', volume: 78 },
    drums: { instrument: 'drums', volume: 78, room: 30 },
  },
  sections: [
    { chords: 'D | C | D | C', sitar: broken('1 . 2 3 . 2 4 3', { middle: 62, strength: 70 }), bass: drone, drums: drums(hands) },
    { chords: landing, sitar: line(lanterns, { strength: 84 }), guitar: strings, bass: drone, drums: drums(hands) },
    {
      chords: spices,
      flute: line(market, { strength: 80 }),
      dulcimer: broken('1 3 2 4 1 3 2 4', { middle: 66, strength: 56 }),
      guitar: strings,
      bass: drone,
      drums: drums({ ...hands, tambourine: '. . . . x . . .' }),
    },
    {
      chords: landing,
      sitar: line(lanterns, { strength: 82 }),
      dulcimer: line(ripples, { strength: 66 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 52, legato: 1 }),
      bass: drone,
      drums: drums(hands),
    },
    {
      chords: drift,
      flute: line(moon, { strength: 78 }),
      sitar: broken('1 . 3 2 . 4 3 .', { middle: 62, strength: 58 }),
      strings: chords('x - - - - - - -', { middle: 64, strength: 56, legato: 1 }),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ bongo: 'x . . x . . x .', shaker: 'o x o x o x o x', triangle: 'x . . . . . . .' }),
    },
    {
      chords: spices,
      flute: line(market, { strength: 80, third: 3 }),
      sitar: broken('1 3 2 4 3 2 4 3', { middle: 62, strength: 62 }),
      guitar: strings,
      bass: drone,
      drums: drums({ ...hands, tambourine: '. . . . x . . x' }),
    },
  ],
};
