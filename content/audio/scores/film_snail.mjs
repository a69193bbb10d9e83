// No hurry. Really none.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, chords, drums, line } from '../studio/players.mjs';

/**
 * The bassoon has one or two notes to a bar. The music box enters just for the two Am bars, and
 * its E6, C6, A5 spell that chord; the rest bars around it keep it there. Guitar and stick share
 * slots 1, 4 and 7.
 */
export const tune = {
  ...CLIP,
  seats: {
    ...seats,
    bassoon: { instrument: 'bassoon', volume: 92, pan: 54, room: 50 },
    guitar: { instrument: 'guitar', volume: 82, pan: 38 },
    musicBox: { instrument: 'musicBox', volume: 80, pan: 84, room: 70 },
  },
  sections: [
    {
      chords: 'C | C | Am | Am | Dm7 | G7',
      bassoon: line('C3 - - - - - E3 - | G3 - - - - - - - | A3 - - - - - G3 - | E3 - - - - - - - | D3 - - - F3 - - - | G3 - - - - - . .', {
        strength: 84,
        legato: 1,
      }),
      guitar: chords('x . . x . . x .', { middle: 62, strength: 62, spread: 0.012 }),
      musicBox: line('. . . . . . . . | . . . . . . . . | E6 - - - C6 - - - | A5 - - - - - - - | . . . . . . . . | . . . . . . . .', {
        strength: 66,
      }),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ shaker: 'o . o . o . o .', stick: 'x . . x . . x .' }),
    },
    jingle,
  ],
};
