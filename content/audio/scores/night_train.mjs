// The night train: a brushed swing that runs on its rails, with a vibraphone at the window and a clarinet-soft sax.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * The intro repeats the first four bars as its own text, so the two need to be edited together.
 */
const platform = 'F69 | Dm7 | Gm7 | C7 | F69 | Dm7 | Gm7 C7 | F69';
/**
 * Bars 1, 3 and 5 wait two slots before the first note. In bar 7 the E5 on slot 5 is the third of
 * C7, timed for the chord change in the middle of that bar.
 */
const signal = `
  . . C5 - A4 - C5 - | D5 - - C5 A4 - F4 - | . . Bb4 - D5 - F5 - | E5 - - D5 C5 - . . |
  . . C5 - A4 - C5 - | F5 - - E5 D5 - A4 - | Bb4 - D5 - E5 - G5 - | F5 - - - . . . .`;

const tunnel = 'Bbmaj7 | Bbm6 | Am7 | D7 | Gm7 | C7 | F69 | C7';
/**
 * Bars 2 and 4 open with dashes, which carry the last note of the bar before across the bar line.
 * The G5 on slot 8 of bar 1 therefore lasts three slots; dots there would cut it to one.
 */
const lamps = `
  D5 - F5 - A5 - - G5 | - - F5 - Db5 - - . | C5 - E5 - G5 - - E5 | - - D5 - F#4 - A4 - |
  Bb4 - D5 - F5 - D5 - | E5 - - C5 Bb4 - G4 - | A4 - C5 - F5 - - - | G5 - - - E5 - . .`;

const fields = 'Dm7 | G7 | Cmaj7 | Am7 | Gm7 | C7 | F69 | C7';
/**
 * Seven bars begin with a rest and enter on slot 2. The last one lands on slot 1 with G5, the
 * fifth of C7.
 */
const owls = `
  . A4 D5 - F5 - D5 - | . B4 D5 - F5 - - . | . G4 B4 - E5 - B4 - | . A4 C5 - E5 - - . |
  . Bb4 D5 - F5 - D5 - | . G4 Bb4 - E5 - - . | . A4 C5 - F5 - A5 - | G5 - - - - - . .`;

const rails = {
  brush: '. . x . . . x .',
  ride: 'x . x x x . x x',
  kick: 'x . . . o . . .',
  shaker: 'X o x o X o x o',
};
/**
 * Four tokens for four beats, one new note on each, against the eight slots of the drum rows.
 */
const walking = bass('1 3 5 a', { strength: 82 });
/**
 * Chords on slots 3 and 6, so neither falls with the kick on 1 or 5. The result is not tied to one
 * seat: piano and guitar each take it, and in the fifth section both do.
 */
const stabs = chords('. . x . . x . .', { middle: 60, strength: 62, legato: 0.5 });

/**
 * The fields section drops rails and its ride and kick, and slows the bass to two notes a bar, so
 * the groove returns in full with platform. The last section adds claps on slots 3 and 7, on top
 * of the brush.
 */
export const tune = {
  tempo: 126,
  beats: 4,
  swing: 0.62,
  seats: {
    vibes: { instrument: 'vibraphone', volume: 100, pan: 80, room: 55 },
    sax: { instrument: 'tenorSax', volume: 74, pan: 52, room: 60 },
    piano: { instrument: 'electricPiano', volume: 82, pan: 38 },
    guitar: { instrument: 'jazzGuitar', volume: 84, pan: 94 },
    strings: { instrument: 'strings', volume: 58, room: 75 },
    bass: { instrument: 'bass', volume: 60 },
    drums: { instrument: 'drums', volume: 66, room: 30 },
  },
  sections: [
    { chords: 'F69 | Dm7 | Gm7 | C7', piano: stabs, bass: walking, drums: drums(rails) },
    { chords: platform, vibes: line(signal, { strength: 82 }), piano: stabs, bass: walking, drums: drums(rails) },
    { chords: tunnel, sax: line(lamps, { strength: 72 }), guitar: stabs, strings: chords('x - - - - - - -', { middle: 64, strength: 50, legato: 1 }), bass: walking, drums: drums(rails) },
    {
      chords: fields,
      guitar: line(owls, { strength: 82 }),
      piano: broken('1 . 3 . 2 . 4 .', { middle: 64, strength: 56 }),
      bass: bass('1 - - 5'),
      drums: drums({ shaker: 'X o x o X o x o', stick: '. . x . . . x .', triangle: 'x . . . . . . .' }),
    },
    { chords: platform, vibes: line(signal, { strength: 82, third: 3 }), guitar: stabs, piano: stabs, bass: walking, drums: drums(rails) },
    {
      chords: tunnel,
      sax: line(lamps, { strength: 74 }),
      vibes: broken('1 . 3 2 . 4 3 .', { middle: 67, strength: 54 }),
      piano: stabs,
      bass: walking,
      drums: drums({ ...rails, clap: '. . o . . . o .' }),
    },
  ],
};
