// What the toy diner is made of: clay, wood, coins, steam, bubbles and friendly voices.
// Everything here has the same loudness, so that decibels in a mix compare.

import { decay, glide, hill } from '../studio/curve.mjs';
import { even } from '../studio/loudness.mjs';
import { RATE, make, mix, noise, strew, tone } from '../studio/sound.mjs';

/** A thumb on soft clay. */
export function pop(pitch = 520, softness = 0.02) {
  const body = tone(0.16, glide([0, pitch * 1.9], [0.016, pitch], [0.16, pitch * 0.9]), [1, 0.18, 0.05]).shape(
    decay(softness, 0.0015),
  );
  const skin = noise(0.02, 3)
    .bandpass(pitch * 4, 1)
    .shape(decay(0.003, 0.0005));
  return even(mix(body, [skin, 0, -8]));
}

/** Something soft and heavy is put down. */
export function thud(pitch = 120, softness = 0.04) {
  const body = tone(0.3, glide([0, pitch * 1.8], [0.03, pitch], [0.3, pitch * 0.8]), [1, 0.4, 0.12]).shape(
    decay(softness),
  );
  const touch = noise(0.06, 5).lowpass(900).shape(decay(0.01, 0.001));
  return even(mix(body, [touch, 0, 0]));
}

/** Air that moves past, from one pitch to another. */
export function whoosh(seconds, from, to, peak = 0.6) {
  return even(
    noise(seconds, 7)
      .bandpass(glide([0, from], [seconds, to]), 1.1)
      .lowpass(5000)
      .shape(hill(seconds, peak)),
  );
}

/** Struck metal, glass or china: a few partials that ring out at their own pace. */
export function ring(pitch, partials, half) {
  const parts = partials.map(([ratio, strength]) =>
    tone(half * 9, pitch * ratio, [strength]).shape(decay(half / ratio ** 0.6, 0.0008)),
  );
  return even(mix(...parts));
}

export const clink = (pitch = 1400) =>
  ring(
    pitch,
    [
      [1, 1],
      [1.52, 0.7],
      [2.41, 0.35],
      [3.3, 0.12],
    ],
    0.045,
  );
export const plate = (pitch = 980) =>
  ring(
    pitch,
    [
      [1, 1],
      [1.83, 0.6],
      [2.74, 0.3],
      [4.1, 0.08],
    ],
    0.035,
  );
export const glass = (pitch = 1900) =>
  ring(
    pitch,
    [
      [1, 1],
      [2.32, 0.25],
    ],
    0.09,
  );

/** Two coins that meet; the second is the higher one. */
export const coin = (pitch = 1320) => even(mix([clink(pitch), 0, -4], [clink(pitch * 1.335), 0.055]));

export function bubble(pitch, seconds = 0.06) {
  return tone(seconds, glide([0, pitch], [seconds, pitch * 1.7]), [1, 0.1]).shape(decay(seconds / 5, 0.003));
}

export function bubbles(seconds, perSecond, [low, high], seed = 1) {
  return even(
    strew(seconds, perSecond, seed, (next) => [
      bubble(low * (high / low) ** next(), 0.03 + next() * 0.05),
      -12 * next(),
    ]),
  );
}

/** Hot fat: many small bursts over a soft hiss. A loop. */
export function sizzle(seconds, { bursts = 160, bright = 4200, hiss = -7, seed = 1 } = {}) {
  const spits = strew(seconds, bursts, seed, (next) => [
    noise(0.004 + next() * 0.014, 1 + next() * 1e6).shape(decay(0.002 + next() * 0.003, 0.0006)),
    -20 * next(),
  ]);
  return even(
    mix(even(spits.asLoop((loop) => loop.bandpass(bright * 0.75, 0.6))), [
      hissing(seconds, bright, seed),
      0,
      hiss,
    ]).asLoop((loop) => loop.lowpass(bright * 1.5)),
  );
}

/** Steady air or steam round a pitch. A loop. */
export function hissing(seconds, pitch, seed = 1, width = 0.7) {
  const blend = 0.4;
  return even(
    noise(seconds + blend, seed + 40)
      .bandpass(pitch, width)
      .intoLoop(blend),
  );
}

/** Fire: a fluttering low roar with crackling wood. A loop. */
export function flames(seconds, crackles = 9, seed = 1) {
  const blend = 0.5;
  const roar = noise(seconds + blend, seed + 60)
    .lowpass(260)
    .lowpass(420);
  const flutter = noise(seconds + blend, seed + 61)
    .lowpass(7)
    .lowpass(7);
  const { peak } = flutter;
  const alive = roar.map((sample, t) => sample * (0.7 + 0.3 * (flutter.samples[Math.round(t * RATE)] / peak)));
  const wood = strew(seconds, crackles, seed, (next) => [
    noise(0.02, 1 + next() * 1e6)
      .bandpass(700 + next() * 1800, 1.5)
      .shape(decay(0.003, 0.0005)),
    -14 * next(),
  ]);
  return even(mix(even(alive.intoLoop(blend)), [even(wood), 0, -5]));
}

/**
 * A wordless voice. The mouth goes from closed (0) to open (1).
 * @param pitch Hz, a curve; @param mouth a curve; @param size above 1 for a small person
 */
export function voice(seconds, pitch, mouth, { size = 1, breath = 0.03, seed = 1, ends = 0.07 } = {}) {
  const waver = noise(seconds, seed).lowpass(9).samples;
  let phase = 0;
  const throat = make(seconds, (t, i) => {
    const vibrato = 1 + 0.012 * Math.sin(2 * Math.PI * 5.3 * t) * Math.min(1, t * 4) + waver[i] * 0.8;
    phase = (phase + (pitch(t) * vibrato) / RATE) % 1;
    return glottis(phase);
  });
  const air = mix(throat, noise(seconds, seed + 1).gain(20 * Math.log10(breath)));
  const formant = (closed, open, q, level) =>
    air.bandpass((t) => size * (closed + (open - closed) * mouth(t)), q).gain((t) => level(mouth(t)));
  const head = mix(
    formant(270, 700, 3, () => 0),
    formant(950, 1220, 5, (open) => -16 + 12 * open),
    formant(2250, 2600, 6, (open) => -24 + 13 * open),
  );
  return even(head.lowpass(4200).shape((t) => Math.min(1, t / 0.035) * Math.min(1, (seconds - t) / ends)));
}

// The change of the air stream while the vocal folds open slowly and close at a stroke.
function glottis(phase) {
  if (phase < 0.45) return 0.3 * Math.sin((Math.PI * phase) / 0.45);
  if (phase < 0.6) return -Math.sin((Math.PI * (phase - 0.45)) / 0.3);
  return 0;
}
