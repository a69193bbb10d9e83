// The glass room with all its windows open: a flute, a guitar that sways with the tide, and a little steel drum.

import { bass, broken, chords, drums, line, strum } from '../studio/players.mjs';

const tide = 'Gmaj7 | Bm7 | Cmaj7 | D7 | Gmaj7 | Em7 | Am7 D7 | Gmaj7';
const sails = `
  B4 - D5 - F#5 - - D5 | F#5 - - - D5 - B4 - | C5 - E5 - G5 - - E5 | F#5 - - - A5 - . . |
  G5 - F#5 - D5 - B4 - | B4 - E5 - G5 - - - | A5 - E5 C5 D5 - F#5 - | G5 - - - . . . .`;

const lighthouse = 'Cmaj7 | Cm6 | Bm7 | E7 | Am7 | D7 | Gmaj7 | D7';
const beam = `
  E5 - - G5 B5 - G5 - | A5 - - G5 Eb5 - C5 - | D5 - F#5 - A5 - F#5 - | G#5 - - - E5 - B4 - |
  C5 - E5 - A5 - G5 E5 | F#5 - D5 - C5 - A4 - | B4 - D5 - G5 - - - | A5 - - - F#5 - . .`;

const bossa = { stick: 'x . . x . . x .', shaker: 'x o o x o o x o', kick: 'x . . o x . . o' };
const sway = bass('1 - . 5 5 - . 1', { strength: 70 });
const breeze = strum('D . . u . . d u', { middle: 60, strength: 62, legato: 0.6 });

export const tune = {
  tempo: 104,
  beats: 4,
  seats: {
    flute: { instrument: 'flute', volume: 78, pan: 56, room: 65 },
    steel: { instrument: 'steelDrums', volume: 90, pan: 84, room: 50 },
    guitar: { instrument: 'guitar', volume: 90, pan: 38 },
    harp: { instrument: 'harp', volume: 84, pan: 92, room: 65 },
    strings: { instrument: 'strings', volume: 58, pan: 66, room: 80 },
    bass: { instrument: 'bass', volume: 72 },
    drums: { instrument: 'brushDrums', volume: 60, room: 30 },
  },
  sections: [
    { chords: 'Gmaj7 | Bm7 | Cmaj7 | D7', guitar: breeze, harp: broken('1 2 3 4 5 4 3 2', { middle: 62, strength: 52 }), bass: sway },
    { chords: tide, flute: line(sails, { strength: 76 }), guitar: breeze, bass: sway, drums: drums(bossa, { strength: 64 }) },
    {
      chords: lighthouse,
      steel: line(beam, { strength: 76 }),
      guitar: breeze,
      strings: chords('x - - - - - - -', { middle: 62, strength: 50, legato: 1 }),
      bass: sway,
      drums: drums(bossa, { strength: 64 }),
    },
    {
      chords: tide,
      steel: line(sails, { strength: 74, third: 3 }),
      harp: broken('1 2 3 4 5 4 3 2', { middle: 62, strength: 52 }),
      guitar: breeze,
      bass: sway,
      drums: drums(bossa, { strength: 64 }),
    },
    {
      chords: lighthouse,
      flute: line(beam, { strength: 76 }),
      harp: broken('1 2 3 4 5 4 3 2', { middle: 60, strength: 52 }),
      strings: chords('x - - - - - - -', { middle: 62, strength: 50, legato: 1 }),
      bass: sway,
      drums: drums({ shaker: 'x o o x o o x o' }, { strength: 60 }),
    },
  ],
};
