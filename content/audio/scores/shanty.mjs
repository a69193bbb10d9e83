// Sunset on the lighthouse rocks: a shanty for fiddle and accordion in six eighths, with a drum like waves on stone.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * Bars in this tune have six slots for three beats, so patterns of eight slots from the other
 * scores do not fit here.
 */
const rocks = 'Dm | C | Dm | Am | Dm | C | Am | Dm';
/**
 * The last bar strikes D5 on slots 1 and 4, the two slots where the bass and the kick land, and
 * then rests.
 */
const haul = `
  D5 - D5 F5 E5 D5 | E5 - C5 G4 - C5 | D5 - D5 F5 G5 A5 | A5 - E5 C5 - - |
  D5 - D5 F5 E5 D5 | E5 - G5 E5 - C5 | A4 - C5 E5 D5 C5 | D5 - - D5 . .`;

/**
 * Opens in F but closes on Dm like rocks, so the two can follow each other in either order.
 */
const sail = 'F | C | Dm | Am | Bb | F | C | Dm';
/**
 * Its final bar is the same as that of haul, which gives both tunes one shared ending.
 */
const wind = `
  A5 - A5 C6 A5 F5 | G5 - E5 C5 - E5 | F5 - D5 A5 - F5 | E5 - C5 A4 - - |
  Bb4 - D5 F5 - D5 | C5 - F5 A5 - F5 | G5 - E5 C5 D5 E5 | D5 - - D5 . .`;

const lamp = 'Bb | C | Dm | Dm | Gm | Dm | A7 | Dm';
/**
 * Two notes of three slots each in most bars, half the pace of the bass-led reels around it. C#5
 * in bar 7 is the third of A7.
 */
const beam = `
  D5 - - F5 - - | E5 - - G5 - - | F5 - - A5 - - | D5 - - - - - |
  G5 - - Bb5 - - | A5 - - F5 - - | E5 - - C#5 - E5 | D5 - - - . .`;

/**
 * Sixteen bars, twice the length of the other progressions, and yarn has four rows of four to
 * match. Shortening one without the other would leave the tune and its chords out of step.
 */
const boat = 'Gm | Dm | Gm | Dm | Bb | F | C | A7 | Gm | Dm | Gm | Dm | Bb | C | Dm | Dm';
/**
 * Bar 8 turns on C#5, the third of A7, before the second half starts again over Gm. Bars 9 to 16
 * are new melody and not a repeat.
 */
const yarn = `
  G4 - Bb4 D5 - Bb4 | A4 - - F4 - A4 | G4 - Bb4 D5 - G5 | F5 - - D5 - - |
  D5 - F5 Bb5 - F5 | C5 - F5 A5 - F5 | E5 - G5 E5 D5 C5 | C#5 - E5 A4 - . |
  Bb4 - D5 G5 - D5 | F5 - - D5 - F5 | G5 - F5 D5 - Bb4 | A4 - - D5 - - |
  D5 - F5 D5 - Bb4 | E5 - G5 E5 - C5 | F5 - D5 A4 - C5 | D5 - - . . .`;

/**
 * Kick on slots 1 and 4, splitting the bar into two groups of three. The hat adds slots 3 and 6,
 * the last of each group.
 */
const waves = { kick: 'x . . x . .', hat: 'o . o o . o', stick: '. . . x . .' };
/**
 * Notes on 1 and 4 with the kick, each cut off by a rest on the third slot of its group.
 */
const stamp = bass('1 - . 5 - .', { strength: 84 });
/**
 * Short chords on slots 1, 3, 4 and 6, the same four as the hat in waves.
 */
const squeeze = chords('x . x x . x', { middle: 60, strength: 58, legato: 0.5 });

/**
 * The accordion has two jobs: it plays squeeze behind the others, or takes the melody itself in
 * the first sail section, in boat and in the last section. A section gives each seat one part, so
 * squeeze drops out whenever it leads. The two lamp sections and boat replace stamp with long held
 * bass notes. The whistle doubles haul with a shift of 12 early on, but plays it unshifted when it
 * leads alone later.
 */
export const tune = {
  tempo: 190,
  beats: 3,
  seats: {
    fiddle: { instrument: 'violin', volume: 74, pan: 76, room: 55 },
    accordion: { instrument: 'accordion', volume: 64, pan: 44, room: 50 },
    whistle: { instrument: 'recorder', volume: 72, pan: 86, room: 60 },
    banjo: { instrument: 'banjo', volume: 66, pan: 34 },
    bells: { instrument: 'glockenspiel', volume: 92, pan: 92, room: 60 },
    strings: { instrument: 'strings', volume: 60, room: 75 },
    bass: { instrument: 'bass', volume: 58 },
    drums: { instrument: 'roomDrums', volume: 58, room: 40 },
  },
  sections: [
    { chords: 'Dm | C | Dm | Am', accordion: squeeze, bass: stamp, drums: drums({ kick: 'x . . x . .' }) },
    { chords: rocks, fiddle: line(haul, { strength: 82 }), accordion: squeeze, bass: stamp, drums: drums(waves) },
    {
      chords: rocks,
      fiddle: line(haul, { strength: 82 }),
      whistle: line(haul, { shift: 12, strength: 56 }),
      banjo: broken('1 3 2 4 3 2', { middle: 64, strength: 66 }),
      accordion: squeeze,
      bass: stamp,
      drums: drums(waves),
    },
    {
      chords: sail,
      accordion: line(wind, { strength: 84, third: 3 }),
      banjo: broken('1 3 2 4 3 2', { middle: 64, strength: 66 }),
      bass: stamp,
      drums: drums(waves),
    },
    {
      chords: lamp,
      whistle: line(beam, { strength: 78 }),
      strings: chords('x - - - - -', { middle: 60, strength: 58, legato: 1 }),
      bells: broken('. 2 3 4 3 2', { middle: 78, strength: 50 }),
      bass: bass('1 - - - - -', { strength: 72 }),
      drums: drums({ hat: 'o . . o . .' }),
    },
    {
      chords: lamp,
      fiddle: line(beam, { strength: 80, third: 3 }),
      strings: chords('x - - - - -', { middle: 60, strength: 58, legato: 1 }),
      banjo: broken('1 3 2 4 3 2', { middle: 64, strength: 58 }),
      bass: bass('1 - - 5 - -', { strength: 74 }),
      drums: drums({ kick: 'x . . . . .', hat: 'o . o o . o' }),
    },
    {
      chords: sail,
      fiddle: line(wind, { strength: 80 }),
      whistle: line(wind, { strength: 62 }),
      accordion: squeeze,
      banjo: broken('1 3 2 4 3 2', { middle: 64, strength: 62 }),
      bass: stamp,
      drums: drums(waves),
    },
    {
      chords: boat,
      accordion: line(yarn, { strength: 82 }),
      banjo: broken('1 3 2 4 3 2', { middle: 62, strength: 60 }),
      bass: bass('1 - - 5 - -', { strength: 76 }),
      drums: drums({ kick: 'x . . . . .', hat: 'o . o o . o' }),
    },
    {
      chords: rocks,
      whistle: line(haul, { strength: 76 }),
      banjo: broken('1 3 2 4 3 2', { middle: 64, strength: 64 }),
      bass: stamp,
      drums: drums({ kick: 'x . . x . .', hat: 'o . o o . o' }),
    },
    {
      chords: sail,
      fiddle: line(wind, { strength: 82, third: 3 }),
      accordion: squeeze,
      bass: stamp,
      drums: drums(waves),
    },
    {
      chords: rocks,
      fiddle: line(haul, { strength: 84, third: 3 }),
      accordion: line(haul, { shift: -12, strength: 74 }),
      banjo: broken('1 3 2 4 3 2', { middle: 64, strength: 66 }),
      bass: stamp,
      drums: drums(waves),
    },
  ],
};
