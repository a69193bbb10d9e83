// Pizza by the sea: a mandolin, an accordion and lamps along the quay. Two lilting beats to the bar.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

/**
 * G/B keeps the notes of G and changes the bass note alone, so the bass goes down C, B, A at the
 * start of bars 13 to 15. In bar 15 its "5" falls in the second half and takes the fifth of D7,
 * which is A once more.
 */
const dance = 'G | G | D7 | D7 | D7 | D7 | G | G | C | G | D7 | G | C | G/B | Am D7 | G';
/**
 * Six steps to a bar, three to a beat. `third: 3` adds a voice and keeps the melody: B4 and C5
 * over G both bring G4 along.
 */
const lamps = `
  B4 - C5 D5 - B4 | G5 - F#5 E5 - D5 | C5 - D5 C5 - A4 | D5 - - - . A4 |
  A4 - B4 C5 - A4 | F#5 - E5 D5 - C5 | B4 - C5 B4 - G4 | D5 - - - . . |
  E5 - E5 G5 - E5 | D5 - D5 G5 - D5 | C5 - E5 D5 - A4 | B4 - - G4 - . |
  E5 - E5 G5 - E5 | D5 - G5 B5 - G5 | A5 - G5 F#5 - E5 | G5 - - . . .`;

/**
 * Played twice in a row, so D7 leads first back to Em, then to the C of `terrace`.
 */
const sea = 'Em | B7 | B7 | Em | Am | Em | C | D7';
/**
 * The last bar has no rest and climbs to A5, straight into the repeat.
 */
const waves = `
  G5 - - F#5 E5 - | F#5 - - D#5 - B4 | A5 - - G5 F#5 - | G5 - - E5 - . |
  C6 - - B5 A5 - | B5 - - G5 E5 - | E5 - G5 F#5 - E5 | D5 - E5 F#5 - A5`;
/**
 * Bars 1 to 6 equal those of `waves`, so a change there belongs in both. The last two differ: this
 * ending holds F#5 and then rests.
 */
const wavesAgain = `
  G5 - - F#5 E5 - | F#5 - - D#5 - B4 | A5 - - G5 F#5 - | G5 - - E5 - . |
  C6 - - B5 A5 - | B5 - - G5 E5 - | E5 - G5 C6 - G5 | F#5 - - - . .`;

/**
 * The plan of `dance` a fourth higher, except that bars 11 and 12 have D7 and G instead of G7 and
 * C, and bar 14 a plain C without E in the bass.
 */
const terrace = 'C | C | G7 | G7 | G7 | G7 | C | C | F | C | D7 | G | F | C | Dm G7 | C';
/**
 * F#5 comes in bar 11 alone, as the third of D7; the other bars have F5.
 */
const breeze = `
  E5 - - G5 - E5 | C5 - - E5 - - | D5 - E5 F5 - D5 | B4 - - D5 - . |
  F5 - - A5 - F5 | D5 - - F5 - - | E5 - F5 G5 - E5 | C5 - - - . . |
  A5 - G5 F5 - A5 | G5 - F5 E5 - G5 | F#5 - E5 D5 - F#5 | G5 - D5 B4 - . |
  A5 - G5 F5 - A5 | G5 - E5 C5 - E5 | F5 - D5 B4 - D5 | C5 - - - . .`;

/**
 * Patterns restart with each section, so the two bars of the castanets sound in its second, fourth
 * and further even bars. At strength 74, "X" gives 94 and "o" 50.
 */
const step = { tambourine: 'x . o X . o', kick: 'x . . o . .', castanets: '. . . . . . | . . . . x x' };

/**
 * A bar lasts 60 / 118 * 2 = 1.02 s, a step 0.17 s. Tremolo needs more than 0.3 s: two steps at
 * legato 0.94 last 0.32 s and get four strokes, one step stays a single note. From tempo 126 up,
 * two steps fall short too. The position of a seat seeds its random lateness, so a seat inserted
 * in the middle changes how those after it are played.
 */
export const tune = {
  tempo: 118,
  beats: 2,
  seats: {
    mandolin: { instrument: 'mandolin', volume: 98, pan: 56, room: 45 },
    second: { instrument: 'mandolin', volume: 72, pan: 88, room: 45 },
    accordion: { instrument: 'accordion', volume: 84, pan: 40, room: 45 },
    guitar: { instrument: 'guitar', volume: 90, pan: 80 },
    clarinet: { instrument: 'clarinet', volume: 76, pan: 30, room: 55 },
    strings: { instrument: 'strings', volume: 68, room: 75 },
    bass: { instrument: 'bass', volume: 72 },
    drums: { instrument: 'drums', volume: 66, room: 35 },
  },
  sections: [
    {
      chords: 'G | D7 | G | D7',
      guitar: strum('D . u d . u', { middle: 60 }),
      bass: bass('1 . . 5 . .'),
      drums: drums({ tambourine: 'x . o x . o' }),
    },
    {
      chords: dance,
      mandolin: line(lamps, { strength: 88, tremolo: true }),
      guitar: strum('. . d . . d', { middle: 60, strength: 66, legato: 0.6 }),
      bass: bass('1 . . 5 . .'),
      drums: drums({ tambourine: 'x . o x . o' }),
    },
    {
      chords: dance,
      accordion: line(lamps, { strength: 104, legato: 0.88 }),
      second: broken('1 2 3 4 3 2', { middle: 72, strength: 48 }),
      guitar: strum('. . d . . d', { middle: 60, strength: 66, legato: 0.6 }),
      bass: bass('1 . . 5 . .'),
      drums: drums(step),
    },
    {
      chords: sea,
      mandolin: line(waves, { strength: 88, tremolo: true }),
      accordion: chords('x - - - - -', { middle: 62, strength: 58, legato: 1 }),
      guitar: broken('1 2 3 4 3 2', { middle: 58, strength: 66 }),
      bass: bass('1 - - 5 - -'),
      drums: drums({ tambourine: 'o . . x . .' }),
    },
    {
      chords: sea,
      mandolin: line(wavesAgain, { strength: 88, tremolo: true }),
      second: line(wavesAgain, { strength: 74, tremolo: true, third: 3 }),
      clarinet: line(
        `
        B4 - - - - - | A4 - - - - - | D#5 - - - - - | B4 - - - - - |
        E5 - - - - - | G4 - - - - - | G4 - - C5 - - | A4 - - - . .`,
        { strength: 66, legato: 1 },
      ),
      strings: chords('x - - - - -', { middle: 62, strength: 62, legato: 1 }),
      guitar: broken('1 2 3 4 3 2', { middle: 58, strength: 66 }),
      bass: bass('1 - - 5 - -'),
      drums: drums({ tambourine: 'o . . x . .' }),
    },
    {
      chords: terrace,
      clarinet: line(breeze, { strength: 82, legato: 1 }),
      second: broken('1 2 3 4 3 2', { middle: 72, strength: 46 }),
      guitar: strum('D . u d . u', { middle: 60, strength: 62 }),
      bass: bass('1 . . 5 . .', { strength: 74 }),
      drums: drums({ tambourine: 'o . . x . .' }),
    },
    {
      chords: dance,
      mandolin: line(lamps, { strength: 90, tremolo: true }),
      second: line(lamps, { strength: 76, tremolo: true, third: 3 }),
      accordion: chords('. . x . . x', { middle: 64, strength: 66, legato: 0.6 }),
      guitar: strum('D . u d . u', { middle: 60, strength: 64 }),
      bass: bass('1 . . 5 . .'),
      drums: drums(step),
    },
  ],
};
