// The wind rises. Then it is quiet, and somebody has new hair.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * Whatever follows ...CLIP wins over it, so seats must spread the shared ones in again; bass and
 * drums are not listed here and rely on that. The whistle is silent in bars 1 and 6. Its G#5 in
 * bar 4 is the third of E7 and settles on A5.
 */
export const tune = {
  ...CLIP,
  seats: {
    ...seats,
    whistle: { instrument: 'whistle', volume: 60, pan: 70, room: 80 },
    guitar: { instrument: 'cleanGuitar', volume: 84, pan: 40 },
    strings: { instrument: 'strings', volume: 70, room: 70 },
  },
  sections: [
    {
      chords: 'Am | Am | F | E7 | Am | C',
      whistle: line(
        `. . . . . . . . | E5 - - - - - F5 - | A5 - - - C6 - - - | E6 - - - G#5 - - - | A5 - . . . . . . | . . . . . . . .`,
        { strength: 72, legato: 1 },
      ),
      guitar: broken('1 3 2 3 4 3 2 3', { middle: 58, strength: 74 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 58, legato: 1 }),
      bass: bass('1 . 1 . 5 . 1 .'),
      drums: drums({ hat: 'x o x o x o x o', kick: 'x . . o x . . .', snare: '. . x . . . x .' }),
    },
    jingle,
  ],
};
