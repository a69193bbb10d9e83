// An evening in the living room: a guitar, a flute at the window, nobody in a hurry.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * Eight bars, to match the eight bars of tale, taleEnds and echo. The seventh bar holds two chords
 * and the others one.
 */
const verse = 'Fmaj7 | C/E | Dm7 | Bbmaj7 | F/A | Gm7 | C7sus4 C7 | F';
/**
 * A dash holds the note before it and a dot is silence. Bar 4 holds F4 for six slots, rests for
 * one, then uses the last slot for a C4 that leads into bar 5. The close on A4, the third of F,
 * leaves the tune open.
 */
const tale = `
  C5 - - - A4 - G4 F4 | G4 - - - - - C4 - | A4 - - - F4 - E4 D4 | F4 - - - - - . C4 |
  C5 - - - A4 - C5 - | D5 - - C5 Bb4 - A4 - | G4 - A4 - Bb4 - G4 - | A4 - - - - - . .`;
/**
 * The first six bars are those of tale, so a change to one belongs in the other. Only the last two
 * differ: they fall through E4 and C4 to F4, the root of the closing chord.
 */
const taleEnds = `
  C5 - - - A4 - G4 F4 | G4 - - - - - C4 - | A4 - - - F4 - E4 D4 | F4 - - - - - . C4 |
  C5 - - - A4 - C5 - | D5 - - C5 Bb4 - A4 - | G4 - A4 G4 E4 - C4 - | F4 - - - - - . .`;
/**
 * Written to fit the gaps of taleEnds, which it accompanies both times it is used. In bar 2 it
 * enters on slot 5 while the tune still holds G4, and in bar 8 it climbs over the held F4.
 */
const echo = `
  . . . . . . . . | . . . . C5 D5 E5 G5 | . . . . . . . . | . . . . D5 F5 A5 - |
  . . . . . . . . | . . . . . . . . | . . . . . . . . | . . A4 C5 F5 - - -`;

/**
 * Ends on C7, which pulls back to the Fmaj7 that opens verse.
 */
const wishing = 'Bbmaj7 | Am7 | Gm7 | F | Bbmaj7 | Am7 D7 | Gm7 | C7';
/**
 * The F#4 on slot 7 of bar 6 is the third of D7, so it depends on that bar's second chord having
 * taken over from Am7 by then.
 */
const wish = `
  D5 - - - F5 - D5 - | C5 - - - E5 - C5 - | Bb4 - - - D5 - Bb4 - | A4 - - - - - . A4 |
  D5 - - E5 F5 - D5 - | E5 - C5 - A4 - F#4 - | G4 - A4 - Bb4 - D5 - | C5 - - - - - . .`;

const picking = '1 3 2 4 3 2 4 3';
/**
 * One stroke held for the whole bar. The pattern is shared as text, not as a finished part,
 * because each section passes its own middle and strength.
 */
const under = 'x - - - - - - -';

/**
 * The wishing section has no bass part: the cello begins each bar on the root of its chord, Bb2,
 * A2, G2, F3 and so on. The seat called shaker is a whole brush kit, which is why a stick row can
 * join it in the fifth section.
 */
export const tune = {
  tempo: 88,
  beats: 4,
  swing: 0.53,
  seats: {
    guitar: { instrument: 'guitar', volume: 100, pan: 46 },
    flute: { instrument: 'flute', volume: 70, pan: 74, room: 75 },
    clarinet: { instrument: 'clarinet', volume: 82, pan: 50, room: 70 },
    celesta: { instrument: 'celesta', volume: 94, pan: 90, room: 70 },
    vibes: { instrument: 'vibraphone', volume: 102, pan: 88, room: 60 },
    cello: { instrument: 'cello', volume: 66, pan: 36, room: 75 },
    strings: { instrument: 'strings', volume: 66, pan: 64, room: 80 },
    bass: { instrument: 'bass', volume: 74 },
    shaker: { instrument: 'brushDrums', volume: 70, room: 40 },
  },
  sections: [
    {
      chords: 'Fmaj7 | Bbmaj7 | Fmaj7 | C7sus4',
      guitar: broken(picking, { middle: 60 }),
      celesta: line('. . . . A5 - C6 - | . . . . A5 - F5 - | . . . . A5 - C6 - | . . . . G5 - - -', {
        strength: 52,
      }),
    },
    {
      chords: verse,
      guitar: broken(picking, { middle: 60 }),
      flute: line(tale, { shift: 12, strength: 74 }),
      bass: bass('1 - - - 5 - - -', { strength: 68 }),
    },
    {
      chords: verse,
      guitar: broken(picking, { middle: 60 }),
      clarinet: line(taleEnds, { strength: 76 }),
      celesta: line(echo, { strength: 54 }),
      bass: bass('1 - - - 5 - - -', { strength: 70 }),
      strings: chords(under, { middle: 60, strength: 50, legato: 1 }),
      shaker: drums({ shaker: 'o . x . o . x .' }, { strength: 60 }),
    },
    {
      chords: wishing,
      guitar: broken('1 2 3 4 5 4 3 2', { middle: 58 }),
      flute: line(wish, { strength: 80 }),
      cello: line(
        `
        Bb2 - - - F3 - - - | A2 - - - E3 - - - | G2 - - - D3 - - - | F3 - - - C3 - - - |
        Bb2 - - - F3 - - - | A2 - - - D3 - - - | G2 - - - D3 - - - | C3 - - - E3 - G3 -`,
        { strength: 70, legato: 1 },
      ),
      strings: chords(under, { middle: 62, strength: 54, legato: 1 }),
      shaker: drums({ shaker: 'o . x . o . x .' }, { strength: 62 }),
    },
    {
      chords: verse,
      guitar: line(tale, { strength: 84, third: 3 }),
      vibes: broken('. 2 . 3 . 4 . 3', { middle: 66, strength: 56 }),
      bass: bass('1 - - 5 1 - n -', { strength: 70 }),
      shaker: drums({ shaker: 'o . x . o . x .', stick: '. . . . x . . .' }, { strength: 56 }),
    },
    {
      chords: verse,
      guitar: broken(picking, { middle: 60 }),
      flute: line(taleEnds, { shift: 12, strength: 74 }),
      clarinet: line(
        `
        A4 - - - - - - - | E4 - - - - - - - | F4 - - - - - - - | D4 - - - - - - - |
        A4 - - - - - - - | Bb4 - - - G4 - - - | F4 - - - E4 - - - | C4 - - - - - . .`,
        { strength: 58, legato: 1 },
      ),
      celesta: line(echo, { strength: 50 }),
      strings: chords(under, { middle: 60, strength: 52, legato: 1 }),
      bass: bass('1 - - - 5 - - -', { strength: 70 }),
    },
  ],
};
