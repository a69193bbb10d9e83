// Who plays in a band: each player turns the chords of a section into notes. A line of music is divided by
// "|" into bars, a bar by blanks into equal steps: "E5 - D5 C5 | G4 . . ." holds with "-" and rests with ".".

import { voicing } from './chords.mjs';
import { keyOf } from './synthesizer.mjs';

const barsOf = (text) => text.split('|').map((bar) => bar.trim().split(/\s+/));

/** Steps as [bar, place in the bar from 0 to 1, length in bars, word]; a held one grows, also over a bar line. */
function stepsOf(bars, count) {
  const steps = [];
  let held;
  for (let bar = 0; bar < count; bar++) {
    const words = bars[bar % bars.length];
    words.forEach((word, i) => {
      if (word === '-') {
        if (held) held.length += 1 / words.length;
        return;
      }
      held = word === '.' ? undefined : { bar, place: i / words.length, length: 1 / words.length, word };
      if (held) steps.push(held);
    });
  }
  return steps;
}

/** A written line; notes joined by "+" sound together. */
export function line(text, { shift = 0, strength = 84, legato = 0.94, tremolo = false, third = 0 } = {}) {
  const bars = barsOf(text);
  return (section) => {
    if (bars.length !== section.bars)
      throw new Error(`A line has ${bars.length} bars, its section ${section.bars}: ${text.slice(0, 40)}`);
    return stepsOf(bars, section.bars).flatMap((step) => {
      const keys = step.word.split('+').map((name) => keyOf(name) + shift);
      if (third) keys.push(below(keys[0], section.chordAt(step.bar, step.place), third));
      return keys.map((key, i) => ({ ...step, key, strength: strength - i * 10, legato, tremolo }));
    });
  };
}

/** The next chord note at least `distance` below a melody note: a second voice that always fits. */
function below(key, chord, distance) {
  let low = key - distance;
  while (!chord.notes.includes(low % 12)) low--;
  return low;
}

/** Cuts a held step where the chord below it changes. */
function withinChords(step, section) {
  const parts = [];
  let { bar, place, length } = step;
  while (length > 1e-6) {
    const part = Math.min(length, section.chordEnd(bar, place) - place);
    const last = parts.at(-1);
    if (last && section.chordAt(last.bar, last.place).name === section.chordAt(bar, place).name) last.length += part;
    else parts.push({ ...step, bar, place, length: part });
    length -= part;
    place += part;
    if (place > 1 - 1e-6) [bar, place] = [bar + 1, 0];
  }
  return parts;
}

/** Whole chords in a rhythm: "x" loud, "o" soft, "-" held, and struck anew when the chord changes meanwhile. */
export function chords(rhythm, { middle = 64, strength = 66, legato = 0.9, spread = 0 } = {}) {
  const bars = barsOf(rhythm);
  return (section) => {
    let last;
    const steps = stepsOf(bars, section.bars).flatMap((step) => withinChords(step, section));
    return steps.flatMap((step) => {
      last = voicing(section.chordAt(step.bar, step.place), middle, last);
      return last.map((key, i) => ({
        ...step,
        key,
        legato,
        strength: strength - (step.word === 'o' ? 14 : 0),
        delay: i * spread,
      }));
    });
  };
}

/** A strummed instrument: "d" down, "u" up, capitals louder. */
export function strum(rhythm, { middle = 64, strength = 70, legato = 0.85, spread = 0.011 } = {}) {
  const bars = barsOf(rhythm);
  return (section) => {
    let last;
    return stepsOf(bars, section.bars).flatMap((step) => {
      last = voicing(section.chordAt(step.bar, step.place), middle, last);
      const up = step.word.toLowerCase() === 'u';
      const keys = up ? last.slice(-3).reverse() : last;
      const accent = step.word === step.word.toUpperCase() ? 0 : -14;
      return keys.map((key, i) => ({
        ...step,
        key,
        legato,
        strength: strength + accent - i * 2,
        delay: i * spread,
      }));
    });
  };
}

/** A broken chord: 1 is its lowest note, 2 the next, 5 the lowest an octave up when it has four. */
export function broken(pattern, { middle = 64, strength = 64, legato = 1.6 } = {}) {
  const bars = barsOf(pattern);
  return (section) => {
    let last;
    return stepsOf(bars, section.bars).map((step) => {
      last = voicing(section.chordAt(step.bar, step.place), middle, last);
      const index = Number(step.word) - 1;
      const key = last[index % last.length] + 12 * Math.floor(index / last.length);
      return { ...step, key, strength, legato };
    });
  };
}

/**
 * A bass: "1" the chord's bass, "3" "5" "6" its further notes. Two lead to the next bar's chord: "a" by a half
 * step, as jazz does, "n" by the next note of the scale.
 */
export function bass(pattern, { lowest = 28, strength = 80, legato = 0.9 } = {}) {
  const bars = barsOf(pattern);
  return (section) => {
    let last = lowest + 8;
    return stepsOf(bars, section.bars).map((step) => {
      const chord = section.chordAt(step.bar, step.place);
      last = 'an'.includes(step.word)
        ? leadingTo(
            nearest(section.chordAt(step.bar + 1, 0).bass, last, lowest),
            last,
            step.word === 'n' && section.scale,
          )
        : nearest(bassNote(chord, step.word), last, lowest);
      return { ...step, key: last, strength, legato };
    });
  };
}

function bassNote(chord, word) {
  const step = { 3: 1, 5: 2, 6: 3 }[word];
  return step === undefined ? chord.bass : chord.notes[Math.min(step, chord.notes.length - 1)];
}

function nearest(pitch, last, lowest) {
  let key = lowest + ((((pitch - lowest) % 12) + 12) % 12);
  while (last - key > 6 && key < lowest + 10) key += 12;
  return key;
}

/** A step beside the target, on the side where the bass is, but never the note it just played. */
function leadingTo(target, last, scale) {
  const side = last > target ? 1 : -1;
  const ways = [side, 2 * side, -side, -2 * side].map((step) => target + step).filter((key) => key !== last);
  return ways.find((key) => !scale || scale.has(key % 12)) ?? ways[0];
}

const DRUMS = {
  kick: 36,
  stick: 37,
  snare: 38,
  clap: 39,
  hat: 42,
  pedal: 44,
  open: 46,
  ride: 51,
  crash: 49,
  splash: 55,
  tambourine: 54,
  cowbell: 56,
  bongo: 60,
  lowBongo: 61,
  conga: 63,
  muteConga: 62,
  shaker: 70,
  claves: 75,
  highBlock: 76,
  lowBlock: 77,
  triangle: 81,
  muteTriangle: 80,
  lowTom: 45,
  midTom: 47,
  highTom: 50,
  brush: 40,
  castanets: 85,
};

/** Drums by name, each with its rhythm: "X" an accent, "x" a beat, "o" a soft one. */
export function drums(rhythms, { strength = 74 } = {}) {
  return (section) =>
    Object.entries(rhythms).flatMap(([name, rhythm]) => {
      if (!DRUMS[name]) throw new Error(`There is no drum "${name}"`);
      return stepsOf(barsOf(rhythm), section.bars).map((step) => ({
        ...step,
        length: 0.05,
        key: DRUMS[name],
        legato: 1,
        strength: strength + { X: 20, x: 0, o: -24 }[step.word],
      }));
    });
}

/** Several players on one instrument. */
export const both =
  (...players) =>
  (section) =>
    players.flatMap((play) => play(section));
