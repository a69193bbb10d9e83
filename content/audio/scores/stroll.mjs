// A walk from one restaurant to the next. Also played on other instruments, for the second part of town.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

/**
 * `line` throws unless a melody has as many bars as its chords, here eight. The bass's "n" skips
 * notes found in a single chord of the row: in bar 1 it goes from D to A, not F#, before the next
 * G.
 */
export const walk = 'G | G | C | G | Em | A7 | D7 | G';
/**
 * The rests that close bars 2, 4 and 8 leave room for the bells, which answer there with G5 B5, B5
 * D6 and D6 G6, an octave up. For D5 over G, `third: 3` adds B4 below; `third: 4` starts lower and
 * lands on G4.
 */
export const steps = `
  D5 - B4 D5 G4 - B4 - | D5 - E5 D5 B4 - . . | E5 - C5 E5 G4 - C5 - | D5 - B4 - G4 - . . |
  G5 - E5 G5 B4 - E5 - | G5 - E5 - C#5 - E5 - | D5 - F#5 - A5 - F#5 - | G5 - . D5 G4 - . .`;
/**
 * Two chords share a bar evenly: in bar 7, E7 begins at place 0.5.
 */
export const corner = 'C | D | Bm7 | Em | C | D7 | G E7 | A7 D7';
/**
 * Bar 7 turns at that half: E5 and G#5 belong to E7, and the bassoon's line has the same turn.
 */
export const view = `
  E5 - - G5 E5 - C5 - | F#5 - - A5 F#5 - D5 - | D5 - F#5 - A5 - F#5 - | G5 - - - E5 - . . |
  E5 - - G5 E5 - C5 - | F#5 - A5 F#5 D5 - C5 - | B4 - D5 - E5 - G#5 - | A5 - G5 E5 D5 - . .`;
/**
 * The closing D7 leads to the G that opens `walk` again.
 */
export const alley = 'Em | B7 | Em | E7 | Am | Em | A7 | D7';
/**
 * The bassoon and the pizzicato play this together, 12 keys apart. G#4 and C#5 are the thirds of
 * E7 and A7 and have to change with them.
 */
export const cat = `
  E4 . G4 . B4 . G4 . | F#4 . A4 . B4 - . . | E4 . G4 . B4 . E5 . | D5 - B4 - G#4 - . . |
  A4 . C5 . E5 . C5 . | B4 . G4 . E4 - . . | A4 . C#5 . E5 . G5 . | F#5 - - - D5 - . .`;

/**
 * One bar, repeated through a section. At strength 74 an "o" comes out at 50. Adding a tambourine
 * by spreading makes a new object, so this one stays unchanged.
 */
const march = { kick: 'x . . . x . . .', stick: '. . x . . . x .', hat: '. . o . . . o o' };

/**
 * A seat plays where a section has a player under the same key and rests elsewhere. A bar lasts 60
 * / 112 * 4 = 2.14 s, so the 44 bars make a round of about 94 s. The swing moves the middle of a
 * beat from 0.5 to 0.6.
 */
export const tune = {
  tempo: 112,
  beats: 4,
  swing: 0.6,
  seats: {
    clarinet: { instrument: 'clarinet', volume: 88, pan: 54, room: 50 },
    whistle: { instrument: 'recorder', volume: 70, pan: 80, room: 60 },
    bassoon: { instrument: 'bassoon', volume: 80, pan: 40, room: 45 },
    marimba: { instrument: 'marimba', volume: 98, pan: 84 },
    bells: { instrument: 'glockenspiel', volume: 108, pan: 92 },
    banjo: { instrument: 'ukulele', volume: 72, pan: 36 },
    pizzicato: { instrument: 'pizzicato', volume: 102, pan: 64, room: 50 },
    bass: { instrument: 'bass', volume: 70 },
    drums: { instrument: 'brushDrums', volume: 62, room: 25 },
  },
  sections: [
    {
      chords: 'G | C/G | G | D7',
      pizzicato: chords('. . x . . . x .', { middle: 64, legato: 0.4 }),
      bass: bass('1 . . . 5 . . .'),
      banjo: strum('. . d . . . d u'),
      drums: drums({ hat: '. . o . . . o o', stick: '. . x . . . x .' }),
    },
    {
      chords: walk,
      clarinet: line(steps, { strength: 82, legato: 0.8 }),
      pizzicato: chords('. . x . . . x .', { middle: 64, legato: 0.4 }),
      bass: bass('1 . . . 5 . . .'),
      banjo: strum('. . d . . . d u'),
      drums: drums(march),
    },
    {
      chords: walk,
      clarinet: line(steps, { strength: 82, legato: 0.8 }),
      marimba: line(steps, { strength: 76, third: 3 }),
      bells: line(
        `
        . . . . . . . . | . . . . . . G5 B5 | . . . . . . . . | . . . . . . B5 D6 |
        . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . D6 G6`,
        { shift: 12, strength: 54 },
      ),
      pizzicato: chords('. . x . . . x .', { middle: 62, legato: 0.4 }),
      bass: bass('1 . . . 5 . n .'),
      banjo: strum('. . d . . . d u'),
      drums: drums(march),
    },
    {
      chords: corner,
      whistle: line(view, { strength: 76 }),
      bassoon: line(
        `
        C3 - - . E3 - G3 - | D3 - - . F#3 - A3 - | B2 - - . D3 - F#3 - | E3 - - . B2 - . . |
        C3 - - . E3 - G3 - | D3 - - . F#3 - A3 - | G3 - B3 - E3 - G#3 - | A3 - C#4 - D4 - . .`,
        { strength: 78, legato: 0.8 },
      ),
      banjo: strum('d . d u d . d u'),
      marimba: broken('1 3 2 3 1 3 2 3', { middle: 68, strength: 58 }),
      bass: bass('1 . . . 5 . . .'),
      drums: drums({ ...march, tambourine: '. . x . . . x .' }),
    },
    {
      chords: alley,
      bassoon: line(cat, { shift: -12, strength: 88, legato: 0.7 }),
      pizzicato: line(cat, { strength: 82, legato: 0.6 }),
      bells: line(
        `
        . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . B5 E6 |
        . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . A5 - D6 -`,
        { shift: 12, strength: 54 },
      ),
      bass: bass('1 . . . . . . .'),
      drums: drums({ lowBlock: 'x . . . x . . .', highBlock: '. . x . . . x .' }, { strength: 62 }),
    },
    {
      chords: walk,
      clarinet: line(steps, { strength: 84, legato: 0.8 }),
      whistle: line(steps, { strength: 66, third: 4 }),
      marimba: broken('1 3 2 3 1 3 2 3', { middle: 68, strength: 56 }),
      pizzicato: chords('. . x . . . x .', { middle: 62, legato: 0.4 }),
      bass: bass('1 . . . 5 . n .'),
      banjo: strum('d . d u d . d u'),
      drums: drums({ ...march, tambourine: '. . x . . . x .' }),
    },
  ],
};
