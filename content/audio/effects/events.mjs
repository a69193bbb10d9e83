/*
 * Builds the sounds of special events: phone, tournament, piggy bank, cards, wheels, cat, holidays
 * and combo challenges. Small helpers at the top and `purr` at the end make the noises that need
 * more than one call, and the table combines them with materials and phrases through `mix`. Its
 * parts are a bare sound or a list of sound, start in seconds and level. Variation comes from the
 * index of a part and from fixed numbers, not from chance written here.
 */
import { decay, glide, hill, line } from '../studio/curve.mjs';
import { even } from '../studio/loudness.mjs';
import { mix, noise, tone } from '../studio/sound.mjs';
import { phrase } from '../studio/synthesizer.mjs';
import { bubbles, clink, coin, glass, plate, pop, thud, voice, whoosh } from './materials.mjs';

/** The pointer of a wheel clicks over its pegs; `gaps` says how long each takes. */
const pegs = (gaps) => {
  // The running start time. A click is placed before its gap is added, so four gaps of 0.35 give
  // clicks at 0, 0.35, 0.7 and 1.05, and the last gap adds no click after it.
  let at = 0;
  return mix(
    ...gaps.map((gap, i) => {
      // Every second click is higher, 680 against 620, and quieter by 2, so that a long row does
      // not sound like one repeated sample.
      const click = [pop(620 + (i % 2) * 60, 0.007), at, -(i % 2) * 2];
      at += gap;
      return click;
    }),
  );
};
/**
 * Each gap is longer than the one before by the same factor, from `first` to `last`. For 36 gaps
 * from 0.036 to 0.18 the factor is about 1.047. `count` must be at least 2, because 1 would divide
 * 0 by 0.
 */
const slowing = (count, first, last) =>
  Array.from({ length: count }, (_, i) => first * (last / first) ** (i / (count - 1)));

/**
 * The band of the noise slides from one pitch to the other: upwards for tearing open, downwards
 * for putting away.
 */
const paper = (seconds, from, to) =>
  even(
    noise(seconds, 51)
      .bandpass(glide([0, from], [seconds, to]), 0.7)
      .shape(hill(seconds, 0.4)),
  );

/**
 * `pitches` is a list of time and pitch pairs. Its last time, like that of the `open` curve,
 * should equal `seconds`, as it does in both calls.
 */
const meow = (seconds, pitches, open) =>
  voice(seconds, glide(...pitches), open, { size: 1.5, breath: 0.05, seed: 71, ends: 0.12 });

/**
 * Both instruments play the same notes at the same step, the whistle well below the vibraphone, so
 * they blend into one voice.
 */
const ghostly = (notes, step) =>
  mix(
    [phrase('vibraphone', notes, { step, strength: 60 })],
    [phrase('whistle', notes, { step, strength: 50, ring: 1.1 }), 0, -8],
  );

/** Two little hammers on a bell. */
const ringing = () =>
  phrase('glockenspiel', Array(9).fill('E6 G6').join(' '), { step: 0.026, strength: 70 }).shape(hill(0.62, 0.25));

export const events = {
  sfx_phone_ring: {
    use: 'the phone rings twice in a story',
    level: -4,
    // One ring strikes 18 notes, 0.026 apart, the last at about 0.44. The second ring starts at
    // 0.9, which leaves a clear pause.
    sound: () => mix(ringing(), [ringing(), 0.9]).room(0.1, 0.4),
  },
  sfx_endless_wave_tip: {
    use: 'the next wave of guests',
    // Drums and horns share the step of 0.12, so both reach their long third beat at 0.24.
    sound: () =>
      mix(
        [phrase('orchestraDrums', 'D2 D2 D2:2@110', { step: 0.12 }), 0, -6],
        [phrase('horns', 'G3+C4 G3+C4 C4+E4+G4:4', { step: 0.12, strength: 80 }), 0, -2],
      ).room(0.16, 0.7),
  },
  sfx_endless_box_open: {
    use: 'the box of the tournament opens',
    sound: () =>
      mix(
        thud(120, 0.04),
        [whoosh(0.3, 400, 2000, 0.4), 0.05, -7],
        [phrase('marimba', 'C5 E5 G5 C6 E6:4', { step: 0.075 }), 0.12],
      ).room(0.12, 0.6),
  },

  sfx_piggybank_shake: {
    use: 'the piggy bank is shaken',
    level: -2,
    // The thuds of the body fall together with the first two coins; the third coin rattles on its
    // own.
    sound: () =>
      mix(
        [coin(780), 0, 0],
        [coin(880), 0.11, -2],
        [coin(740), 0.2, -1],
        [thud(190, 0.02), 0, -5],
        [thud(210, 0.02), 0.11, -7],
      ),
  },
  sfx_piggybank_smash: {
    use: 'the piggy bank breaks',
    // The index lowers the level piece by piece, from -3 to -8, while the gaps tend to widen, so
    // the break sounds like shards scattering. The two coins come late, among and after the last
    // pieces.
    sound: () =>
      mix(
        thud(100, 0.05),
        ...[
          [620, 0.01],
          [830, 0.04],
          [1090, 0.07],
          [760, 0.12],
          [1310, 0.17],
          [990, 0.25],
        ].map(([pitch, at], i) => [plate(pitch), at, -3 - i]),
        [coin(1250), 0.2, -5],
        [coin(1100), 0.31, -8],
      ),
  },
  sfx_piggybank_getreward: {
    use: 'the savings pour out',
    // Pitch repeats after five coins and level after four, so no pair of the two comes twice among
    // the twelve. The last coin falls at 0.77.
    sound: () =>
      mix(...Array.from({ length: 12 }, (_, i) => [coin(980 + 90 * (i % 5)), i * 0.07, -2 - (i % 4)]), [
        phrase('marimba', 'C5 E5 G5 C6:4', { step: 0.12 }),
        0.3,
        -1,
      ]).room(0.1, 0.6),
  },

  sfx_cardbag_open: {
    use: 'a pack of cards is torn open',
    sound: () =>
      mix(
        [paper(0.35, 1200, 2800), 0, -2],
        [pop(380, 0.03), 0.3],
        [phrase('vibraphone', 'G5 C6 E6:3', { step: 0.07 }), 0.32, -3],
      ),
  },
  sfx_cardbag_close: {
    use: 'the pack is put away',
    level: -4,
    sound: () => mix([paper(0.2, 2200, 900), 0, -2], [thud(200, 0.02), 0.16, -3]),
  },
  sfx_cardbag_get: {
    use: 'cards fly into the album',
    level: -1,
    // Each card slides in 0.1 after the one before and 250 higher. The marimba has the same step,
    // so a note follows each card by 0.04.
    sound: () =>
      mix(...[0, 0.1, 0.2, 0.3].map((at, i) => [paper(0.1, 1100 + i * 250, 2000 + i * 250), at, -5]), [
        phrase('marimba', 'C5 E5 G5 C6:3', { step: 0.1 }),
        0.04,
        -1,
      ]),
  },

  sfx_Spin_Idle: { use: 'the wheel waits and turns slowly', level: -7, sound: () => pegs([0.35, 0.35, 0.35, 0.35]) },
  sfx_Spin_Go: {
    use: 'the wheel spins',
    level: -3,
    // The gaps add up so that the last click comes at about 3.06, close to the end of the whoosh
    // of 3 seconds. A change of count or gaps needs a new length there.
    sound: () => mix([pegs(slowing(36, 0.036, 0.18))], [whoosh(3, 500, 320, 0.1), 0, -14]),
  },
  sfx_spin_end: {
    use: 'the wheel stops at a prize',
    sound: () =>
      mix(
        pop(480),
        [phrase('marimba', 'G5 C6 E6 G6:4', { step: 0.08 }), 0.05],
        [phrase('glockenspiel', '- - - C7', { step: 0.08, strength: 50 }), 0.05, -9],
      ).room(0.12, 0.5),
  },
  sfx_shopsale_spin_show: {
    use: 'the wheel of the sale appears',
    sound: () =>
      mix(
        [whoosh(0.4, 300, 1700, 0.8), 0, -4],
        [thud(140), 0.34],
        [phrase('marimba', 'C5+G5 E5+C6:3', { step: 0.1 }), 0.36, -2],
      ),
  },
  sfx_shopsale_spin: { use: 'the wheel of the sale spins', level: -3, sound: () => pegs(slowing(40, 0.04, 0.17)) },

  sfx_kitty_standard: {
    use: 'the cat says hello',
    level: -2,
    sound: () =>
      meow(
        0.6,
        [
          [0, 480],
          [0.15, 640],
          [0.6, 430],
        ],
        line([0, 0], [0.2, 0.8], [0.6, 0.1]),
      ),
  },
  sfx_kitty_happy: {
    use: 'the cat is happy',
    level: -2,
    // The purr starts at 0.34, just before the meow ends at 0.35, so that no hole opens between
    // them.
    sound: () =>
      mix(
        meow(
          0.35,
          [
            [0, 560],
            [0.35, 790],
          ],
          line([0, 0], [0.35, 0.5]),
        ),
        [purr(0.9), 0.34, -4],
      ),
  },
  sfx_kitty_eat: {
    use: 'the cat eats',
    level: -3,
    // Four bites of noise alternate between two bands, and their second argument differs so that
    // they are not copies. A soft pop follows each of the first three by 0.05.
    sound: () =>
      mix(
        ...[0, 0.17, 0.35, 0.52].map((at, i) => [
          even(
            noise(0.07, 80 + i)
              .bandpass(1300 + 200 * (i % 2), 0.9)
              .shape(decay(0.012, 0.004)),
          ),
          at,
          -2,
        ]),
        ...[0.05, 0.22, 0.4].map((at) => [pop(300, 0.012), at, -8]),
      ),
  },
  sfx_kitty_food_refill: {
    use: 'the bowl is filled',
    level: -3,
    // The products with a remainder walk through five pitches and six levels in a scattered but
    // repeatable order; the pitches begin 800, 1140, 1480. The sine moves a piece by at most 0.01,
    // too little to swap neighbours 0.035 apart, and it is 0 for the first, so no start is
    // negative.
    sound: () =>
      mix(
        ...Array.from({ length: 16 }, (_, i) => [
          plate(800 + 170 * ((i * 7) % 5)),
          i * 0.035 + 0.01 * Math.sin(i * 9),
          -3 - ((i * 5) % 6),
        ]),
      ),
  },

  sfx_pumpkinguy_show: {
    use: 'a guest of Pumpkin Night comes in',
    sound: () =>
      mix(
        [whoosh(0.5, 300, 900, 0.5), 0, -6],
        [phrase('bassoon', 'E3 G3 Bb3 A3:3', { step: 0.12, strength: 85 }), 0.05],
        [phrase('xylophone', 'E5 G5 Bb5 A5', { step: 0.12, strength: 60 }), 0.05, -6],
      ).room(0.18, 0.7),
  },
  sfx_get_sugar: {
    use: 'sweets are collected',
    level: -3,
    sound: () => mix(pop(560), [phrase('xylophone', 'E6 A6', { step: 0.06, strength: 60 }), 0.01, -3]),
  },
  sfx_halloween_pumpkin_grow: {
    use: 'the pumpkin grows',
    // The tone climbs from 110 to 330 over 0.9, and the pop at 0.86 marks the top of the climb.
    sound: () =>
      mix(
        [even(tone(0.9, glide([0, 110], [0.9, 330]), [1, 0.4, 0.2]).shape(hill(0.9, 0.7))), 0, -7],
        [ghostly('A4 C5 E5 A5:4', 0.17), 0.1],
        [pop(300, 0.04), 0.86, -1],
      ).room(0.2, 0.8),
  },
  sfx_halloween_water: {
    use: 'the pumpkin is watered',
    level: -2,
    // Bubbles and noise have the same length and the same hill, so they swell and fade as one
    // pour.
    sound: () =>
      mix(
        [bubbles(1.4, 60, [600, 1700], 91).shape(hill(1.4, 0.4))],
        [even(noise(1.4, 92).bandpass(1800, 0.8).shape(hill(1.4, 0.4))), 0, -6],
      ),
  },
  sfx_halloween_boxopen: {
    use: 'the pumpkin box opens',
    // The tone with added overtones creaks upwards for 0.35. The thud comes at 0.33, just before
    // it stops, and the notes follow at 0.36.
    sound: () =>
      mix(
        [
          even(
            tone(0.35, glide([0, 190], [0.35, 340]), [1, 0.7, 0.5, 0.4, 0.3])
              .bandpass(900, 1.5)
              .shape(hill(0.35, 0.7)),
          ),
          0,
          -9,
        ],
        [thud(120), 0.33],
        [ghostly('E5 A5 C6 E6:4', 0.09), 0.36, -1],
      ).room(0.2, 0.8),
  },
  sfx_easter_egg_open: {
    use: 'an egg cracks open',
    sound: () =>
      mix(
        [plate(1500), 0, -2],
        [plate(1250), 0.07, -4],
        [pop(600), 0.2],
        [phrase('celesta', 'E6 G6 C7:3', { step: 0.08, strength: 60 }), 0.22, -1],
        [phrase('kalimba', 'C5 E5 G5', { step: 0.08 }), 0.22, -4],
      ).room(0.14, 0.6),
  },

  sfx_combomaster_activated: {
    use: 'the combo goal is reached',
    // The trumpet waits three steps and enters with the long E6 at 0.35.
    sound: () =>
      mix(
        [whoosh(0.3, 400, 2200, 0.8), 0, -6],
        [phrase('marimba', 'E5 G5 B5 E6:4', { step: 0.07 }), 0.14],
        [phrase('trumpet', '- - - E5+G5+B5:3', { step: 0.07, strength: 70 }), 0.14, -9],
      ).room(0.12, 0.5),
  },
  sfx_combomaster_success: {
    use: 'a step of the combo challenge is done',
    // The clink at 0.45 falls on the last marimba note, five steps of 0.09 in.
    sound: () =>
      mix(
        [phrase('marimba', 'C5 E5 G5 C6 G5 C6:5', { step: 0.09 })],
        [phrase('horns', '- - - C4+G4:2 - E4+C5:5', { step: 0.09, strength: 75 }), 0, -7],
        [clink(1500), 0.45, -10],
      ).room(0.15, 0.7),
  },
  sfx_combomaster_fail: {
    use: 'the combo challenge falls back',
    level: -1,
    // The bassoon and the thud both wait for 0.36, where the falling marimba line reaches its
    // lowest note.
    sound: () =>
      mix(
        [phrase('marimba', 'G5 Eb5 C5 G4:3', { step: 0.12 })],
        [phrase('bassoon', '- - - C3:3', { step: 0.12 }), 0, -4],
        [thud(110), 0.36, -3],
      ),
  },
  sfx_combomaster_openbox: {
    use: 'the box of the combo challenge opens',
    sound: () =>
      mix(
        thud(130, 0.035),
        [whoosh(0.3, 500, 2100, 0.3), 0.04, -7],
        [phrase('vibraphone', 'C5 E5 G5 B5 D6:4', { step: 0.07 }), 0.1],
      ).room(0.14, 0.6),
  },
  sfx_combomaster_pop: {
    use: 'one reward jumps out',
    level: -3,
    sound: () => mix(pop(460, 0.024), [glass(1760), 0.03, -9]),
  },

  sfx_plate_lands: { use: 'the penguin catches a plate', level: -3, sound: () => mix(plate(1100), [plate(1480), 0.03, -6]) },
  sfx_plates_fall: {
    use: 'the tower of plates falls',
    level: -1,
    // The first plate lands at 0.3, while the whoosh is still fading, and the last at 0.65. The
    // level runs through -2, -3 and -4 twice.
    sound: () =>
      mix(
        [whoosh(0.35, 700, 300, 0.6), 0, -9],
        ...[1240, 930, 1420, 1060, 1580, 880].map((pitch, i) => [plate(pitch), 0.3 + i * 0.07, -2 - (i % 3)]),
      ).room(0.14, 0.6),
  },
};

/**
 * Low, muffled noise chopped into pulses. Being a function declaration, it can stand below the
 * table that calls it.
 */
function purr(seconds) {
  // Gives 24 pulses a second. Cutting off the negative half of the wave leaves a silence between
  // the pulses, and the square makes them narrower.
  const rattle = (t) => Math.max(0, Math.sin(2 * Math.PI * 24 * t)) ** 2;
  return even(
    noise(seconds, 77)
      .lowpass(420)
      .shape((t) => rattle(t) * hill(seconds)(t)),
  );
}
