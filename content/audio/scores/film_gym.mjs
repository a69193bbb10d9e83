// Whoever hears this wants to carry something upstairs.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, chords, drums, line } from '../studio/players.mjs';

/**
 * The trumpet keeps to notes of the chord in all six bars, so new chords need new notes. The organ
 * hits slots 1, 4 and 7, a grouping of 3 + 3 + 2 against the steady bass on all eight.
 */
export const tune = {
  ...CLIP,
  seats: {
    ...seats,
    trumpet: { instrument: 'trumpet', volume: 78, pan: 60, room: 50 },
    organ: { instrument: 'organ', volume: 56, pan: 36 },
  },
  sections: [
    {
      chords: 'Am | F | C | G | F | G7',
      trumpet: line('A4 . A4 A4 C5 - . . | F4 . F4 A4 C5 - . . | G4 . G4 C5 E5 - . . | D5 - B4 - G4 - . . | A4 . C5 . F5 - - - | G5 - - - - - . .', {
        strength: 84,
      }),
      organ: chords('x . . x . . x .', { middle: 62, strength: 62, legato: 0.6 }),
      bass: bass('1 1 1 1 1 1 5 5'),
      drums: drums({ kick: 'x . . x x . . .', snare: '. . x . . . x .', hat: 'x o x o x o x o' }),
    },
    jingle,
  ],
};
