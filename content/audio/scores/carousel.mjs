// Noon on the pier: a carousel waltz for accordion, whistle and musical box, with a tuba that is a little full of ice cream.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * Sixteen bars, one chord to a bar. The tune scoops is written against exactly these sixteen, so a
 * bar added or taken out here has to be matched there.
 */
const pier = 'F | F | Dm | Dm | Gm7 | C7 | F | C7 | F | F | Bb | Bb | Gm7 | C7 | F | F';
/**
 * Six slots to a bar for three beats, so two slots make a beat. Notes, dashes and dots each take
 * one: 'C5 - - - A4 -' counts six.
 */
const scoops = `
  C5 - F5 - A5 - | G5 - F5 - C5 - | D5 - F5 - A5 - | G5 - F5 - D5 - |
  Bb4 - D5 - G5 - | F5 - E5 - D5 - | C5 - - - A4 - | C5 - - - . . |
  C5 - F5 - A5 - | C6 - A5 - F5 - | D5 - F5 - Bb5 - | A5 - G5 - F5 - |
  D5 - G5 - Bb5 - | A5 - G5 - E5 - | F5 - - - C5 - | F5 - - - . .`;

const sea = 'Bb | C | Am | Dm | Gm | C7 | F | F7 | Bb | C | Am | D7 | Gm7 | C7 | F | C7';
/**
 * Accidentals follow the chords in sea: Eb5 in bar 8 is the seventh of F7, and F#5 in bar 12 the
 * third of D7.
 */
const sails = `
  D5 - - - F5 - | E5 - - - G5 - | C5 - - - E5 - | A5 - F5 - D5 - |
  Bb5 - - - A5 G5 | G5 - F5 - E5 - | F5 - - - - - | Eb5 - - - . . |
  D5 - - - F5 - | E5 - - - G5 - | C6 - A5 - E5 - | F#5 - A5 - C6 - |
  Bb5 - G5 - D5 - | E5 - G5 - Bb5 - | A5 - - - F5 - | G5 - E5 - C5 -`;

/**
 * Only eight bars, half the length of pier and sea. The closing C7 leads into the F that opens
 * pier in the next section.
 */
const crab = 'Dm | Dm | A7 | A7 | Gm | A7 | Dm | C7';
const sideways = `
  D5 . A4 . D5 . | F5 . E5 . D5 . | C#5 . A4 . C#5 . | E5 . D5 . C#5 . |
  Bb4 . D5 . G5 . | E5 . C#5 . A4 . | D5 . F5 . A5 . | G5 . E5 . C5 .`;

const turning = { kick: 'x . . . . .', hat: '. . o . o .' };
/**
 * A two-bar cell, so it wants an even number of bars: it fits twice into the four-bar opening,
 * four times into crab and eight times into pier.
 */
const oom = bass('1 - . . . . | 5 - . . . .', { strength: 80 });
/**
 * Strikes on slots 3 and 5, the second and third beats, which oom leaves empty. Together they make
 * the oom-pah-pah; move one and the waltz step goes.
 */
const pahPah = chords('. . x . x .', { middle: 62, strength: 58, legato: 0.45 });

/**
 * Apart from chords, the keys of a section are names from seats, so a renamed seat must be renamed
 * in the sections too. The bars add up to 4 + 16 + 16 + 16 + 8 + 16 = 76.
 */
export const tune = {
  tempo: 172,
  beats: 3,
  seats: {
    whistle: { instrument: 'recorder', volume: 78, pan: 76, room: 60 },
    accordion: { instrument: 'accordion', volume: 66, pan: 44, room: 50 },
    box: { instrument: 'musicBox', volume: 104, pan: 88, room: 60 },
    xylophone: { instrument: 'xylophone', volume: 84, pan: 34 },
    bassoon: { instrument: 'bassoon', volume: 78, pan: 52, room: 45 },
    pizzicato: { instrument: 'pizzicato', volume: 98, pan: 60, room: 50 },
    strings: { instrument: 'strings', volume: 56, room: 75 },
    tuba: { instrument: 'tuba', volume: 74, pan: 60, room: 40 },
    drums: { instrument: 'brushDrums', volume: 62, room: 30 },
  },
  sections: [
    {
      chords: 'F | C7 | F | C7',
      box: broken('1 2 3 4 3 2', { middle: 74, strength: 72 }),
      tuba: oom,
      accordion: pahPah,
      drums: drums({ hat: '. . o . o .' }),
    },
    { chords: pier, whistle: line(scoops, { strength: 80 }), accordion: pahPah, tuba: oom, drums: drums(turning) },
    {
      chords: pier,
      whistle: line(scoops, { strength: 76 }),
      box: line(scoops, { shift: 12, strength: 60 }),
      pizzicato: line(scoops, { strength: 70, third: 3 }),
      accordion: pahPah,
      tuba: oom,
      drums: drums(turning),
    },
    {
      chords: sea,
      accordion: line(sails, { strength: 84 }),
      strings: chords('x - - - - -', { middle: 60, strength: 54, legato: 1 }),
      box: broken('. 2 3 4 3 2', { middle: 76, strength: 56 }),
      tuba: bass('1 - - - . .', { strength: 72 }),
      drums: drums({ hat: 'o . o . o .' }),
    },
    {
      chords: crab,
      xylophone: line(sideways, { strength: 84 }),
      bassoon: line(sideways, { shift: -12, strength: 78, legato: 0.5 }),
      pizzicato: pahPah,
      tuba: oom,
      drums: drums({ kick: 'x . . . . .', stick: '. . x . x .' }),
    },
    {
      chords: pier,
      accordion: line(scoops, { strength: 80, third: 3 }),
      whistle: line(scoops, { shift: 12, strength: 58 }),
      box: broken('1 2 3 4 3 2', { middle: 76, strength: 54 }),
      strings: chords('x - - - - -', { middle: 60, strength: 48, legato: 1 }),
      pizzicato: pahPah,
      tuba: oom,
      drums: drums(turning),
    },
  ],
};
