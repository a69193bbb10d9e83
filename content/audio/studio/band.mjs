import { chordOf } from './chords.mjs';
import { random } from './random.mjs';
import { RATE } from './sound.mjs';
import { perform } from './synthesizer.mjs';

const BLOCK = 64; // the synthesizer starts notes only so exactly
const SEAM = 0.02;

/**
 * Plays a tune as an endless loop and gives the left and right samples of one round.
 *
 * A tune has a tempo, the beats of a bar, a swing (0.5 is straight), seats (instrument, volume, pan, room) and
 * sections. A section has its chords and a player for every seat that takes part.
 */
export function playLoop(tune) {
  const bar = (60 / tune.tempo) * tune.beats;
  const bars = tune.sections.reduce((sum, section) => sum + barCount(section), 0);
  const round = Math.round((bars * bar * RATE) / BLOCK) * BLOCK;
  const seconds = round / RATE;

  const parts = Object.entries(tune.seats).map(([seat, settings], i) => {
    const notes = notesOf(tune, seat, seconds / bars, random(i + 1));
    // Once to fill the room, once for the ear, and the beginning of a third for the seam.
    const rounds = [0, 1, 2].flatMap((n) => notes.map((note) => ({ ...note, at: note.at + n * seconds })));
    return { ...settings, notes: rounds.filter((note) => note.at < 2 * seconds + 4 * SEAM) };
  });
  return perform(parts, { seconds: 2 * seconds + SEAM, room: 0.5 }).map((channel) => cutRound(channel, round));
}

const barCount = (section) => section.chords.split('|').length;

function notesOf(tune, seat, barSeconds, next) {
  const notes = [];
  let start = 0;
  tune.sections.forEach((section, i) => {
    const following = tune.sections[(i + 1) % tune.sections.length];
    if (section[seat]) {
      const context = contextOf(section, following);
      for (const note of section[seat](context)) notes.push(...performed(note, start, tune, barSeconds, next));
    }
    start += barCount(section);
  });
  return notes;
}

function contextOf(section, following) {
  const bars = section.chords.split('|').map((bar) => bar.trim().split(/\s+/).map(chordOf));
  const after = chordOf(following.chords.trim().split(/[\s|]+/)[0]);
  return {
    bars: bars.length,
    scale: scaleOf(bars.flat()),
    chordAt: (bar, place) => (bar < bars.length ? bars[bar][Math.floor(place * bars[bar].length + 1e-6)] : after),
    /** Where in its bar the chord of a place ends. */
    chordEnd: (bar, place) => (Math.floor(place * bars[bar].length + 1e-6) + 1) / bars[bar].length,
  };
}

/** The notes that come back in several chords: without a passing sharp or flat. */
function scaleOf(chords) {
  const notes = chords.flatMap((chord) => chord.notes);
  return new Set(notes.filter((note, i) => notes.indexOf(note) !== i));
}

/** From the page to the hand: swing, a little lateness, an accent on the beat. */
function performed(note, start, tune, barSeconds, next) {
  const at = swung(note.place, tune) + start + note.bar;
  const end = swung(note.place + note.length, tune) + start + note.bar;
  const loose = (next() + next() - 1) * 0.008;
  const played = {
    at: Math.max(0, at * barSeconds + loose + (note.delay ?? 0)),
    length: Math.max(0.05, (end - at) * barSeconds * note.legato),
    key: note.key,
    velocity: note.strength + accent(note.place, tune.beats) + (next() - 0.5) * 9,
  };
  return note.tremolo && played.length > 0.3 ? tremolo(played, next) : [played];
}

function swung(place, { beats, swing = 0.5 }) {
  const beat = Math.floor(place * beats + 1e-6);
  const part = place * beats - beat;
  return (beat + (part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing))) / beats;
}

function accent(place, beats) {
  const beat = place * beats;
  if (beat < 0.01) return 6;
  return Math.abs(beat - Math.round(beat)) < 0.01 ? 1 : -5;
}

/** A plucked long note is kept alive by quick strokes. */
function tremolo(note, next) {
  const strokes = Math.max(2, Math.round(note.length * 11.5));
  return Array.from({ length: strokes }, (_, i) => ({
    ...note,
    at: note.at + (i * note.length) / strokes + next() * 0.006,
    length: (note.length / strokes) * 1.1,
    velocity: note.velocity - (i === 0 ? 0 : 20 - 8 * Math.sin((Math.PI * i) / strokes)) - (i % 2) * 5,
  }));
}

function cutRound(channel, round) {
  const samples = channel.slice(round, 2 * round);
  const count = Math.round(SEAM * RATE);
  for (let i = 0; i < count; i++) {
    const part = i / count;
    samples[i] = samples[i] * part + channel[2 * round + i] * (1 - part);
  }
  return samples;
}
