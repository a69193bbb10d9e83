// A morning in the kitchen: a clarinet hums along while lids, spoons and blocks keep the beat.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * Eight bars, the last two with a pair of chords each. The tune humming turns at the same spot: in
 * bar 7 its F#5, the third of D7, falls on slot 5 of 8, just where the second half begins.
 */
const breakfast = 'C6 | Am7 | Dm7 | G7 | C6 | E7 | Am7 D7 | G7 C6';
const humming = `
  . G4 E5 - D5 C5 - A4 | C5 - - - E5 - . . | . A4 F5 - E5 D5 - C5 | B4 - D5 - G5 - . . |
  . G4 E5 - D5 C5 - G4 | B4 - D5 - G#4 - B4 - | C5 - E5 - F#5 - E5 D5 | B4 - D5 - C5 - . .`;

/**
 * The bass notes climb F, F#, G, A, with C/G keeping the G at the bottom. The final G7 leads to
 * the C6 that opens breakfast.
 */
const oven = 'F | F#dim7 | C/G | A7 | Dm7 | G7 | C6 | G7';
const rising = `
  A4 - C5 - F5 - C5 - | A4 - C5 - Eb5 - C5 - | G4 - C5 - E5 - G5 - | E5 - - C#5 A4 - . . |
  D5 - F5 - A5 - G5 F5 | D5 - B4 - G4 - F5 - | E5 - - D5 C5 - - - | D5 - - - . . . .`;

const lids = { castanets: '. . x . . . x o', highBlock: 'x . . o . . x .', lowBlock: '. . . . x . . .', triangle: '. . . . . . . x' };
/**
 * Four tokens where the other patterns have eight, so one to a beat. This is a finished part, not
 * a pattern string, and four sections share it.
 */
const walking = bass('1 3 5 a', { strength: 74 });
/**
 * Falls on beats 2 and 4, together with the castanets in lids. Pizzicato takes it over whenever
 * guitar is silent or has the tune.
 */
const plucks = chords('. . x . . . x .', { middle: 62, strength: 62, legato: 0.4 });

export const tune = {
  tempo: 112,
  beats: 4,
  swing: 0.62,
  seats: {
    clarinet: { instrument: 'clarinet', volume: 86, pan: 54, room: 55 },
    guitar: { instrument: 'jazzGuitar', volume: 88, pan: 36 },
    marimba: { instrument: 'marimba', volume: 92, pan: 84 },
    pizzicato: { instrument: 'pizzicato', volume: 96, pan: 92, room: 50 },
    bass: { instrument: 'bass', volume: 74 },
    drums: { instrument: 'drums', volume: 60, room: 30 },
  },
  sections: [
    { chords: 'C6 | Am7 | Dm7 | G7', guitar: plucks, bass: walking, drums: drums(lids) },
    { chords: breakfast, clarinet: line(humming, { strength: 80 }), guitar: plucks, bass: walking, drums: drums(lids) },
    {
      chords: oven,
      marimba: line(rising, { strength: 84 }),
      pizzicato: plucks,
      bass: bass('1 . 5 .', { strength: 72 }),
      drums: drums({ castanets: '. . x . . . x .', triangle: 'x . . . . . . .' }),
    },
    {
      chords: breakfast,
      clarinet: line(humming, { strength: 80, third: 3 }),
      marimba: broken('. 2 . 3 . 4 . 3', { middle: 67, strength: 56 }),
      guitar: plucks,
      bass: walking,
      drums: drums(lids),
    },
    {
      chords: oven,
      guitar: line(rising, { strength: 84 }),
      pizzicato: plucks,
      bass: walking,
      drums: drums(lids),
    },
  ],
};
