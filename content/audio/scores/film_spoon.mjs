// A spoon that cannot stop: round and round, a little faster than anybody asked for.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, broken, drums, line } from '../studio/players.mjs';

/**
 * Exactly one bar of eight slots without a bar line, so whoever inserts it must supply the
 * separators.
 */
const round = 'E5 F5 G5 F5 E5 F5 G5 F5';

/**
 * The xylophone leaves no slot free until bar 6. Bar 3 is the same wheel one step higher, F5 G5 A5
 * G5, to suit the change from C to F.
 */
export const tune = {
  ...CLIP,
  seats: {
    ...seats,
    xylophone: { instrument: 'xylophone', volume: 104, pan: 72 },
    pizzicato: { instrument: 'pizzicato', volume: 112, pan: 50, room: 50 },
  },
  sections: [
    {
      chords: 'C | C | F | F | G7 | Am',
      xylophone: line(
        `${round} | ${round} | F5 G5 A5 G5 F5 G5 A5 G5 | F5 A5 C6 A5 F5 A5 C6 A5 |
        G5 A5 B5 A5 G5 B5 D6 B5 | A5 - . . . . E5 -`,
        { strength: 76, legato: 0.6 },
      ),
      pizzicato: broken('1 . 3 . 2 . 3 .', { middle: 58, strength: 74 }),
      bass: bass('1 . . . 5 . . .'),
      drums: drums({ shaker: 'x o x o x o x o', stick: '. . x . . . x .' }),
    },
    jingle,
  ],
};
