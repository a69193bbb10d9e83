// Hallowe'en for the very young: tiptoes, a ghost that whistles, a pumpkin that cannot dance.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * Only the seventh bar leaves for E7, and tiptoe outlines it there with E5, G#5 and B5.
 */
const night = 'Am | Am | Dm | Am | F | Dm6 | E7 | Am';
/**
 * A dot after a note keeps it one slot long, and a dash makes it two. The dashes mark the D#5 to
 * E5 slides and the landings, so swapping dots for dashes would lose the tiptoe.
 */
const tiptoe = `
  A4 . C5 . E5 . C5 . | D#5 - E5 . C5 . A4 . | D5 . F5 . A5 . F5 . | E5 - D#5 - E5 - . . |
  F5 . A5 . C6 . A5 . | B5 - A5 . F5 . D5 . | E5 . G#5 . B5 . G#5 . | A5 - . E5 A4 - . .`;
/**
 * Ends on B7 and E7, which lead to the Am at the start of night.
 */
const moon = 'Dm | Am | E7 | Am | Dm | Am | B7 | E7';
/**
 * Mostly four-slot notes, the opposite of tiptoe. Bar 7 spells B7 with F#5, D#5 and B4, so it
 * depends on that chord staying in moon.
 */
const ghost = `
  A5 - - - F5 - - - | E5 - - - C5 - - - | B4 - - - D5 - E5 - | C5 - - - - - . . |
  A5 - - - F5 - - - | E5 - - - A5 - - - | F#5 - - - D#5 - B4 - | G#4 - B4 - E5 - . .`;

/**
 * Hits only on slots 1, 3, 5 and 7, low and high blocks in turn, which leaves the even slots
 * empty.
 */
const bones = { highBlock: '. . x . . . x .', lowBlock: 'x . . . x . . .', shaker: 'o . o . o . o .' };

/**
 * A player function is not bound to the seat of the same name: in the last section the bassoon
 * gets its part from bass(), with its own lowest of 40, next to the real bass. In the third
 * section it carries tiptoe with a shift of -24 under the unshifted xylophone. The constant ghost
 * and the seat ghost are separate things that share a name.
 */
export const tune = {
  tempo: 116,
  beats: 4,
  swing: 0.6,
  seats: {
    pizzicato: { instrument: 'pizzicato', volume: 122, pan: 56, room: 60 },
    bassoon: { instrument: 'bassoon', volume: 78, pan: 42, room: 50 },
    xylophone: { instrument: 'xylophone', volume: 108, pan: 86 },
    ghost: { instrument: 'whistle', volume: 56, pan: 70, room: 95 },
    celesta: { instrument: 'celesta', volume: 86, pan: 92, room: 70 },
    strings: { instrument: 'strings', volume: 62, room: 80 },
    bass: { instrument: 'bass', volume: 64 },
    drums: { instrument: 'drums', volume: 66, room: 40 },
  },
  sections: [
    {
      chords: 'Am | F | Am | E7',
      celesta: broken('1 3 2 4 3 2 4 3', { middle: 74, strength: 56 }),
      bass: bass('1 . . . . . . .'),
      drums: drums(bones),
    },
    {
      chords: night,
      pizzicato: line(tiptoe, { strength: 88, legato: 0.6 }),
      bass: bass('1 . . . 5 . . .'),
      drums: drums(bones),
    },
    {
      chords: night,
      bassoon: line(tiptoe, { shift: -24, strength: 88, legato: 0.7 }),
      xylophone: line(tiptoe, { strength: 70, legato: 0.6 }),
      pizzicato: chords('. . x . . . x .', { middle: 64, legato: 0.4 }),
      bass: bass('1 . . . 5 . n .'),
      drums: drums({ ...bones, kick: 'x . . . x . . .' }),
    },
    {
      chords: moon,
      ghost: line(ghost, { strength: 76, legato: 1 }),
      strings: chords('x - - - - - - -', { middle: 60, strength: 62, legato: 1 }),
      celesta: broken('1 3 2 4 3 2 4 3', { middle: 74, strength: 52 }),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ shaker: 'o . o . o . o .' }),
    },
    {
      chords: night,
      pizzicato: line(tiptoe, { strength: 90, legato: 0.6, third: 3 }),
      bassoon: bass('1 . 5 . 1 . 5 .', { lowest: 40, strength: 78, legato: 0.6 }),
      celesta: line(tiptoe, { strength: 54 }),
      bass: bass('1 . . . 5 . n .'),
      drums: drums({ ...bones, kick: 'x . . . x . . .', tambourine: '. . x . . . x .' }),
    },
  ],
};
