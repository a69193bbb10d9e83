// The night market: a cumbia with an accordion, two trumpets and a guitar that never sits down.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

/**
 * The same four bars twice, though lights carries a different melody over each half.
 */
const stalls = 'Dm | Gm | A7 | Dm | Dm | Gm | A7 | Dm';
/**
 * Bar 4 rests on slot 5, then A4, D5 and E5 climb into the F5 that starts the second half.
 */
const lights = `
  A4 - D5 - F5 E5 D5 - | G5 - Bb5 A5 G5 - D5 - | E5 - G5 F5 E5 - C#5 - | D5 - - - . A4 D5 E5 |
  F5 - F5 E5 F5 - A5 - | Bb5 - A5 G5 - F5 G5 - | A5 - G5 E5 - F5 E5 C#5 | D5 - - D5 - - . .`;

/**
 * Moves to F major and returns through A7 to Dm in the last two bars, so stalls or charcoal can
 * follow. F7 in bar 4 prepares the Bb after it.
 */
const crowd = 'F | C7 | F | F7 | Bb | F | A7 | Dm';
/**
 * The Eb5 in bar 4 is the seventh of F7 and belongs to that chord alone.
 */
const shouts = `
  C5 - - A4 C5 - F5 - | E5 - - D5 C5 - Bb4 - | A4 - - C5 F5 - A5 - | G5 - F5 Eb5 - - . . |
  D5 - - F5 Bb5 - A5 - | A5 - G5 F5 - - C5 - | E5 - - F5 G5 - E5 - | D5 - - - - - . .`;

/**
 * Starts on Gm where stalls starts on Dm, but both halves close with the same A7 and Dm.
 */
const charcoal = 'Gm | Dm | A7 | Dm | Gm | Dm | A7 | Dm';
/**
 * The opening bars break up their chords: Bb4, D5, G5 over Gm, then A4, D5, F5 over Dm.
 */
const sparks = `
  Bb4 D5 G5 - D5 - Bb4 - | A4 D5 F5 - D5 - A4 - | G4 C#5 E5 - C#5 - G4 - | F4 A4 D5 - - - . . |
  Bb4 D5 G5 - Bb5 - G5 - | A5 - F5 - D5 - A4 - | C#5 E5 G5 - F5 - E5 - | D5 - - - - - . .`;

/**
 * Three sections spread this into a new object and add a clap on slot 5, where the second kick
 * falls. The spread leaves the shared rows unchanged for the other sections.
 */
const cumbia = {
  kick: 'x . . . x . . .',
  shaker: 'X . x x X . x x',
  conga: '. . . x . . x x',
  cowbell: 'o . o . o . o .',
};
const tumbao = bass('1 - . 5 - . 1 -', { strength: 84 });
/**
 * Strokes on slots 3, 4, 7 and 8 only, which keeps the guitar off the kicks on 1 and 5.
 */
const offbeat = strum('. . d u . . d u', { middle: 62, strength: 68, legato: 0.5 });

/**
 * The charcoal section is the quiet middle: its drum rows have no kick or cowbell, the guitar
 * picks instead of strumming, and the bass drops to two notes a bar. The other five sections share
 * tumbao and offbeat.
 */
export const tune = {
  tempo: 102,
  beats: 4,
  seats: {
    accordion: { instrument: 'accordion', volume: 76, pan: 52, room: 40 },
    trumpet: { instrument: 'trumpet', volume: 72, pan: 80, room: 55 },
    guitar: { instrument: 'guitar', volume: 90, pan: 32 },
    marimba: { instrument: 'marimba', volume: 94, pan: 92 },
    strings: { instrument: 'strings', volume: 58, room: 70 },
    bass: { instrument: 'electricBass', volume: 78 },
    drums: { instrument: 'drums', volume: 70, room: 25 },
  },
  sections: [
    { chords: 'Dm | A7 | Dm | A7', guitar: offbeat, bass: tumbao, drums: drums(cumbia) },
    { chords: stalls, accordion: line(lights, { strength: 82 }), guitar: offbeat, bass: tumbao, drums: drums(cumbia) },
    {
      chords: crowd,
      trumpet: line(shouts, { strength: 76, third: 3 }),
      guitar: offbeat,
      bass: tumbao,
      drums: drums({ ...cumbia, clap: '. . . . x . . .' }),
    },
    {
      chords: charcoal,
      marimba: line(sparks, { strength: 88 }),
      guitar: broken('1 3 2 4 1 3 2 4', { middle: 60, strength: 66 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 52, legato: 1 }),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ shaker: 'x o x x x o x x', conga: '. . . x . . x x' }),
    },
    {
      chords: stalls,
      accordion: line(lights, { strength: 82, third: 3 }),
      marimba: broken('1 . 3 2 . 4 3 .', { middle: 67, strength: 60 }),
      guitar: offbeat,
      bass: tumbao,
      drums: drums({ ...cumbia, clap: '. . . . x . . .' }),
    },
    {
      chords: crowd,
      trumpet: line(shouts, { strength: 78, third: 3 }),
      accordion: chords('x . . x . . x .', { middle: 64, strength: 62, legato: 0.6 }),
      guitar: offbeat,
      bass: tumbao,
      drums: drums({ ...cumbia, clap: '. . . . x . . .' }),
    },
  ],
};
