// The glass room with all its windows open: a flute, a guitar that sways with the tide, and a little steel drum.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

/**
 * Bar 7 moves from Gm7 to C7 halfway. The melody in sails spells out both: G5, D5, Bb4, then C5
 * and E5.
 */
const tide = 'Fmaj7 | Am7 | Bbmaj7 | C7 | Fmaj7 | Dm7 | Gm7 C7 | Fmaj7';
/**
 * Bars 1 and 3 share one rhythm, with the last note on slot 8 stepping into the next bar.
 */
const sails = `
  A4 - C5 - E5 - - C5 | E5 - - - C5 - A4 - | Bb4 - D5 - F5 - - D5 | E5 - - - G5 - . . |
  F5 - E5 - C5 - A4 - | A4 - D5 - F5 - - - | G5 - D5 Bb4 C5 - E5 - | F5 - - - . . . .`;

/**
 * The closing C7 leads back to the Fmaj7 of tide, which follows the first time round.
 */
const lighthouse = 'Bbmaj7 | Bbm6 | Am7 | D7 | Gm7 | C7 | Fmaj7 | C7';
/**
 * Db5 in bar 2 and F#5 in bar 4 are the thirds of Bbm6 and D7. They are the two notes that make
 * those chords heard, so melody and chords have to be edited as a pair.
 */
const beam = `
  D5 - - F5 A5 - F5 - | G5 - - F5 Db5 - Bb4 - | C5 - E5 - G5 - E5 - | F#5 - - - D5 - A4 - |
  Bb4 - D5 - G5 - F5 D5 | E5 - C5 - Bb4 - G4 - | A4 - C5 - F5 - - - | G5 - - - E5 - . .`;

/**
 * The stick and the stronger shaker marks share slots 1, 4 and 7, while the kick keeps to 1, 4, 5
 * and 8.
 */
const bossa = { stick: 'x . . x . . x .', shaker: 'x o o x o o x o', kick: 'x . . o x . . o' };
/**
 * Notes on slots 1, 4, 5 and 8, exactly where the kick of bossa falls. The note on slot 8 comes
 * just ahead of the next bar's first.
 */
const sway = bass('1 - . 5 5 - . 1', { strength: 70 });
const breeze = strum('D . . u . . d u', { middle: 60, strength: 62, legato: 0.6 });

/**
 * The first section has no drums key, so the drums seat stays empty until the flute enters. Flute
 * and steel drums trade tunes: the flute starts sails and the steel drums take it up later, and
 * beam passes the other way. The last section leaves out the guitar and keeps only the shaker row.
 */
export const tune = {
  tempo: 104,
  beats: 4,
  seats: {
    flute: { instrument: 'flute', volume: 78, pan: 56, room: 65 },
    steel: { instrument: 'steelDrums', volume: 90, pan: 84, room: 50 },
    guitar: { instrument: 'guitar', volume: 90, pan: 38 },
    harp: { instrument: 'harp', volume: 84, pan: 92, room: 65 },
    strings: { instrument: 'strings', volume: 58, pan: 66, room: 80 },
    bass: { instrument: 'bass', volume: 72 },
    drums: { instrument: 'brushDrums', volume: 60, room: 30 },
  },
  sections: [
    { chords: 'Fmaj7 | Am7 | Bbmaj7 | C7', guitar: breeze, harp: broken('1 2 3 4 5 4 3 2', { middle: 62, strength: 52 }), bass: sway },
    { chords: tide, flute: line(sails, { strength: 76 }), guitar: breeze, bass: sway, drums: drums(bossa, { strength: 64 }) },
    {
      chords: lighthouse,
      steel: line(beam, { strength: 76 }),
      guitar: breeze,
      strings: chords('x - - - - - - -', { middle: 62, strength: 50, legato: 1 }),
      bass: sway,
      drums: drums(bossa, { strength: 64 }),
    },
    {
      chords: tide,
      steel: line(sails, { strength: 74, third: 3 }),
      harp: broken('1 2 3 4 5 4 3 2', { middle: 62, strength: 52 }),
      guitar: breeze,
      bass: sway,
      drums: drums(bossa, { strength: 64 }),
    },
    {
      chords: lighthouse,
      flute: line(beam, { strength: 76 }),
      harp: broken('1 2 3 4 5 4 3 2', { middle: 60, strength: 52 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 50, legato: 1 }),
      bass: sway,
      drums: drums({ shaker: 'x o o x o o x o' }, { strength: 60 }),
    },
  ],
};
