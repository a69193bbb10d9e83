// The taco yard after closing time: a rumba for two, with a trumpet that is careful not to wake the raccoon.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

/**
 * The intro below spells out the first four of these bars again, so a change to them has to be
 * made in both places.
 */
const lanterns = 'Am | Dm | E7 | Am | F | C | E7 | Am';
/**
 * Both E7 bars, 3 and 7, touch G#4, the third of that chord and a note outside plain A minor.
 * Changing the chord there would leave it clashing.
 */
const glow = `
  E5 - - C5 A4 - C5 - | F5 - - D5 A4 - D5 - | E5 - D5 - B4 - G#4 - | A4 - C5 - E5 - . . |
  F5 - - A5 C6 - A5 - | G5 - - E5 C5 - E5 - | D5 - B4 - G#4 - B4 - | A4 - - - . . . .`;

/**
 * Closes on E7, the chord that leads home to the Am at the head of lanterns.
 */
const embers = 'Dm | G7 | C | F | Dm | E7 | Am | E7';
const dance = `
  D5 - F5 - A5 - - F5 | G5 - - F5 D5 - B4 - | C5 - E5 - G5 - - E5 | A5 - - G5 F5 - C5 - |
  D5 - F5 - A5 - F5 - | G#5 - - E5 B4 - D5 - | C5 - E5 - A5 - - - | B5 - G#5 - E5 - . .`;

/**
 * The claves strike slots 1, 4 and 7. The bass notes in steps and the strokes in slow use the same
 * three slots, so the three patterns need to move together.
 */
const rumba = { claves: 'x . . x . . x .', shaker: 'o x o x o x o x', conga: '. . . . . . x x', lowBongo: '. . x . . . . .' };
/**
 * The dots on slots 3 and 6 cut each note short before the next one. The low bongo sounds in the
 * first of those gaps.
 */
const steps = bass('1 - . 5 - . 1 -', { strength: 72 });
const slow = strum('D . . u . . d .', { middle: 60, strength: 64, legato: 0.6 });

/**
 * Guitar and strummed are separate seats so that the melody and the strumming can sound at once,
 * as in both lanterns sections. The last section leaves conga and lowBongo out of its drum rows to
 * thin the ending.
 */
export const tune = {
  tempo: 92,
  beats: 4,
  seats: {
    trumpet: { instrument: 'mutedTrumpet', volume: 66, pan: 56, room: 65 },
    guitar: { instrument: 'guitar', volume: 96, pan: 36 },
    strummed: { instrument: 'steelGuitar', volume: 70, pan: 88 },
    marimba: { instrument: 'marimba', volume: 88, pan: 76 },
    strings: { instrument: 'strings', volume: 54, pan: 64, room: 80 },
    bass: { instrument: 'bass', volume: 74 },
    drums: { instrument: 'drums', volume: 58, room: 35 },
  },
  sections: [
    { chords: 'Am | Dm | E7 | Am', strummed: slow, bass: steps, drums: drums(rumba) },
    { chords: lanterns, guitar: line(glow, { strength: 84 }), strummed: slow, bass: steps, drums: drums(rumba) },
    { chords: embers, trumpet: line(dance, { strength: 70 }), strummed: slow, marimba: broken('. 2 . 3 . 4 . 3', { middle: 64, strength: 56 }), bass: steps, drums: drums(rumba) },
    { chords: lanterns, guitar: line(glow, { strength: 84, third: 3 }), strummed: slow, strings: chords('x - - - - - - -', { middle: 60, strength: 48, legato: 1 }), bass: steps, drums: drums(rumba) },
    { chords: embers, marimba: line(dance, { strength: 82 }), strummed: slow, bass: steps, drums: drums({ claves: 'x . . x . . x .', shaker: 'o x o x o x o x' }) },
  ],
};
