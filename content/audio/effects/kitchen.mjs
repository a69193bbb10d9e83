/*
 * Builds the noises of cooking and serving as a table of effects whose sound() renders on demand.
 * The loops stack layers of one common length from time 0, because a shorter layer would leave a
 * hole before the repeat. The single effects place a few short materials one after another, often
 * a hit first and its sizzle or notes just behind. Loop materials such as sizzle and flames also
 * serve there, once a decay has cut them down to one burst. Start times are in seconds and levels
 * in decibels.
 */
import { decay, glide, hill } from '../studio/curve.mjs';
import { even } from '../studio/loudness.mjs';
import { make, mix, noise, tone } from '../studio/sound.mjs';
import { phrase } from '../studio/synthesizer.mjs';
import { bubble, bubbles, clink, flames, glass, hissing, plate, pop, sizzle, thud, whoosh } from './materials.mjs';

/**
 * The noise darkens while it fades: its upper limit falls to a quarter, from 1300 to 325 Hz for
 * melting ice cream. With bright at 900 it ends at 225, below the fixed highpass at 250, so hardly
 * anything is left of the tail.
 */
const splat = (seconds, bright) =>
  even(
    noise(seconds, 12)
      .lowpass(glide([0, bright], [seconds, bright * 0.25]))
      .highpass(250)
      .shape(decay(seconds / 5, 0.003)),
  );

/** A motor with a whole number of turns, so that it closes. */
const motor = (seconds, pitch, wobble) =>
  even(
    make(seconds, (t) => {
      // The loop closes only if pitch times seconds is a whole number: 110 * 3 gives 330 turns, 60
      // * 4 gives 240. The wobble makes four full swings over any length, so it is back at zero
      // too. For the mixer it bends the pitch by about 2.7 Hz either way (2 * 4 / 3).
      const turn = 2 * Math.PI * pitch * t + wobble * Math.sin((2 * Math.PI * 4 * t) / seconds);
      return Math.sin(turn) + 0.5 * Math.sin(2 * turn) + 0.25 * Math.sin(3 * turn) + 0.12 * Math.sin(5 * turn);
    }),
  );

/** A loop of strokes in even time; each must be over when the next one comes. */
const strokes = (seconds, count, stroke) =>
  even(mix(...Array.from({ length: count }, (_, i) => [stroke(i), (i * seconds) / count])).slice(0, seconds));

export const kitchen = {
  sfx_pan_loop: { use: 'a pan fries', loop: true, sound: () => sizzle(3) },
  sfx_grill_loop: {
    use: 'a grill or griddle sears',
    loop: true,
    // The second sizzle argument replaces only the named defaults. Its own seed gives the grill
    // other bursts than the pan.
    sound: () => mix(sizzle(3, { bursts: 90, bright: 3200, hiss: -4, seed: 2 }), [flames(3, 4, 2), 0, -9]),
  },
  sfx_fryer_loop: {
    use: 'a basket hangs in hot oil',
    loop: true,
    sound: () => mix(bubbles(3, 90, [260, 1100], 3), [sizzle(3, { bursts: 240, bright: 3600, seed: 3 }), 0, -5]),
  },
  sfx_pour_loop: {
    use: 'a drink runs into a cup',
    loop: true,
    sound: () => mix(bubbles(3, 45, [500, 1500], 4), [hissing(3, 1500, 4, 0.9), 0, -6]),
  },
  sfx_simmer_loop: {
    use: 'a pot simmers',
    loop: true,
    sound: () => mix(bubbles(4, 14, [130, 420], 5), [hissing(4, 700, 5, 0.6), 0, -17]),
  },
  sfx_oven_loop: { use: 'the fire in an oven', loop: true, sound: () => flames(4, 10, 6) },
  sfx_mixer_loop: {
    use: 'a mixer or ice machine turns',
    loop: true,
    sound: () =>
      mix(motor(3, 110, 2).asLoop((loop) => loop.lowpass(700)), [hissing(3, 900, 7, 0.8), 0, -9], [bubbles(3, 12, [250, 600], 7), 0, -10]),
  },
  sfx_coffee_loop: {
    use: 'coffee or cocoa is brewed',
    loop: true,
    sound: () =>
      mix(bubbles(4, 26, [180, 620], 8), [hissing(4, 2600, 8, 0.8), 0, -11], [motor(4, 60, 0.5).asLoop((loop) => loop.lowpass(300)), 0, -12]),
  },
  sfx_soda_loop: {
    use: 'soda fizzes into a glass',
    loop: true,
    sound: () => mix(bubbles(3, 120, [1400, 4200], 31), [hissing(3, 5200, 31, 0.9), 0, -5], [bubbles(3, 20, [500, 900], 32), 0, -8]),
  },
  sfx_churn_loop: {
    use: 'a wooden whisk whirls in fruit and milk',
    loop: true,
    // Twenty strokes in 3 s come every 0.15 s, and a whoosh of 0.14 fits in between. Even strokes
    // rise and odd ones fall; the count must stay even, or two rising strokes would meet where the
    // loop repeats.
    sound: () =>
      mix(
        strokes(3, 20, (i) => whoosh(0.14, i % 2 ? 820 : 420, i % 2 ? 420 : 820, 0.5)),
        [bubbles(3, 30, [240, 900], 13), 0, -4],
      ),
  },
  sfx_steam_loop: {
    use: 'a mould presses rice in steam',
    loop: true,
    sound: () => mix(hissing(3, 2400, 14, 0.8), [bubbles(3, 16, [200, 620], 14), 0, -6]),
  },
  sfx_cloth_loop: {
    use: 'a cloth is folded and tied',
    loop: true,
    // A stroke comes every 0.3 s and lasts 0.28. The starting pitch cycles through 700, 950 and
    // 1200 Hz, so neighbouring strokes differ, also across the seam: the eighth starts at 950, the
    // first at 700.
    sound: () => strokes(2.4, 8, (i) => whoosh(0.28, 700 + 250 * (i % 3), 2600, 0.7)),
  },
  sfx_mallet_loop: {
    use: 'a mallet beats soft dough in its mortar',
    loop: true,
    // Strokes are 0.42 s apart. The thud takes 0.3 s and the splat is over at 0.14, so nothing
    // runs into the next blow or is cut off at the end of the loop.
    sound: () => strokes(2.52, 6, (i) => mix(thud(i % 2 ? 128 : 118, 0.05), [splat(0.12, 900), 0.02, -10])),
  },
  sfx_press_loop: {
    use: 'a waffle iron or toast press is shut',
    loop: true,
    sound: () => mix(sizzle(3, { bursts: 50, bright: 2400, hiss: -2, seed: 9 }), [hissing(3, 1300, 9, 0.7), 0, -8]),
  },

  sfx_tap_food: {
    use: 'tap on food or a device',
    level: -4,
    sound: () => mix(pop(470, 0.016), [phrase('woodblock', 'G4', { strength: 50 }), 0, -9]),
  },
  sfx_cook_begin: {
    use: 'raw food meets the heat',
    level: -3,
    sound: () => mix(thud(150, 0.022), [sizzle(0.7, { seed: 11 }).shape(decay(0.13, 0.012)), 0.015, 1]),
  },
  sfx_freeze_begin: {
    use: 'ice cream mix meets the cold',
    level: -3,
    sound: () =>
      mix(
        thud(190, 0.02),
        [hissing(0.5, 6000, 33, 0.8).shape(decay(0.12, 0.02)), 0.01, -6],
        [glass(2600), 0.05, -13],
        [glass(3300), 0.11, -16],
      ),
  },
  sfx_food_flip: {
    use: 'food is turned over',
    prompt: true,
    level: -3,
    // The thud falls at 0.2, exactly when the whoosh of the turning food ends, and the sizzle
    // follows 5 ms later as if the landing had caused it.
    sound: () =>
      mix(
        [whoosh(0.2, 500, 1500, 0.5), 0, -3],
        [thud(170, 0.02), 0.2],
        [sizzle(0.5, { seed: 12 }).shape(decay(0.09, 0.01)), 0.205],
      ),
  },
  sfx_food_done: {
    use: 'food is ready: take it',
    level: -2,
    sound: () =>
      mix(
        [phrase('glockenspiel', 'E6', { strength: 60 }), 0, -3],
        [phrase('vibraphone', 'E5', { strength: 70 }), 0, -4],
        pop(660, 0.01),
      ).room(0.1, 0.4),
  },
  sfx_food_warning: {
    use: 'ready food is about to burn',
    level: -3,
    sound: () => phrase('xylophone', 'E5 C5 - E5 C5', { step: 0.075, strength: 70 }),
  },
  sfx_food_burnt: {
    use: 'food has burnt',
    sound: () =>
      mix(
        [whoosh(0.5, 900, 260, 0.2), 0, -2],
        [flames(1.6, 16, 13).shape(decay(0.3, 0.05)), 0.06],
        [phrase('bassoon', 'E3 C3:2', { step: 0.13, strength: 80 }), 0.1, -6],
      ),
  },
  sfx_food_melts: {
    use: 'ice cream has melted',
    // bubble returns its tone without evening the loudness, unlike bubbles or pop, so it is
    // wrapped in even here before -3 and -4 dB can mean anything. The two rise by a factor of 1.7,
    // the first from 420 to 714 Hz.
    sound: () =>
      mix(
        [splat(0.3, 1300), 0.02],
        [even(bubble(420, 0.12)), 0.16, -3],
        [even(bubble(330, 0.14)), 0.34, -4],
        [phrase('bassoon', 'E3 C3:2', { step: 0.13, strength: 76 }), 0.1, -7],
      ),
  },
  sfx_fire: {
    use: 'a flame shoots up',
    sound: () => mix([whoosh(0.7, 250, 900, 0.25), 0, -1], [flames(1.4, 20, 14).shape(decay(0.3, 0.08)), 0.05]),
  },
  sfx_trash: {
    use: 'food lands in the bin',
    prompt: true,
    level: -2,
    sound: () =>
      mix([whoosh(0.14, 900, 400), 0, -6], [thud(110, 0.04), 0.12], [plate(420), 0.125, -7], [plate(520), 0.26, -13]),
  },

  sfx_food_place: {
    use: 'food lands on a plate',
    level: -3,
    sound: () => mix(thud(210, 0.018), [plate(1180), 0.008, -9]),
  },
  sfx_food_combine: {
    use: 'a part joins the dish',
    level: -3,
    sound: () =>
      mix(splat(0.1, 1800), pop(430, 0.02), [phrase('marimba', 'C5 E5', { step: 0.055, strength: 60 }), 0.02, -6]),
  },
  sfx_food_crisp: {
    use: 'a leaf, a chip, a slice of toast',
    level: -4,
    // Five grains of noise at uneven gaps of 18, 25, 17 and 30 ms; equal gaps would sound like a
    // buzz instead of a crunch. A seed for each grain keeps them from being copies, and each is
    // 1.5 dB softer than the last, down to -6.
    sound: () =>
      mix(
        ...[0, 0.018, 0.043, 0.06, 0.09].map((at, i) => [
          even(
            noise(0.03, 20 + i)
              .bandpass(1900 + 400 * (i % 3), 0.8)
              .shape(decay(0.005, 0.0008)),
          ),
          at,
          -i * 1.5,
        ]),
      ),
  },
  sfx_food_sauce: {
    use: 'sauce is squeezed or ladled',
    prompt: true,
    level: -3,
    // One hill shapes noise and tone together, so they swell as a single squirt. The loudness is
    // evened last, over the finished mix; the -10 dB of the tone therefore counts from the
    // filtered noise as it is.
    sound: () =>
      even(
        mix(noise(0.3, 26).bandpass(glide([0, 500], [0.3, 1500]), 2.2), [
          tone(0.3, glide([0, 130], [0.3, 260]), [1, 0.6, 0.4, 0.2]),
          0,
          -10,
        ]).shape(hill(0.3, 0.35)),
      ),
  },
  sfx_food_drink: {
    use: 'a full cup is taken',
    level: -3,
    sound: () => mix(glass(1400), [glass(1680), 0.05, -6], [even(bubble(520, 0.09)), 0.03, -4]),
  },
  sfx_serve: {
    use: 'a guest gets a dish',
    prompt: true,
    level: -2,
    sound: () =>
      mix(
        [whoosh(0.16, 600, 1500), 0, -6],
        [plate(1050), 0.11, -7],
        [phrase('marimba', 'G5 C6:2', { step: 0.07 }), 0.1],
      ),
  },
  sfx_place_unlock: {
    use: 'a new device lifts its cover',
    // Pop and marimba enter at 0.3, while the whoosh still has 0.05 s to run. The top C6 comes
    // three steps later, at 0.54, and the clink at 0.55 sits on it.
    sound: () =>
      mix(
        [whoosh(0.35, 350, 1600, 0.6), 0, -5],
        [pop(360, 0.03), 0.3],
        [phrase('marimba', 'C5 F5 A5 C6:3', { step: 0.08 }), 0.3, -1],
        [clink(1500), 0.55, -12],
      ),
  },
};
