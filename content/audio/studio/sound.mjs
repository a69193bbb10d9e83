import { valueAt } from './curve.mjs';
import { random } from './random.mjs';

export const RATE = 44100;
const STEP = 16; // a filter's frequency moves once in so many samples

/** A mono sound. Every operation gives a new one. */
export class Sound {
  constructor(samples) {
    this.samples = samples;
  }

  get seconds() {
    return this.samples.length / RATE;
  }

  get peak() {
    return this.samples.reduce((highest, sample) => Math.max(highest, Math.abs(sample)), 0);
  }

  map(change) {
    return new Sound(this.samples.map((sample, i) => change(sample, i / RATE)));
  }

  /** Louder or softer by a number of decibels, or by a curve of them. */
  gain(decibels) {
    return this.map((sample, t) => sample * 10 ** (valueAt(decibels, t) / 20));
  }

  /** Multiplies by a curve from 0 to 1. */
  shape(curve) {
    return this.map((sample, t) => sample * curve(t));
  }

  lowpass = (frequency, q = 0.7) => this.#filter(frequency, q, (low) => low);
  highpass = (frequency, q = 0.7) => this.#filter(frequency, q, (low, band, high) => high);
  bandpass = (frequency, q = 1) => this.#filter(frequency, q, (low, band) => band / q);

  /** Rounds off the peaks, which adds warmth. */
  warm(amount) {
    return this.map((sample) => Math.tanh(sample * amount) / Math.tanh(amount));
  }

  /** Faster and higher, or slower and lower. */
  speed(ratio) {
    const samples = new Float32Array(Math.floor((this.samples.length - 1) / ratio));
    for (let i = 0; i < samples.length; i++) {
      const at = i * ratio;
      const before = Math.floor(at);
      const part = at - before;
      samples[i] = this.samples[before] * (1 - part) + this.samples[before + 1] * part;
    }
    return new Sound(samples);
  }

  reverse() {
    return new Sound(this.samples.slice().reverse());
  }

  slice(from, to = this.seconds) {
    return new Sound(this.samples.slice(Math.round(from * RATE), Math.round(to * RATE)));
  }

  /** Without the silence after its end. */
  trimmed(threshold = 0.0005) {
    let end = this.samples.length;
    while (end > 0 && Math.abs(this.samples[end - 1]) < threshold) end--;
    return new Sound(this.samples.slice(0, end));
  }

  /** Without its soft beginning: what answers a tap is heard at once. */
  prompt(threshold = 0.1, fade = 0.004) {
    const heard = this.peak * threshold;
    const begin = this.samples.findIndex((sample) => Math.abs(sample) >= heard) / RATE;
    return this.slice(Math.max(0, begin - fade)).shape((t) => Math.min(1, t / fade));
  }

  /** Adds the small warm room that all effects share. */
  room(amount = 0.15, seconds = 0.5) {
    const dry = new Float32Array(this.samples.length + Math.round(seconds * RATE));
    dry.set(this.samples);
    const wet = reverberate(dry, seconds);
    return new Sound(dry.map((sample, i) => sample + wet[i] * amount));
  }

  /** Runs a treatment over an endless repetition, so that a loop stays without a seam. */
  asLoop(treatment) {
    const samples = new Float32Array(this.samples.length * 2);
    samples.set(this.samples);
    samples.set(this.samples, this.samples.length);
    return treatment(new Sound(samples)).slice(this.seconds, this.seconds * 2);
  }

  /** Makes a loop by blending the last seconds into the first ones; it gets that much shorter. */
  intoLoop(blend) {
    const count = Math.round(blend * RATE);
    const length = this.samples.length - count;
    const samples = this.samples.slice(0, length);
    for (let i = 0; i < count; i++) {
      const angle = ((i / count) * Math.PI) / 2;
      samples[i] = samples[i] * Math.sin(angle) + this.samples[length + i] * Math.cos(angle);
    }
    return new Sound(samples);
  }

  // A state variable filter, which stays calm while its frequency moves.
  #filter(frequency, q, pick) {
    const samples = new Float32Array(this.samples.length);
    let g, a1, a2, a3;
    let ic1 = 0;
    let ic2 = 0;
    const k = 1 / q;
    for (let i = 0; i < samples.length; i++) {
      if (i % STEP === 0) {
        g = Math.tan((Math.PI * Math.min(valueAt(frequency, i / RATE), RATE * 0.45)) / RATE);
        a1 = 1 / (1 + g * (g + k));
        a2 = g * a1;
        a3 = g * a2;
      }
      const v3 = this.samples[i] - ic2;
      const band = a1 * ic1 + a2 * v3;
      const low = ic2 + a2 * ic1 + a3 * v3;
      ic1 = 2 * band - ic1;
      ic2 = 2 * low - ic2;
      samples[i] = pick(low, band, this.samples[i] - k * band - low);
    }
    return new Sound(samples);
  }
}

/** Fills a sound of some length with the value of each moment. */
export function make(seconds, valueOf) {
  const samples = new Float32Array(Math.round(seconds * RATE));
  for (let i = 0; i < samples.length; i++) samples[i] = valueOf(i / RATE, i);
  return new Sound(samples);
}

/** A steady or gliding tone; `partials` are the strengths of its harmonics. */
export function tone(seconds, frequency, partials = [1]) {
  let phase = 0;
  return make(seconds, (t) => {
    phase += (2 * Math.PI * valueAt(frequency, t)) / RATE;
    return partials.reduce((sum, strength, i) => sum + strength * Math.sin(phase * (i + 1)), 0);
  });
}

export function noise(seconds, seed = 1) {
  const next = random(seed);
  return make(seconds, () => next() * 2 - 1);
}

/** Lays sounds over each other: a sound, or [sound, start in seconds, decibels]. */
export function mix(...layers) {
  const placed = layers.map((layer) => (Array.isArray(layer) ? layer : [layer]));
  const ends = placed.map(([sound, at = 0]) => Math.round(at * RATE) + sound.samples.length);
  const samples = new Float32Array(Math.max(...ends));
  for (const [sound, at = 0, decibels = 0] of placed) {
    const start = Math.round(at * RATE);
    const level = 10 ** (decibels / 20);
    sound.samples.forEach((sample, i) => (samples[start + i] += sample * level));
  }
  return new Sound(samples);
}

/**
 * Strews small sounds over a loop; what hangs over its end goes on at its beginning.
 * @param grain gets the random numbers and gives [sound, decibels]
 */
export function strew(seconds, perSecond, seed, grain) {
  const next = random(seed);
  const samples = new Float32Array(Math.round(seconds * RATE));
  for (let n = Math.round(seconds * perSecond); n > 0; n--) {
    const start = Math.floor(next() * samples.length);
    const [sound, decibels = 0] = grain(next);
    const level = 10 ** (decibels / 20);
    sound.samples.forEach((sample, i) => (samples[(start + i) % samples.length] += sample * level));
  }
  return new Sound(samples);
}

// Eight delays that feed each other (a Hadamard matrix), with the highs dying first.
const DELAYS = [601, 733, 853, 977, 1109, 1259, 1409, 1567];

function reverberate(input, seconds) {
  const lines = DELAYS.map((length) => ({ buffer: new Float32Array(length), at: 0, dark: 0 }));
  const keep = DELAYS.map((length) => 10 ** ((-3 * length) / RATE / seconds));
  const output = new Float32Array(input.length);
  const heard = new Float32Array(8);
  for (let i = 0; i < input.length; i++) {
    for (let n = 0; n < 8; n++) {
      const line = lines[n];
      line.dark += 0.45 * (line.buffer[line.at] - line.dark);
      heard[n] = line.dark * keep[n];
    }
    for (let half = 1; half < 8; half *= 2) {
      for (let n = 0; n < 8; n++) {
        if (n & half) continue;
        const a = heard[n];
        const b = heard[n | half];
        heard[n] = (a + b) * Math.SQRT1_2;
        heard[n | half] = (a - b) * Math.SQRT1_2;
      }
    }
    for (let n = 0; n < 8; n++) {
      const line = lines[n];
      output[i] += heard[n] * (n % 2 ? -0.35 : 0.35);
      line.buffer[line.at] = input[i] + heard[n];
      line.at = (line.at + 1) % line.buffer.length;
    }
  }
  return output;
}
