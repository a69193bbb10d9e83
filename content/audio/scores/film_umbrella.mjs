// A song for sunny days. It goes on although it rains.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, drums, line, strum } from '../studio/players.mjs';

/**
 * Whistle and celesta take turns. The celesta slips in on slot 5 of bar 2, under the last whistle
 * note, and goes on through bar 5; the whistle returns in bar 6. Its notes follow the chords, such
 * as B5 D6 G6 over G7.
 */
export const tune = {
  ...CLIP,
  seats: {
    ...seats,
    whistle: { instrument: 'whistle', volume: 62, pan: 66, room: 50 },
    ukulele: { instrument: 'ukulele', volume: 92, pan: 42 },
    celesta: { instrument: 'celesta', volume: 84, pan: 86, room: 70 },
  },
  sections: [
    {
      chords: 'C | Am | F | G7 | C | F',
      whistle: line('E5 G5 - E5 G5 - A5 G5 | E5 - - C5 - - . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | A5 C6 - A5 G5 - F5 -', {
        strength: 74,
      }),
      ukulele: strum('D . d u . u d u'),
      celesta: line('. . . . . . . . | . . . . E6 . C6 . | A5 . C6 . F6 . C6 . | B5 . D6 . G6 . D6 . | C6 . E6 . G6 . E6 . | . . . . . . . .', {
        strength: 60,
      }),
      bass: bass('1 - - 5 1 - . .'),
      drums: drums({ shaker: 'x o x o x o x o', kick: 'x . . . x . . .' }),
    },
    jingle,
  ],
};
