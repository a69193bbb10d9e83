/*
 * Plays the musical signals of a level, from opening to win or loss, as a table of effects
 * rendered when sound() is called. Most are several instruments playing short phrases side by
 * side: parts with the same step stay together, and leading dashes hold a part back until its
 * entry. Whooshes, thuds and pops get their start in seconds, worked out from those steps, so a
 * new step means moving them too.
 */
import { mix } from '../studio/sound.mjs';
import { phrase } from '../studio/synthesizer.mjs';
import { pop, thud, whoosh } from './materials.mjs';

/** Steps of the same scale: each combo starts where the last one ended. */
const combo = (notes, top) =>
  mix(
    [phrase('marimba', notes, { step: 0.06, strength: 95 })],
    [phrase('pizzicato', notes, { step: 0.06 }), 0, -8],
    [phrase('glockenspiel', `- - ${top}`, { step: 0.06, strength: 50 }), 0, -9],
  );

export const level = {
  sfx_win: {
    use: 'the level is won',
    level: 1,
    // The parts meet on the final chord at step 7, which is 0.805 s: the trumpet has 1 + 1 + 1 + 3
    // + 1 steps before it, and horns, marimba, tuba and drums add up to the same. The glockenspiel
    // runs on a slightly shorter step, so its G6 comes in at about 0.757, just ahead of the chord.
    sound: () => {
      const step = 0.115;
      return mix(
        [phrase('trumpet', 'G4 C5 E5 G5:3 E5 G5+C5:8', { step, strength: 82 }), 0, -5],
        [phrase('horns', '- C4 E4 C4+E4:3 C4 E4+G4+C4:8', { step, strength: 75 }), 0, -6],
        [phrase('marimba', 'G5 C6 E6 G6:3 E6 C6+E6+G6:6', { step }), 0, -3],
        [phrase('tuba', '- C3:2 G2:3 G2 C3:5', { step }), 0, -7],
        [phrase('glockenspiel', '- - - - - - - G6 C7 E7 C7 G6 E6 C6', { step: step * 0.94, strength: 45 }), 0, -12],
        [phrase('orchestraDrums', 'D2 D2 D2 D2:3@110 D2 C#3:8', { step }), 0, -9],
      ).room(0.14, 0.9);
    },
  },
  sfx_lose: {
    use: 'the level is lost: a pity, not a punishment',
    // Clarinet and bassoon sink by semitones and settle at step 3, or 0.57 s. The vibraphone waits
    // four steps and climbs from 0.76 while they still hold, which gives the loss its gentle end.
    sound: () => {
      const step = 0.19;
      return mix(
        [phrase('clarinet', 'G4 F#4 F4 E4:4', { step, strength: 75 }), 0, -1],
        [phrase('bassoon', 'E3 D#3 D3 C3:4', { step, strength: 80 }), 0, -3],
        [phrase('pizzicato', 'C4 - B3 C3+G3+E4:3', { step }), 0, -5],
        [phrase('vibraphone', '- - - - A4 C5 E5:3', { step, strength: 45 }), 0, -9],
      ).room(0.16, 0.9);
    },
  },
  sfx_level_start: {
    use: 'the restaurant opens',
    sound: () =>
      mix(
        [phrase('orchestraDrums', 'D2@70 D2@80 D2@95', { step: 0.11 }), 0, -8],
        [phrase('marimba', 'C5 E5 G5:3', { step: 0.11 }), 0.0, -1],
        [phrase('glockenspiel', '- - - C7:2 C7:3', { step: 0.11, strength: 55 }), 0, -6],
      ).room(0.15, 0.6),
  },
  sfx_combo_2: { use: 'combo of two', level: -3, sound: () => combo('E5 G5 C6', 'G6') },
  sfx_combo_3: { use: 'combo of three', level: -2, sound: () => combo('G5 A5 D6', 'A6') },
  sfx_combo_4: { use: 'combo of four', level: -1, sound: () => combo('A5 C6 E6', 'C7') },
  sfx_combo_5: {
    use: 'combo of five: the best there is',
    // Trumpet chord and thud start at 0.12, two steps of 0.06 into the combo, so they land on its
    // third and highest marimba note together with the glockenspiel.
    sound: () =>
      mix(
        combo('C6 E6 G6', 'E7'),
        [phrase('trumpet', 'C5+E5+G5:3', { step: 0.09, strength: 70 }), 0.12, -10],
        [thud(150), 0.12, -6],
      ).room(0.12, 0.6),
  },
  sfx_combo_lost: {
    use: 'a combo has run out',
    level: -5,
    sound: () => mix([phrase('marimba', 'G4 E4 C4', { step: 0.07, strength: 60 })], [whoosh(0.22, 900, 260, 0.3), 0, -7], [thud(130), 0.2, -5]),
  },
  sfx_countdown: {
    use: 'one of the last seconds',
    level: -4,
    sound: () => mix(phrase('woodblock', 'C5', { strength: 90 }), [pop(700, 0.008), 0, -6]),
  },
  sfx_last_orders: {
    use: 'the restaurant closes soon',
    level: -1,
    sound: () =>
      mix(
        [phrase('vibraphone', 'E5 C5 E5 C5:3', { step: 0.12, strength: 75 })],
        [phrase('glockenspiel', 'E4 C4 E4 C4:3', { step: 0.12, strength: 50 }), 0, -12],
      ).room(0.18, 0.6),
  },
  sfx_boost_used: {
    use: 'a boost starts to work',
    prompt: true,
    // The four notes start at 0.16, 0.22, 0.28 and 0.34, so the thud at 0.34 lands under the last
    // one. A change of step or start has to move it as well.
    sound: () =>
      mix(
        [whoosh(0.45, 300, 2400, 0.75), 0, -4],
        [phrase('vibraphone', 'C5 G5 C6 G6:3', { step: 0.06 }), 0.16, -1],
        [thud(180), 0.34, -7],
      ).room(0.14, 0.5),
  },
  sfx_target_reached: {
    use: 'the goal of the level is reached',
    level: -1,
    // Three dashes bring the horns in at 0.255 s, on the long C6 of the marimba.
    sound: () =>
      mix(
        [phrase('marimba', 'G5 E5 G5 C6:4', { step: 0.085 })],
        [phrase('horns', '- - - C4+E4+G4:5', { step: 0.085, strength: 60 }), 0, -9],
      ).room(0.12, 0.6),
  },
};
