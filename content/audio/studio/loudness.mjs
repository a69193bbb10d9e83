import { RATE } from './sound.mjs';

// The two filters that stand for the ear in ITU-R BS.1770, worked out for 44.1 kHz.
const SHELF = biquad(1681.974450955533, 0.7071752369554196, (w, q) => {
  const gain = 10 ** (3.999843853973347 / 20);
  const mid = gain ** 0.4996667741545416;
  return [gain + (mid * w) / q + w * w, 2 * (w * w - gain), gain - (mid * w) / q + w * w];
});
const HIGHPASS = biquad(38.13547087602444, 0.5003270373238773, () => [1, -2, 1], false);

/** Loudness in LUFS of every block of `seconds`, moved on by a quarter of it. Channels are summed. */
export function loudnessOfBlocks(channels, seconds) {
  const size = Math.round(seconds * RATE);
  const squares = new Float64Array(channels[0].length);
  for (const channel of channels)
    run(HIGHPASS, run(SHELF, channel)).forEach((sample, i) => (squares[i] += sample * sample));

  const blocks = [];
  for (let start = 0; start === 0 || start + size <= squares.length; start += size >> 2) {
    let sum = 0;
    for (let i = start; i < Math.min(start + size, squares.length); i++) sum += squares[i];
    blocks.push(toLoudness(sum / size));
  }
  return blocks;
}

/** What a short sound seems to have: its loudest fifth of a second. Mono counts as heard from both sides. */
export const loudnessOfEffect = (samples) => Math.max(...loudnessOfBlocks([samples, samples], 0.2));

/** Brings a sound to one loudness, so that the decibels in a mix mean what is heard. */
export const even = (sound, loudness = -20) => sound.gain(loudness - loudnessOfEffect(sound.samples));

/** The gated loudness of a whole piece. */
export function loudnessOfMusic(channels) {
  const blocks = loudnessOfBlocks(channels, 0.4).filter((loudness) => loudness > -70);
  const gate = average(blocks) - 10;
  return average(blocks.filter((loudness) => loudness > gate));
}

const average = (blocks) =>
  toLoudness(blocks.reduce((sum, loudness) => sum + 10 ** ((loudness + 0.691) / 10), 0) / blocks.length);

const toLoudness = (power) => -0.691 + 10 * Math.log10(power + 1e-12);

function biquad(frequency, q, numerator, scaled = true) {
  const w = Math.tan((Math.PI * frequency) / RATE);
  const a0 = 1 + w / q + w * w;
  const scale = scaled ? a0 : 1;
  return {
    b: numerator(w, q).map((value) => value / scale),
    a: [(2 * (w * w - 1)) / a0, (1 - w / q + w * w) / a0],
  };
}

function run({ b, a }, samples) {
  const output = new Float64Array(samples.length);
  let x1 = 0;
  let x2 = 0;
  let y1 = 0;
  let y2 = 0;
  for (let i = 0; i < samples.length; i++) {
    const x = samples[i];
    const y = b[0] * x + b[1] * x1 + b[2] * x2 - a[0] * y1 - a[1] * y2;
    x2 = x1;
    x1 = x;
    y2 = y1;
    y1 = y;
    output[i] = y;
  }
  return output;
}
