/*
 * Makes the sounds of coins, gems, boxes and stars as a table of effects rendered when sound() is
 * called. Small helpers cover what several rewards share: glitter for runs on the celesta, lid for
 * an opening box, shower for a run of coins and star for a landing star. The entries layer these
 * with phrases, and the bright parts mostly come in late and soft, so that they trail the main
 * notes.
 */
import { decay } from '../studio/curve.mjs';
import { even } from '../studio/loudness.mjs';
import { mix, noise } from '../studio/sound.mjs';
import { phrase } from '../studio/synthesizer.mjs';
import { clink, coin, glass, pop, thud, whoosh } from './materials.mjs';

const glitter = (notes, step = 0.045) => phrase('celesta', notes, { step, strength: 55 });

/** A wooden lid flies off, something bright comes out. */
const lid = () => mix(thud(130, 0.03), [pop(300, 0.03), 0.05, -2], [whoosh(0.25, 500, 2000, 0.3), 0.05, -8]);

/**
 * Pitches climb by 6 percent over five coins, from 1180 to about 1490 Hz, then start again, while
 * levels cycle through -3, -5 and -7 dB. The sine shifts each start by up to 13 percent of its
 * time, so the coins fall unevenly, yet the same way on each call: with a step of 0.075 the second
 * comes at about 0.066 and not at 0.075.
 */
const shower = (count, step, from = 1180) =>
  mix(
    ...Array.from({ length: count }, (_, i) => [
      coin(from * 1.06 ** (i % 5)),
      i * step * (1 + 0.13 * Math.sin(i * 5)),
      -3 - (i % 3) * 2,
    ]),
  );

export const rewards = {
  sfx_coin_add: { use: 'a coin reaches the purse', level: -4, sound: () => coin(1320) },
  sfx_get_coin: {
    use: 'a guest pays: one coin is picked up',
    level: -3,
    sound: () => mix(pop(500, 0.012), [coin(1180), 0.01]),
  },
  add_coins: { use: 'many coins run into the purse', level: -3, sound: () => shower(9, 0.075) },
  coin_fly: {
    use: 'coins take off',
    level: -5,
    sound: () => mix([whoosh(0.4, 500, 1900, 0.5)], [shower(4, 0.06, 1320), 0.02, -4]),
  },
  sfx_add_diamond: {
    use: 'a gem reaches the purse',
    level: -3,
    // The glasses ring at the pitches of G6 and C7, and the second starts one celesta step later,
    // so glass and celesta strike the same notes together.
    sound: () =>
      mix(glass(1568), [glass(2093), 0.06, -3], [phrase('celesta', 'G6 C7', { step: 0.06, strength: 45 }), 0, -4]),
  },
  sfx_gain_diamond: {
    use: 'gems are won or bought',
    level: -1,
    sound: () => mix(glitter('C6 E6 G6 C7', 0.065), [glass(1568), 0.0, -6], [glass(2093), 0.2, -6]).room(0.2, 0.7),
  },
  sfx_purchase_success: {
    use: 'a purchase went through',
    // Marimba and vibraphone both start at 0.05 and reach their chords three steps on, at 0.32.
    // The coins follow at 0.36, so they do not cover that arrival.
    sound: () =>
      mix(
        [clink(1100), 0, -5],
        [phrase('marimba', 'C5 G5 E5 C6+E6:4', { step: 0.09 }), 0.05],
        [phrase('vibraphone', '- - - C5+G5:5', { step: 0.09, strength: 60 }), 0.05, -6],
        [shower(4, 0.06), 0.36, -9],
      ).room(0.12, 0.6),
  },
  general_reward: {
    use: 'the reward window shows what was won',
    // Six dashes of 0.065 hold the glitter back until 0.51, just before the closing marimba chord
    // at 0.52. Its step differs from that of the other parts, so a new tempo needs a new count of
    // dashes.
    sound: () =>
      mix(
        [whoosh(0.3, 400, 1800, 0.8), 0, -9],
        [phrase('marimba', 'C5+E5 D5+F5 E5+G5:2 G5+C6:5', { step: 0.1 }), 0.12],
        [phrase('pizzicato', 'C4 - G3 - C4', { step: 0.1 }), 0.12, -6],
        [glitter('- - - - - - E6 G6 C7 E7', 0.065), 0.12, -10],
      ).room(0.18, 0.8),
  },
  box_open: {
    use: 'a gift box opens',
    sound: () => mix(lid(), [phrase('marimba', 'G4 C5 E5 G5:3', { step: 0.07 }), 0.1, -2]),
  },
  sfx_open_keybox: {
    use: 'keys open the next round of levels',
    sound: () =>
      mix(
        [clink(1500), 0, -3],
        [clink(1250), 0.09, -4],
        [thud(160), 0.2],
        [phrase('marimba', 'E5 G5 C6:3', { step: 0.085 }), 0.24, -1],
      ),
  },
  sfx_mysterybox_get: {
    use: 'the surprise box gives its boost',
    // The glitter at 0.42 follows the top D6 of the vibraphone, which comes at 0.375.
    sound: () =>
      mix(
        lid(),
        [phrase('vibraphone', 'D5 F#5 A5 D6:4', { step: 0.085 }), 0.12, -1],
        [glitter('A6 D7 F#7'), 0.42, -10],
      ).room(0.15, 0.6),
  },
  sfx_sparkles: {
    use: 'something glitters',
    level: -5,
    sound: () => glitter('G6 C7 E6 A6 D7 G6 C7', 0.06).room(0.3, 0.8),
  },
  sfx_get_like: {
    use: 'a heart or a thumb up',
    level: -3,
    sound: () => mix(pop(620), [phrase('kalimba', 'G5 B5 D6', { step: 0.06 }), 0.02, -2]),
  },
  sfx_get_dish: {
    use: 'a dish is collected for a goal',
    level: -3,
    sound: () => mix([clink(900), 0, -6], pop(450), [phrase('marimba', 'E5 C6', { step: 0.07 }), 0.02, -2]),
  },
  sfx_star_1: { use: 'the first star lands', sound: () => star('C5', 'C6') },
  sfx_star_2: { use: 'the second star lands', sound: () => star('E5', 'E6') },
  sfx_star_3: {
    use: 'the third star lands',
    level: 1,
    sound: () =>
      mix(
        star('G5', 'G6'),
        [phrase('marimba', 'C5+E5+G5+C6:5', { strength: 80 }), 0.1, -2],
        [glitter('C7 E6 G6 C7'), 0.16, -11],
      ).room(0.15, 0.8),
  },
};

/**
 * Thud, low note, high note and dust start at once and are heard as one impact. Raw noise has no
 * set loudness, so the dust is evened before its -14 dB applies. The third star builds on this and
 * adds its chord only at 0.1.
 */
function star(low, high) {
  const dust = even(noise(0.18, 9).bandpass(3200, 0.8).shape(decay(0.03)));
  return mix(
    thud(170, 0.03),
    [phrase('marimba', low, { strength: 100 })],
    [phrase('glockenspiel', high, { strength: 60 }), 0, -6],
    [dust, 0, -14],
  );
}
