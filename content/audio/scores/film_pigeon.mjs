// Air mail: light at the first flight, rounder at the second, and a tuba at the third.

import { CLIP, jingle, seats } from '../studio/jingle.mjs';
import { bass, chords, drums, line } from '../studio/players.mjs';

/**
 * A relay in six bars: piccolo in 1 and 2, clarinet in 3 and 4, tuba in 5 and 6. The rest bars
 * hold each entry in its place, so they must stay. The clarinet starts with the piccolo's first
 * bar an octave lower. The tuba gets its notes from line(), because bass() is already busy with
 * the shared bass seat.
 */
export const tune = {
  ...CLIP,
  seats: {
    ...seats,
    piccolo: { instrument: 'piccolo', volume: 76, pan: 78, room: 50 },
    clarinet: { instrument: 'clarinet', volume: 84, pan: 60, room: 40 },
    tuba: { instrument: 'tuba', volume: 96, pan: 46, room: 40 },
    accordion: { instrument: 'accordion', volume: 66, pan: 34 },
  },
  sections: [
    {
      chords: 'C | G7 | C | F | Dm | G7',
      piccolo: line('G6 A6 G6 E6 G6 - C6 - | D6 E6 F6 D6 B5 - G5 - | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . .', {
        strength: 72,
      }),
      clarinet: line('. . . . . . . . | . . . . . . . . | G5 A5 G5 E5 G5 - C5 - | F5 G5 A5 F5 C5 - . . | . . . . . . . . | . . . . . . . .', {
        strength: 76,
      }),
      tuba: line('. . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | D3 . F3 . A3 - D3 - | G2 - - - . . . .', {
        strength: 90,
      }),
      accordion: chords('. . x . . . x .', { middle: 62, legato: 0.4, strength: 60 }),
      bass: bass('1 . . . 5 . . .'),
      drums: drums({ kick: 'x . . . x . . .', stick: '. . x . . . x .' }),
    },
    jingle,
  ],
};
