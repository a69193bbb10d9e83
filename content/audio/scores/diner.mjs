// Burgers at full swing: twelve bars of jump blues, a slow dance in between, back to the counter.

import { bass, chords, drums, line } from '../studio/players.mjs';

/**
 * Twelve bars, with Dm7 and G7 sharing the last. The strings riff, reply, solo and horns all count
 * on this form and must keep twelve bars of eight slots.
 */
const blues = 'C6 | C6 | C6 | C7 | F7 | F7 | C6 | A7 | D7 | G7 | C6 | Dm7 G7';
/**
 * The same call comes back with a changed answer: E5 in bar 2 becomes Eb5 in bar 6, the seventh of
 * F7, and bar 8 uses C#5, the third of A7. Bar 12 is left empty for the turnaround.
 */
const riff = `
  . G4 A4 C5 - A4 C5 - | E5 - D5 C5 - . . . | . G4 A4 C5 - A4 C5 - | E5 - G5 E5 - . . . |
  . G4 A4 C5 - A4 C5 - | Eb5 - D5 C5 - . . . | . G4 A4 C5 - A4 C5 - | E5 - C#5 A4 - . . . |
  D5 - . F#5 - A5 - F#5 | G5 - F5 D5 - B4 . . | C5 - . E5 - C5 . . | . . . . . . . .`;
/**
 * Drops into the gaps of riff: in bars 2, 4, 6 and 8 the tune is silent from slot 6, and the
 * chords come on 6 and 8. In bar 12 the piano has the place to itself, one chord for Dm7 and one
 * for G7.
 */
const reply = `
  . . . . . . . . | . . . . . E5+G5 . E5+G5 | . . . . . . . . | . . . . . G5+Bb5 . G5+Bb5 |
  . . . . . . . . | . . . . . Eb5+A5 . Eb5+A5 | . . . . . . . . | . . . . . E5+G5 . E5+G5 |
  . . . . . . . . | . . . . . . . . | . . . . . . E5+G5 . | F5+A5 - . . F5+B5 - . .`;

const slowDance = 'C | Am | F | G | C | Am | Dm7 | G7';
const sweet = `
  G5 - - - E5 - - G5 | A5 - - - E5 - . . | A5 - - - F5 - - A5 | G5 - - - D5 - . . |
  E5 - - - C5 - D5 E5 | C5 - - B4 A4 - C5 - | D5 - - - F5 - E5 D5 | G5 - - - - - . .`;

/**
 * Outlines the harmony bar by bar: F5 A5 C6 Eb6 in bar 5 spells F7, and bar 12 splits into D5 F5
 * for Dm7 and G5 B5 for G7.
 */
const solo = `
  E5 G5 A5 C6 A5 G5 E5 - | Eb5 E5 G5 - E5 C5 . . | E5 G5 A5 C6 A5 G5 E5 - | Bb5 - G5 E5 C5 - . . |
  F5 A5 C6 Eb6 C6 A5 F5 - | Eb5 F5 A5 - F5 C5 . . | E5 G5 A5 C6 A5 G5 E5 - | C#5 E5 G5 A5 G5 - . . |
  F#5 A5 C6 - A5 F#5 D5 - | F5 G5 B5 - G5 F5 D5 - | E5 - G5 C6 - G5 E5 - | D5 - F5 - G5 - B5 -`;
/**
 * Plus signs stack notes in one slot. Several stacks leave out the root, such as F#4+A4+C5 for D7,
 * so the bass matters to how they are heard.
 */
const horns = `
  E4+G4+C5 . . . . . . . | . . . . . . . . | E4+G4+C5 . . . . . . . | . . . E4+Bb4+C5 - . . . |
  Eb4+A4+C5 . . . . . . . | . . . . . . . . | E4+G4+C5 . . . . . . . | . . . E4+G4+C#5 - . . . |
  F#4+A4+C5 - - - . . . . | F4+G4+B4 - - - . . . . | E4+G4+C5 . . E4+G4+C5 . . . . | F4+A4+C5 . . . F4+G4+B4 . . .`;

/**
 * A pattern string, handed to bass() in every blues section. Its two bars go six times into the
 * twelve.
 */
const walking = '1 3 5 a | 1 5 3 a';
const shuffle = {
  ride: 'x . x o x . x o',
  pedal: '. . x . . . x .',
  kick: 'x . . . o . . .',
  snare: '. . X . . . X .',
};
/**
 * A four-bar snare row with one extra stroke on the very last slot, so over twelve bars it lands
 * in bars 4, 8 and 12. It can sit beside the one-bar rows of shuffle.
 */
const turn = '. . X . . . X . | . . X . . . X . | . . X . . . X . | . . X . . . X x';

/**
 * In { ...shuffle, snare: turn } the order counts: snare has to come after the spread, or the
 * plain row would win. The slow dance uses no part of shuffle and moves its backbeat from snare to
 * stick.
 */
export const tune = {
  tempo: 158,
  beats: 4,
  swing: 0.65,
  seats: {
    sax: { instrument: 'altoSax', volume: 94, pan: 56, room: 45 },
    trumpet: { instrument: 'mutedTrumpet', volume: 64, pan: 80, room: 45 },
    brass: { instrument: 'trombone', volume: 56, pan: 42, room: 45 },
    piano: { instrument: 'brightPiano', volume: 84, pan: 38 },
    guitar: { instrument: 'jazzGuitar', volume: 106, pan: 88 },
    organ: { instrument: 'organ', volume: 60, pan: 90, room: 50 },
    voices: { instrument: 'voices', volume: 66, pan: 64, room: 70 },
    bass: { instrument: 'bass', volume: 78 },
    drums: { instrument: 'jazzDrums', volume: 64, room: 25 },
  },
  sections: [
    {
      chords: blues,
      sax: line(riff, { strength: 84, legato: 0.82 }),
      piano: line(reply, { strength: 72, legato: 0.5 }),
      guitar: chords('. . x . . . x .', { middle: 62, strength: 62, legato: 0.35, spread: 0.006 }),
      bass: bass(walking),
      drums: drums(shuffle),
    },
    {
      chords: blues,
      sax: line(riff, { strength: 86, legato: 0.82 }),
      trumpet: line(riff, { strength: 80, legato: 0.8, third: 3 }),
      piano: line(reply, { strength: 76, legato: 0.5 }),
      guitar: chords('. . x . . . x .', { middle: 62, strength: 62, legato: 0.35, spread: 0.006 }),
      bass: bass(walking),
      drums: drums({ ...shuffle, snare: turn }),
    },
    {
      chords: slowDance,
      sax: line(sweet, { strength: 78, legato: 1 }),
      voices: chords('x - - - - - - -', { middle: 66, strength: 66, legato: 1 }),
      piano: chords('x . x . x . x . ', { middle: 68, strength: 56, legato: 0.6 }),
      guitar: chords('. . x . . . x .', { middle: 62, strength: 58, legato: 0.5, spread: 0.012 }),
      bass: bass('1 . . 5 1 . a .'),
      drums: drums({ ride: 'x . x . x . x .', kick: 'x . . x x . . .', stick: '. . X . . . X .' }),
    },
    {
      chords: blues,
      piano: line(solo, { strength: 104, legato: 0.8 }),
      brass: line(horns, { strength: 62, legato: 0.6 }),
      guitar: chords('. . x . . . x .', { middle: 62, strength: 60, legato: 0.35, spread: 0.006 }),
      bass: bass(walking),
      drums: drums({ ...shuffle, clap: '. . x . . . x .' }),
    },
    {
      chords: blues,
      sax: line(riff, { strength: 88, legato: 0.82 }),
      trumpet: line(riff, { strength: 80, legato: 0.8, third: 3 }),
      brass: line(horns, { strength: 74, legato: 0.6 }),
      organ: chords('x - - - - - - -', { middle: 64, strength: 60, legato: 1 }),
      guitar: chords('. . x . . . x .', { middle: 62, strength: 62, legato: 0.35, spread: 0.006 }),
      bass: bass(walking),
      drums: drums({ ...shuffle, snare: turn, clap: '. . x . . . x .' }),
    },
  ],
};
