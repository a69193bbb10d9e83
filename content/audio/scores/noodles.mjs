// Sunrise on the pier: a dulcimer and a flute over five notes, with plucked strings and wooden blocks.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

const pier = 'G | Em7 | C | D | G | Em7 | Am7 D7 | G';
/**
 * Uses only G, A, B, D and E. A note from outside those five would stand out here and in
 * steamHigh.
 */
const steam = `
  B4 - D5 E5 - D5 B4 A4 | G4 - A4 B4 - - . . | E5 - G5 E5 - D5 B4 - | A4 - B4 D5 - - . . |
  B4 - D5 E5 - G5 E5 D5 | E5 - D5 B4 - A4 G4 - | E5 - D5 B4 A4 - B4 A4 | G4 - - - - - . .`;
/**
 * Made to sound together with steam, and it starts its notes on the same slots except for one
 * extra E5 at the end of bar 3. A change of rhythm in one needs the same change in the other. It
 * is not higher throughout: on slot 4 of bar 1 it has D5 against E5.
 */
const steamHigh = `
  G5 - E5 D5 - E5 D5 B4 | B4 - D5 E5 - - . . | G5 - E5 G5 - A5 G5 E5 | D5 - E5 A4 - - . . |
  B4 - D5 E5 - G5 A5 G5 | B5 - A5 G5 - E5 D5 - | E5 - G5 E5 D5 - B4 A4 | G4 - - - - - . .`;

/**
 * The last bar splits into D7sus4 and D7, and the D5 in gulls arrives with the second of them.
 */
const tide = 'C | G | Am7 | D | C | Bm7 | Am7 | D7sus4 D7';
/**
 * No rests at all: dashes fill the slots between notes, so the line runs without a break from
 * start to end.
 */
const gulls = `
  G5 - - E5 - - D5 - | B4 - - D5 - - - - | E5 - - D5 - B4 A4 - | A4 - - B4 D5 - - - |
  G5 - - A5 - - G5 E5 | D5 - - B4 - - D5 - | E5 - G5 E5 - D5 B4 - | A4 - - - D5 - - -`;

const boats = 'Em7 | C | G | D | Em7 | C | Am7 | D7';
/**
 * The first five bars strike the same note on slots 1 and 2. Writing the name again starts a new
 * note, where a dash would only lengthen the first.
 */
const paddles = `
  E5 E5 - G5 - E5 D5 - | E5 E5 - G5 - A5 G5 - | D5 D5 - B4 - D5 B4 - | A4 A4 - B4 - A4 - - |
  E5 E5 - G5 - B5 A5 - | G5 - E5 - D5 - B4 - | E5 - D5 - B4 - A4 - | D5 - - - - - . .`;

/**
 * Low block on 1 and 5, high block on 3, 7 and 8. There is no kick row; the last two sections add
 * one by spreading these rows into a new object.
 */
const blocks = { highBlock: '. . x . . . x x', lowBlock: 'x . . . x . . .', shaker: 'x o x o x o x o' };
const walk = bass('1 - - 5 - - 1 -', { strength: 78 });
/**
 * Chords on slots 3 and 7, together with the high block and between the low ones.
 */
const plucked = chords('. . x . . . x .', { middle: 62, strength: 66, legato: 0.5 });

/**
 * The two pier melodies change places. In the third section the flute leads with steamHigh while
 * the dulcimer drops from strength 84 to 62 beneath it; in the last the dulcimer takes steamHigh
 * at 84 and the flute plays steam at 70.
 */
export const tune = {
  tempo: 116,
  beats: 4,
  seats: {
    dulcimer: { instrument: 'dulcimer', volume: 100, pan: 56, room: 50 },
    flute: { instrument: 'flute', volume: 84, pan: 78, room: 60 },
    marimba: { instrument: 'marimba', volume: 92, pan: 36 },
    pizzicato: { instrument: 'pizzicato', volume: 92, pan: 90, room: 45 },
    harp: { instrument: 'harp', volume: 84, pan: 30, room: 55 },
    strings: { instrument: 'strings', volume: 60, room: 75 },
    bass: { instrument: 'bass', volume: 76 },
    drums: { instrument: 'drums', volume: 66, room: 30 },
  },
  sections: [
    {
      chords: 'G | C | G | D',
      harp: broken('1 2 3 4 5 4 3 2', { middle: 62 }),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ highBlock: '. . x . . . x x' }),
    },
    { chords: pier, dulcimer: line(steam, { strength: 84 }), pizzicato: plucked, bass: walk, drums: drums(blocks) },
    {
      chords: pier,
      flute: line(steamHigh, { strength: 78 }),
      dulcimer: line(steam, { strength: 62 }),
      pizzicato: plucked,
      bass: walk,
      drums: drums(blocks),
    },
    {
      chords: tide,
      flute: line(gulls, { strength: 80 }),
      harp: broken('1 2 3 4 5 4 3 2', { middle: 62 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 54, legato: 1 }),
      bass: bass('1 - - - 5 - - -'),
      drums: drums({ shaker: 'x o x o x o x o', lowBlock: '. . . . x . . .' }),
    },
    {
      chords: boats,
      marimba: line(paddles, { strength: 88, third: 3 }),
      pizzicato: chords('x . . x . . x .', { middle: 62, strength: 66, legato: 0.5 }),
      bass: walk,
      drums: drums({ ...blocks, kick: 'x . . . . . x .' }),
    },
    {
      chords: pier,
      dulcimer: line(steamHigh, { strength: 84 }),
      flute: line(steam, { strength: 70 }),
      marimba: broken('1 . 3 2 . 4 3 .', { middle: 67, strength: 58 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 52, legato: 1 }),
      bass: walk,
      drums: drums({ ...blocks, kick: 'x . . . . . x .' }),
    },
  ],
};
