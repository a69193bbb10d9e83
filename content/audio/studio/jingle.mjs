// The end of every clip of the street: here is what it was all about.

import { bass, chords, drums, line } from './players.mjs';

/** Eight bars of 1.875 seconds are a clip; the last picture comes with the seventh. */
export const CLIP = { tempo: 128, beats: 4 };

export const seats = {
  bells: { instrument: 'glockenspiel', volume: 88, pan: 80 },
  brass: { instrument: 'horns', volume: 74, pan: 44, room: 50 },
  bass: { instrument: 'bass', volume: 84 },
  drums: { instrument: 'roomDrums', volume: 70, room: 25 },
};

export const jingle = {
  chords: 'F G7 | C',
  bells: line('. . A5 C6 B5 D6 - G5 | C6 - - - . . . .', { strength: 78 }),
  brass: chords('. . x - x - - - | x - - - . . . .', { middle: 62, strength: 74 }),
  bass: bass('. . 1 - 1 - - - | 1 - - - . . . .'),
  drums: drums({ kick: '. . x . x . . . | x . . . . . . .', crash: '. . . . . . . . | x . . . . . . .' }),
};
