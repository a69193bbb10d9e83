// A good dog at work. Nobody has told it when to stop.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, chords, drums, line } from '../studio/players.mjs';

/**
 * The banjo rolls three notes over eight slots, 3 + 3 + 2, so the accent keeps moving: D5 G5 B5,
 * D5 G5 B5, D5 G5. Over C and A7 the roll keeps its shape and changes its notes. Bar 6 slows down
 * to let the jingle in.
 */
export const tune = {
  ...CLIP,
  seats: {
    ...seats,
    piano: { instrument: 'honkyTonk', volume: 84, pan: 44 },
    banjo: { instrument: 'banjo', volume: 80, pan: 76 },
  },
  sections: [
    {
      chords: 'G | G | C | G | A7 | D7',
      banjo: line(
        `D5 G5 B5 D5 G5 B5 D5 G5 | B5 D6 B5 G5 E5 - D5 - | E5 G5 C6 E5 G5 C6 E5 G5 | B5 D6 B5 G5 E5 - D5 - |
        E5 A5 C#6 E5 A5 C#6 E5 A5 | F#5 - A5 - C6 - . .`,
        { strength: 76, legato: 0.7 },
      ),
      piano: chords('. . x . . . x .', { middle: 60, legato: 0.4 }),
      bass: bass('1 . . . 5 . . .'),
      drums: drums({ kick: 'x . . . x . . .', snare: '. o x o . o x o' }),
    },
    jingle,
  ],
};
