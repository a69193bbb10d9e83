// A platform where nobody minds the wait: the clock ticks on wood blocks, and a saxophone dozes off between two trains.

import { bass, chords, drums, line } from '../studio/players.mjs';

/**
 * Bar 7 changes chord halfway, from Fmaj7 to Fm6, and yawn follows it: A5 in the first half, Ab5
 * on slot 5.
 */
const bench = 'Cmaj7 | A7 | Dm7 | G7 | Cmaj7 | C7 | Fmaj7 Fm6 | Cmaj7';
const yawn = `
  E5 - - G5 B5 - G5 - | C#5 - E5 - G5 - . . | F5 - - A5 C6 - A5 - | B5 - - - G5 - F5 - |
  E5 - - G5 B5 - G5 - | Bb5 - - G5 E5 - . . | A5 - F5 - Ab5 - D5 - | E5 - - - . . . .`;

/**
 * The last two bars hold two chords each, and the final G7 leads back to the Cmaj7 of bench.
 */
const timetable = 'Dm7 | G7 | Em7 | A7 | Dm7 | G7 | Em7 A7 | Dm7 G7';
/**
 * Bar 7 reaches C#5 on slot 7, inside the A7 half, and bar 8 reaches B4 on slot 5, where G7
 * begins. Both are the thirds of those chords.
 */
const delay = `
  F5 - A5 - C6 - A5 - | B5 - G5 - D5 - . . | E5 - G5 - B5 - G5 - | C#5 - E5 - A5 - . . |
  D5 - F5 - A5 - C6 - | B5 - - A5 G5 - F5 - | G5 - B5 - A5 - C#5 - | D5 - F5 - B4 - . .`;

/**
 * High and low blocks take turns on slots 1, 3, 5 and 7, which gives one even tick per beat.
 */
const clock = { highBlock: 'x . . . x . . .', lowBlock: '. . x . . . x .', brush: '. . o . . . o .' };
/**
 * Four tokens instead of eight, so each lasts a full beat: the first note holds for two beats,
 * then one note each on beats three and four.
 */
const slow = bass('1 - 5 a', { strength: 70 });
const soft = chords('x - - . . x - .', { middle: 60, strength: 56, legato: 0.9 });

/**
 * Sax and vibraphone swap tunes: the sax opens yawn and the vibraphone repeats it, while delay
 * goes the other way round. The sax takes both with a shift of -12.
 */
export const tune = {
  tempo: 86,
  beats: 4,
  swing: 0.62,
  seats: {
    sax: { instrument: 'tenorSax', volume: 64, pan: 54, room: 70 },
    vibes: { instrument: 'vibraphone', volume: 98, pan: 82, room: 65 },
    piano: { instrument: 'piano', volume: 78, pan: 40, room: 50 },
    strings: { instrument: 'strings', volume: 54, pan: 66, room: 80 },
    bass: { instrument: 'bass', volume: 78 },
    drums: { instrument: 'brushDrums', volume: 56, room: 40 },
  },
  sections: [
    { chords: 'Cmaj7 | A7 | Dm7 | G7', piano: soft, bass: slow, drums: drums(clock, { strength: 62 }) },
    { chords: bench, sax: line(yawn, { shift: -12, strength: 72 }), piano: soft, bass: slow, drums: drums(clock, { strength: 62 }) },
    { chords: timetable, vibes: line(delay, { strength: 78 }), piano: soft, bass: slow, drums: drums(clock, { strength: 62 }) },
    { chords: bench, vibes: line(yawn, { strength: 78, third: 3 }), piano: soft, strings: chords('x - - - - - - -', { middle: 62, strength: 46, legato: 1 }), bass: slow, drums: drums(clock, { strength: 62 }) },
    { chords: timetable, sax: line(delay, { shift: -12, strength: 72 }), piano: soft, bass: slow, drums: drums(clock, { strength: 62 }) },
  ],
};
