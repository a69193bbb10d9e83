// The salon plays, the customer stares.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, chords, drums, line } from '../studio/players.mjs';

/**
 * swing stands after ...CLIP so that this value holds whatever the clip settings bring. The
 * clarinet moves its G5 E5 figure down a step to F5 D5 for Dm7, then leaves bar 6 to the
 * accompaniment.
 */
export const tune = {
  ...CLIP,
  swing: 0.62,
  seats: {
    ...seats,
    clarinet: { instrument: 'clarinet', volume: 88, pan: 56, room: 50 },
    piano: { instrument: 'piano', volume: 78, pan: 40 },
  },
  sections: [
    {
      chords: 'C6 | A7 | Dm7 | G7 | C6 | Am',
      clarinet: line(
        `G5 - E5 . G5 - E5 . | G5 - A5 G5 E5 - C#5 - | F5 - D5 . F5 - D5 . | F5 - G5 F5 D5 - B4 - |
        E5 G5 C6 - - - . . | . . . . . . . .`,
        { strength: 78 },
      ),
      piano: chords('. . x . . . x .', { middle: 60, legato: 0.4 }),
      bass: bass('1 . . . 5 . . .'),
      drums: drums({ ride: 'x . x o x . x o', pedal: '. . x . . . x .' }),
    },
    jingle,
  ],
};
