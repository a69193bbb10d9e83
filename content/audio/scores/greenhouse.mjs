// Breakfast among flowers: a light bossa nova with a nylon guitar, a flute and a vibraphone.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

const morning = 'Cmaj7 | Am7 | Dm7 | G7 | Em7 | A7 | Dm7 G7 | C6';
/**
 * Bars 2, 4 and 6 open with dashes: the last note before the bar line is still sounding, as G4
 * does from bar 1 into bar 2. Put a dot there and the tie is cut.
 */
const dew = `
  E5 - - D5 - B4 - G4 | - - A4 - C5 - . . | F5 - - E5 - C5 - A4 | - - B4 - D5 - . . |
  G5 - - E5 - D5 - B4 | - - C#5 - E5 - G5 - | F5 - - E5 D5 - B4 - | E5 - - - - - . .`;
/**
 * The same as dew for six bars, then A5 in place of F5 and an ending on G4. Changes to the shared
 * bars belong in both strings.
 */
const dewEnds = `
  E5 - - D5 - B4 - G4 | - - A4 - C5 - . . | F5 - - E5 - C5 - A4 | - - B4 - D5 - . . |
  G5 - - E5 - D5 - B4 | - - C#5 - E5 - G5 - | A5 - - F5 D5 - B4 - | G4 - - - - - . .`;

/**
 * The roots slide down F, E, Eb, D in half steps. In leaves, Ab4 colours the Fm6 and F#4 is the Gb
 * of Ebdim7.
 */
const shade = 'Fmaj7 | Fm6 | Em7 | Ebdim7 | Dm7 | G7 | Cmaj7 | Dm7 G7';
const leaves = `
  A5 - - G5 - E5 - C5 | D5 - - C5 - Ab4 - - | G5 - - E5 - D5 - B4 | C5 - - A4 - F#4 - - |
  F4 - A4 - C5 - E5 - | F5 - E5 D5 - B4 - - | G5 - - - E5 - - - | D5 - - - . . . .`;

const coffee = 'Am7 | D7 | Gmaj7 | Em7 | Am7 | D7 | Dm7 | G7';
/**
 * Bar 6 has F#5 for D7 and bar 7 F5 for Dm7, so the two must not be evened out.
 */
const spoons = `
  . C5 E5 - C5 E5 - A5 | - - F#5 - D5 - . . | . B4 D5 - B4 D5 - G5 | - - E5 - B4 - . . |
  . C5 E5 - C5 E5 - A5 | - - F#5 - A5 - . . | F5 - - A5 - F5 - D5 | - - B4 - D5 - . .`;

/**
 * The stick needs two bars for its five strokes, three and then two, while shaker and kick say all
 * they have in one.
 */
const clave = { stick: 'x . . x . . x . | . . x . . x . .', shaker: 'x o x o x o x o', kick: 'o . . o o . . o' };
/**
 * Also a two-bar pattern, so it turns over together with the stick. Every section here has an even
 * number of bars, and both come out whole.
 */
const comping = 'x . x . . x . x | . x . . x . x .';
/**
 * Sounds on slots 1, 4, 5 and 8, the very slots of the kick in clave. Move one and the other
 * should follow.
 */
const surdo = '1 - - 5 5 - - 1';

/**
 * In the first vibraphone section the flute only answers: E5 G5 and F5 G5 fall on slots 7 and 8 of
 * bars 2 and 4, where dewEnds rests. For the coffee chords the guitar drops out and the ukulele
 * carries the harmony. The conga, added by spreading clave, marks slots 7 and 8 there and in the
 * last section. The sections make 4 + 6 × 8 = 52 bars.
 */
export const tune = {
  tempo: 134,
  beats: 4,
  seats: {
    flute: { instrument: 'flute', volume: 88, pan: 56, room: 60 },
    vibes: { instrument: 'vibraphone', volume: 104, pan: 84, room: 50 },
    guitar: { instrument: 'guitar', volume: 92, pan: 40 },
    ukulele: { instrument: 'ukulele', volume: 84, pan: 94 },
    marimba: { instrument: 'marimba', volume: 88, pan: 76 },
    strings: { instrument: 'strings', volume: 64, room: 75 },
    bass: { instrument: 'bass', volume: 72 },
    drums: { instrument: 'drums', volume: 80, room: 30 },
  },
  sections: [
    {
      chords: 'Cmaj7 | Dm7 G7 | Cmaj7 | Dm7 G7',
      guitar: chords(comping, { middle: 60, strength: 68, spread: 0.006 }),
      bass: bass(surdo),
      drums: drums({ shaker: 'x o x o x o x o' }),
    },
    {
      chords: morning,
      flute: line(dew, { strength: 78 }),
      guitar: chords(comping, { middle: 60, strength: 66, spread: 0.006 }),
      bass: bass(surdo),
      drums: drums(clave),
    },
    {
      chords: morning,
      vibes: line(dewEnds, { strength: 80, third: 3 }),
      flute: line(
        `
        . . . . . . . . | . . . . . . E5 G5 | . . . . . . . . | . . . . . . F5 G5 |
        . . . . . . . . | . . . . . . . . | . . . . . . . . | . . G5 - E5 - C5 -`,
        { strength: 64 },
      ),
      guitar: chords(comping, { middle: 60, strength: 66, spread: 0.006 }),
      bass: bass(surdo),
      drums: drums(clave),
    },
    {
      chords: shade,
      flute: line(leaves, { strength: 80 }),
      strings: chords('x - - - - - - -', { middle: 64, strength: 56, legato: 1 }),
      guitar: chords(comping, { middle: 60, strength: 66, spread: 0.006 }),
      bass: bass('1 - - 1 5 - - 5'),
      drums: drums(clave),
    },
    {
      chords: coffee,
      marimba: line(spoons, { strength: 88, third: 3 }),
      ukulele: strum('D . d u . u d u', { strength: 68 }),
      bass: bass(surdo),
      drums: drums({ ...clave, conga: '. . . . . . x x' }),
    },
    {
      chords: shade,
      vibes: line(leaves, { strength: 80 }),
      ukulele: strum('D . d u . u d u', { strength: 62 }),
      strings: chords('x - - - - - - -', { middle: 64, strength: 58, legato: 1 }),
      guitar: broken('1 . 2 3 . 4 3 .', { middle: 60, strength: 62 }),
      bass: bass('1 - - 1 5 - - 5'),
      drums: drums(clave),
    },
    {
      chords: morning,
      flute: line(dewEnds, { strength: 80 }),
      vibes: line(dewEnds, { strength: 58, third: 4 }),
      guitar: chords(comping, { middle: 60, strength: 66, spread: 0.006 }),
      ukulele: strum('. . d . . . d u', { strength: 60 }),
      bass: bass(surdo),
      drums: drums({ ...clave, conga: '. . . . . . x x' }),
    },
  ],
};
