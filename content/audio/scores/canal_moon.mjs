// At the canal the water keeps three-four time; a dulcimer and a whistle wait for the moon.

import { bass, broken, chords, drums, line } from '../studio/players.mjs';

/**
 * Each of the eight chords fills a bar of three beats. The melody below writes six marks to a bar,
 * two for each beat, and must keep eight bars to stay over its chords.
 */
const water = 'Em | Cmaj7 | G | D | Em | Am7 | B7 | Em';
const reflections = `
  B4 - - - E5 - | G5 - - - E5 - | D5 - - - B4 - | A4 - D5 - F#5 - |
  G5 - - F#5 E5 - | C5 - - - E5 - | D#5 - F#5 - A5 - | G5 - E5 - - -`;

const moon = 'C | D | G | Em | C | D | B7 | B7';
const rise = `
  E5 - G5 - C6 - | A5 - F#5 - D5 - | B4 - D5 - G5 - | B5 - - - G5 - |
  E5 - - - G5 - | F#5 - - - A5 - | B5 - A5 - F#5 - | D#5 - - - - -`;

/**
 * Six marks rise to the fourth chord note and come back, so each bar makes one wave. The harp
 * plays this in all sections and holds the piece together.
 */
const waves = broken('1 2 3 4 3 2', { middle: 59, strength: 58 });
const deep = bass('1 - -', { strength: 64 });
const mist = chords('x - -', { middle: 60, strength: 46, legato: 1 });

/**
 * The themes take turns after a four-bar introduction and come back in new colours: the cello has
 * the first one an octave lower (shift -12). Under it the dulcimer plays only on the second and
 * third beats, together with the conga, and leaves the first to the triangle. In all 36 bars of
 * three beats at 108 last 60 s.
 */
export const tune = {
  tempo: 108,
  beats: 3,
  seats: {
    dulcimer: { instrument: 'dulcimer', volume: 88, pan: 74, room: 65 },
    whistle: { instrument: 'ocarina', volume: 62, pan: 74, room: 80 },
    harp: { instrument: 'harp', volume: 92, pan: 48, room: 65 },
    strings: { instrument: 'strings', volume: 58, pan: 66, room: 85 },
    cello: { instrument: 'cello', volume: 64, pan: 46, room: 75 },
    bass: { instrument: 'bass', volume: 62 },
    drums: { instrument: 'drums', volume: 50, room: 55 },
  },
  sections: [
    { chords: 'Em | Cmaj7 | G | D', harp: waves, bass: deep },
    { chords: water, dulcimer: line(reflections, { strength: 78 }), harp: waves, bass: deep },
    { chords: moon, whistle: line(rise, { strength: 66 }), harp: waves, strings: mist, bass: deep },
    {
      chords: water,
      cello: line(reflections, { shift: -12, strength: 72, legato: 1 }),
      dulcimer: broken('. . 3 . 4 .', { middle: 67, strength: 58 }),
      harp: waves,
      bass: deep,
      drums: drums({ triangle: 'x . . . . .', muteConga: '. . o . o .' }, { strength: 58 }),
    },
    {
      chords: moon,
      dulcimer: line(rise, { strength: 78, third: 3 }),
      harp: waves,
      strings: mist,
      bass: deep,
      drums: drums({ triangle: 'x . . . . .', muteConga: '. . o . o .' }, { strength: 58 }),
    },
  ],
};
