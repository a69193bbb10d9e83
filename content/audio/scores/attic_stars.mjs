// Under the roof at night: a music box counts the stars and loses its place now and then.

import { bass, broken, chords, line } from '../studio/players.mjs';

/**
 * Eight bars, matched one for one by the melody below, which has eight marks to a bar. Where two
 * chords share a bar, as in Dm7 G7, each gets half of it. A change in length must be made in both
 * strings.
 */
const window = 'Cmaj7 | Em7 | Fmaj7 | Fm6 | Cmaj7 | Am7 | Dm7 G7 | Cmaj7';
const counting = `
  E5 - - - G5 - B5 - | B5 - - - G5 - . . | A5 - - - E5 - C5 - | D5 - - - Ab4 - . . |
  E5 - - - G5 - B5 - | C6 - - - A5 - E5 - | F5 - A5 - G5 - F5 - | E5 - - - - - . .`;

const owl = 'Am7 | D7 | Gmaj7 | Em7 | Fmaj7 | Fm6 | Em7 A7 | Dm7 G7';
const wondering = `
  C5 - E5 - A5 - G5 - | F#5 - - - D5 - A4 - | B4 - D5 - G5 - F#5 - | E5 - - - B4 - . . |
  A4 - C5 - F5 - E5 - | D5 - - - Ab5 - F5 - | G5 - E5 - C#5 - E5 - | F5 - D5 - B4 - . .`;

/**
 * The accompaniment is written once as patterns without note names, so the same three parts can
 * follow the chords of any section.
 */
const twinkling = broken('1 3 2 4 3 4 2 3', { middle: 64, strength: 50 });
const low = bass('1 - - - 5 - - -', { strength: 60 });
const night = chords('x - - - - - - -', { middle: 60, strength: 46, legato: 1 });

/**
 * Besides chords, the keys of a section must be names from seats. The first section is a four-bar
 * introduction without melody; then the two themes alternate, and each returns on another
 * instrument. That makes 4 + 4 * 8 = 36 bars, at 3 s a bar about 108 s.
 */
export const tune = {
  tempo: 80,
  beats: 4,
  seats: {
    box: { instrument: 'musicBox', volume: 104, pan: 58, room: 70 },
    celesta: { instrument: 'celesta', volume: 88, pan: 86, room: 75 },
    piano: { instrument: 'electricPiano', volume: 80, pan: 50, room: 55 },
    ocarina: { instrument: 'ocarina', volume: 56, pan: 50, room: 80 },
    strings: { instrument: 'strings', volume: 58, pan: 66, room: 85 },
    bass: { instrument: 'bass', volume: 62 },
  },
  sections: [
    { chords: 'Cmaj7 | Em7 | Fmaj7 | Fm6', piano: twinkling, bass: low },
    { chords: window, box: line(counting, { strength: 76 }), piano: twinkling, bass: low },
    { chords: owl, ocarina: line(wondering, { strength: 66 }), piano: twinkling, strings: night, bass: low },
    { chords: window, celesta: line(counting, { strength: 72, third: 3 }), piano: twinkling, strings: night, bass: low },
    { chords: owl, box: line(wondering, { strength: 72 }), piano: twinkling, strings: night, bass: low },
  ],
};
