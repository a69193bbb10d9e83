// The theme of the game: the doors of the diner swing open.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

/**
 * The bass notes after the slashes help the progression step down, C, B, A, before it reaches F.
 * The seventh bar holds two chords.
 */
const verse = 'C | G/B | Am | F | C/E | F | Dm7 G7 | C';
/**
 * Bar 2 ends with a G4 on slot 8 that leads into bar 3. In bar 7 the D5 and B4 from slot 5 on are
 * notes of G7, the second chord of that bar.
 */
const theme = `
  E5 - D5 C5 G4 - C5 D5 | E5 - - D5 D5 - . G4 | C5 - B4 C5 E5 - A5 - | G5 - F5 E5 F5 - . . |
  E5 - D5 C5 G4 - C5 E5 | A5 - G5 F5 A5 - G5 F5 | F5 - E5 F5 D5 - B4 D5 | C5 - - - . . . .`;
/**
 * Speaks where theme pauses: the tail of bars 2 and 4, and the end of bar 8 after the final C5.
 * The other five bars are silent but must stay, since they keep the replies in their places.
 */
const answer = `
  . . . . . . . . | . . . . . G5 F5 D5 | . . . . . . . . | . . . . . C6 A5 F5 |
  . . . . . . . . | . . . . . . . . | . . . . . . . . | . . G5 - E5 - C5 -`;

const bridge = 'F | G | Em7 | Am | Dm7 | G7 | C | G7';
/**
 * The last bar rests on slot 5 and then climbs G4, A4, B4 over G7, leading back into the verse.
 */
const song = `
  A5 - - G5 F5 - A5 - | B5 - - A5 G5 - . G5 | G5 - - E5 D5 - E5 - | C5 - - - . . E5 - |
  F5 - - E5 D5 - F5 - | G5 - F5 E5 D5 - B4 - | E5 - - D5 E5 - G5 - | G5 - - - . G4 A4 B4`;

/**
 * Snare and tambourine strike together on slots 3 and 7. The light kit below has a stick on those
 * same slots, so the backbeat stays put when this fuller one takes over.
 */
const beat = {
  kick: 'x . . o x . . .',
  snare: '. . x . . . x .',
  hat: 'x o x o x o x o',
  tambourine: '. . x . . . x .',
};
const light = { kick: 'x . . . x . . .', stick: '. . x . . . x .', shaker: 'x o x o x o x o' };

/**
 * The crash row in the bridge is written for eight bars: one full bar with a single hit, then
 * seven bars holding one rest each. That gives one crash at the start of the section; a one-bar
 * pattern like the rows beside it would not say which bar to strike in. If the bridge changes
 * length, this row has to follow. The theme grows by stacking: marimba alone, then with flute, and
 * at the end with horns shifted by -12 and bells by 12.
 */
export const tune = {
  tempo: 122,
  beats: 4,
  seats: {
    marimba: { instrument: 'marimba', volume: 104, pan: 54 },
    bells: { instrument: 'glockenspiel', volume: 96, pan: 86 },
    flute: { instrument: 'flute', volume: 84, pan: 74, room: 60 },
    horns: { instrument: 'horns', volume: 74, pan: 40, room: 70 },
    strings: { instrument: 'strings', volume: 74, pan: 64, room: 70 },
    ukulele: { instrument: 'ukulele', volume: 82, pan: 92 },
    piano: { instrument: 'piano', volume: 72, pan: 34 },
    bass: { instrument: 'bass', volume: 86 },
    drums: { instrument: 'roomDrums', volume: 72, room: 25 },
  },
  sections: [
    {
      chords: 'C | F/C | C | G7sus4 G7',
      marimba: broken('1 2 3 4 5 4 3 2', { middle: 70, strength: 72 }),
      ukulele: strum('D . d u . u d u'),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ shaker: 'x o x o x o x o', kick: 'x . . . x . . .' }),
      bells: line('. . . . . . G5 - | . . . . . . A5 - | . . . . . . G5 - | . . . . D6 - - -', {
        shift: 12,
        strength: 60,
      }),
    },
    {
      chords: verse,
      marimba: line(theme, { strength: 92 }),
      ukulele: strum('D . d u . u d u'),
      bass: bass('1 - - 5 1 - n -'),
      drums: drums(light),
      bells: line(answer, { shift: 12, strength: 58 }),
    },
    {
      chords: verse,
      marimba: line(theme, { strength: 90, third: 3 }),
      flute: line(theme, { strength: 76 }),
      ukulele: strum('D . d u . u d u'),
      piano: chords('. . x . . . x .', { middle: 62, legato: 0.5 }),
      bass: bass('1 - - 5 1 - n -'),
      strings: chords('x - - - - - - -', { middle: 62, strength: 54, legato: 1 }),
      drums: drums(beat),
    },
    {
      chords: bridge,
      horns: line(song, { shift: -12, strength: 80 }),
      flute: line(song, { strength: 74 }),
      marimba: broken('1 3 2 4 3 5 4 3', { middle: 70, strength: 62 }),
      ukulele: strum('D - d u D - d u', { strength: 62 }),
      strings: chords('x - - - - - - -', { middle: 64, strength: 60, legato: 1 }),
      bass: bass('1 - - 1 5 - n -'),
      drums: drums({ ...beat, crash: 'x . . . . . . . | . | . | . | . | . | . | .' }),
    },
    {
      chords: verse,
      marimba: line(theme, { strength: 94, third: 3 }),
      horns: line(theme, { shift: -12, strength: 72 }),
      bells: line(theme, { shift: 12, strength: 52 }),
      ukulele: strum('D . d u . u d u'),
      piano: chords('. . x . . . x .', { middle: 62, legato: 0.5 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 60, legato: 1 }),
      bass: bass('1 - - 5 1 - n -'),
      drums: drums(beat),
    },
  ],
};
