// Bunting over the street: claps, whistles and a tune that everybody knows after one round.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

/**
 * G/B makes the bass step down C, B, A over the first three bars, and bunting starts those same
 * bars on E5, D5, C5.
 */
const parade = 'C | G/B | Am | F | C | Dm7 | G7 | C';
const bunting = `
  E5 . G5 E5 C5 - G4 - | D5 . G5 D5 B4 - G4 - | C5 . E5 C5 A4 - C5 - | F5 - E5 D5 C5 - . . |
  E5 . G5 E5 C5 - G4 - | F5 . A5 F5 D5 - F5 - | G5 - F5 D5 B4 - D5 - | C5 - . G4 C5 - . .`;
/**
 * Chords here, not a melody. G7sus4 holds back the third of G7 for one bar: wish touches the
 * suspended C5 in bar 7, and its B4 waits until the end of bar 8.
 */
const lanterns = 'F | G | Em7 | Am | F | Dm7 | G7sus4 | G7';
/**
 * The last two slots, G4 B4, are a pickup into whatever section follows: first this tune again,
 * then the parade.
 */
const wish = `
  A5 - - - G5 - F5 - | G5 - - - D5 - . . | G5 - - - E5 - D5 - | E5 - - - C5 - . . |
  A5 - - - G5 - F5 - | F5 - E5 D5 F5 - A5 - | G5 - - - C5 - D5 - | D5 - - - . . G4 B4`;

/**
 * The kick is on all four beats and the clap on 2 and 4. The first lanterns section writes out its
 * own set to thin the kick to beats 1 and 3, with clap and tambourine unchanged.
 */
const beat = { kick: 'x . x . x . x .', clap: '. . x . . . x .', tambourine: 'x o x o x o x o' };

/**
 * There is no seat called bass: bass() writes the part and tuba plays it. Melodies are layered by
 * handing one string to several line() calls. In the first lanterns section wish is heard only
 * with shift -12 and shift 12, and the whistle adds it unshifted in the next. A change to wish or
 * bunting therefore reaches every instrument that carries it. The sections make 4 + 5 × 8 = 44
 * bars.
 */
export const tune = {
  tempo: 126,
  beats: 4,
  seats: {
    whistle: { instrument: 'recorder', volume: 84, pan: 58, room: 50 },
    marimba: { instrument: 'marimba', volume: 100, pan: 56 },
    bells: { instrument: 'glockenspiel', volume: 108, pan: 90 },
    accordion: { instrument: 'accordion', volume: 76, pan: 36, room: 45 },
    banjo: { instrument: 'banjo', volume: 76, pan: 86 },
    horns: { instrument: 'horns', volume: 74, pan: 50, room: 70 },
    tuba: { instrument: 'tuba', volume: 86, pan: 64, room: 40 },
    drums: { instrument: 'roomDrums', volume: 52, room: 30 },
  },
  sections: [
    {
      chords: 'C | C | G7 | G7',
      tuba: bass('1 . . . 5 . . .', { legato: 0.6 }),
      banjo: strum('. . d . . . d u', { middle: 66 }),
      drums: drums(beat),
      bells: line('. . . . . . . . | . . . . G5 - C6 - | . . . . . . . . | . . . . G5 - B5 -', {
        shift: 12,
        strength: 56,
      }),
    },
    {
      chords: parade,
      marimba: line(bunting, { strength: 92 }),
      tuba: bass('1 . . . 5 . . .', { legato: 0.6 }),
      banjo: strum('. . d . . . d u', { middle: 66 }),
      drums: drums(beat),
    },
    {
      chords: parade,
      whistle: line(bunting, { strength: 78, legato: 0.8 }),
      marimba: line(bunting, { strength: 82, third: 3 }),
      accordion: chords('. . x . . . x .', { middle: 64, legato: 0.5 }),
      tuba: bass('1 . . . 5 . n .', { legato: 0.6 }),
      banjo: strum('. . d . . . d u', { middle: 66 }),
      drums: drums(beat),
    },
    {
      chords: lanterns,
      horns: line(wish, { shift: -12, strength: 84 }),
      bells: line(wish, { shift: 12, strength: 58 }),
      marimba: broken('1 3 2 4 3 5 4 3', { middle: 70, strength: 62 }),
      accordion: chords('x - - - - - - -', { middle: 62, strength: 54, legato: 1 }),
      tuba: bass('1 - . . 5 - . .'),
      drums: drums({ kick: 'x . . . x . . .', tambourine: 'x o x o x o x o', clap: '. . x . . . x .' }),
    },
    {
      chords: lanterns,
      whistle: line(wish, { strength: 80 }),
      horns: line(wish, { shift: -12, strength: 78 }),
      marimba: broken('1 3 2 4 3 5 4 3', { middle: 70, strength: 66 }),
      accordion: chords('x - - - - - - -', { middle: 62, strength: 58, legato: 1 }),
      tuba: bass('1 - . . 5 - n .'),
      drums: drums(beat),
    },
    {
      chords: parade,
      whistle: line(bunting, { strength: 80, legato: 0.8 }),
      marimba: line(bunting, { strength: 88, third: 3 }),
      bells: line(bunting, { shift: 12, strength: 52 }),
      accordion: chords('. . x . . . x .', { middle: 64, legato: 0.5 }),
      tuba: bass('1 . . . 5 . n .', { legato: 0.6 }),
      banjo: strum('. . d u . . d u', { middle: 66 }),
      drums: drums(beat),
    },
  ],
};
