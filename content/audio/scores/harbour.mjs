// The walk again, down by the water: steel drums, a ukulele and a soft Caribbean beat.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';
import { alley, cat, corner, steps, view, walk } from './stroll.mjs';

/**
 * Eight slots to the bar, two for each of the four beats. The kick falls on slots 1, 4 and 7, a
 * 3+3+2 grouping that the bass in tide repeats, so moving a kick here means moving a bass note
 * there.
 */
const sway = {
  kick: 'x . . x . . x .',
  stick: '. . . x . . x .',
  shaker: 'x o x o x o x o',
  conga: '. . . . . . x x',
  lowBongo: '. . x . . . . .',
};
/**
 * Notes on slots 1, 4 and 7, with dashes filling the slots between. Four sections hold this same
 * value, built once when the module loads.
 */
const tide = bass('1 - - 5 - - 1 -', { strength: 80 });

/**
 * Apart from chords, the keys of a section are seat names from the table above, so renaming a seat
 * means renaming it in the sections too. The keys bass and drums do not hide the imported
 * functions of the same name. The tunes and progressions come from stroll.mjs, so an edit there is
 * heard here as well.
 */
export const tune = {
  tempo: 104,
  beats: 4,
  seats: {
    steel: { instrument: 'steelDrums', volume: 102, pan: 58, room: 45 },
    flute: { instrument: 'flute', volume: 80, pan: 78, room: 60 },
    marimba: { instrument: 'marimba', volume: 90, pan: 36 },
    ukulele: { instrument: 'ukulele', volume: 68, pan: 92 },
    guitar: { instrument: 'guitar', volume: 84, pan: 30 },
    strings: { instrument: 'strings', volume: 64, room: 70 },
    bass: { instrument: 'electricBass', volume: 70 },
    drums: { instrument: 'drums', volume: 70, room: 25 },
  },
  sections: [
    {
      chords: 'G | C | G | D7',
      ukulele: strum('D . d u . u d u'),
      marimba: broken('1 . 3 2 . 4 3 .', { middle: 67 }),
      bass: tide,
      drums: drums(sway),
    },
    {
      chords: walk,
      steel: line(steps, { strength: 80 }),
      ukulele: strum('D . d u . u d u'),
      bass: tide,
      drums: drums(sway),
    },
    {
      chords: walk,
      steel: line(steps, { strength: 80, third: 3 }),
      marimba: broken('1 . 3 2 . 4 3 .', { middle: 67, strength: 62 }),
      ukulele: strum('D . d u . u d u'),
      bass: tide,
      drums: drums(sway),
    },
    {
      chords: corner,
      flute: line(view, { strength: 78 }),
      guitar: broken('1 3 2 4 1 3 2 4', { middle: 60 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 56, legato: 1 }),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ shaker: 'x o x o x o x o', conga: '. . . x . . x x' }),
    },
    {
      chords: alley,
      marimba: line(cat, { strength: 88, third: 3 }),
      guitar: strum('. . d . . . d .', { middle: 60, strength: 62, legato: 0.4 }),
      bass: bass('1 . . . 5 . . .'),
      drums: drums(sway),
    },
    {
      chords: walk,
      steel: line(steps, { strength: 82, third: 3 }),
      flute: line(steps, { strength: 74 }),
      ukulele: strum('D . d u . u d u'),
      strings: chords('x - - - - - - -', { middle: 62, strength: 54, legato: 1 }),
      bass: tide,
      drums: drums(sway),
    },
  ],
};
