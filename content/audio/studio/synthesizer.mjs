/*
 * Turns written notes into samples by way of MIDI and the fluidsynth program. The path runs from
 * parts to one track of timed events each, then to a MIDI file in a temporary folder, and back as
 * raw floats that are split into left and right. Short effects enter through a text notation
 * instead, which becomes a single part, takes the same path and ends as a mono sound. Bad names
 * and a missing font stop the work with an error.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { even } from './loudness.mjs';
import { midiFile } from './midi.mjs';
import { RATE, Sound } from './sound.mjs';

const FONT = '/usr/share/sounds/sf2/MuseScore_General_Full.sf2';

/** Bank and program of the instruments in use. */
const INSTRUMENTS = {
  piano: [8, 0],
  brightPiano: [0, 1],
  honkyTonk: [0, 3],
  electricPiano: [0, 4],
  celesta: [0, 8],
  glockenspiel: [0, 9],
  musicBox: [0, 10],
  vibraphone: [0, 11],
  marimba: [0, 12],
  xylophone: [0, 13],
  bells: [0, 14],
  dulcimer: [0, 15],
  kalimba: [0, 108],
  steelDrums: [0, 114],
  woodblock: [0, 115],
  templeBlocks: [1, 115],
  castanets: [8, 115],
  timpani: [0, 47],
  taiko: [0, 116],
  organ: [0, 16],
  accordion: [0, 21],
  italianAccordion: [8, 21],
  harmonica: [0, 22],
  guitar: [0, 24],
  steelGuitar: [0, 25],
  jazzGuitar: [0, 26],
  cleanGuitar: [0, 27],
  mutedGuitar: [0, 28],
  ukulele: [8, 24],
  mandolin: [16, 25],
  banjo: [0, 105],
  sitar: [0, 104],
  harp: [0, 46],
  bass: [0, 32],
  electricBass: [0, 33],
  violin: [0, 40],
  pizzicato: [0, 45],
  strings: [0, 49],
  cello: [0, 42],
  voices: [0, 53],
  trumpet: [0, 56],
  mutedTrumpet: [0, 59],
  trombone: [0, 57],
  tuba: [0, 58],
  horns: [0, 60],
  altoSax: [0, 65],
  tenorSax: [0, 66],
  baritoneSax: [0, 67],
  oboe: [0, 68],
  bassoon: [0, 70],
  clarinet: [0, 71],
  flute: [0, 73],
  recorder: [0, 74],
  whistle: [0, 78],
  ocarina: [0, 79],
  piccolo: [0, 72],
  drums: [128, 0],
  roomDrums: [128, 8],
  jazzDrums: [128, 32],
  brushDrums: [128, 40],
  orchestraDrums: [128, 48],
};

/**
 * Channels count from 0 here, so this is the tenth, which General MIDI keeps for percussion.
 */
const DRUM_CHANNEL = 9;
/**
 * Semitones above the C of the same octave.
 */
const STEPS = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** The MIDI key of "C4", "F#5", "Bb3". */
export function keyOf(name) {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(-?\d)$/.exec(name) ?? fail(`"${name}" is not a note`);
  // Octave -1 starts at key 0, hence the added 1: "C4" gives 0 + 5 * 12 = 60, and "Bb3" gives 11 -
  // 1 + 4 * 12 = 58.
  return STEPS[letter] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0) + (Number(octave) + 1) * 12;
}

/**
 * Plays parts together and gives their left and right samples.
 * @param parts { instrument, volume, pan, room, notes: [{ at, length, key, velocity }], bends: [{ at, semitones }] }
 */
export function perform(parts, { seconds, room = 0 } = {}) {
  // Fifteen channels remain for melodic parts, handed out in the order of the parts.
  const free = Array.from({ length: 16 }, (_, channel) => channel).filter((channel) => channel !== DRUM_CHANNEL);
  const tracks = parts.map((part) => {
    const [bank] = INSTRUMENTS[part.instrument] ?? fail(`There is no instrument "${part.instrument}"`);
    // Drum kits all go to the drum channel and use up none of the free ones.
    return trackOf(part, bank === 128 ? DRUM_CHANNEL : free.shift());
  });
  return render(midiFile(tracks), seconds, room);
}

function trackOf({ instrument, volume = 100, pan = 64, room = 40, notes, bends = [] }, channel) {
  const [bank, program] = INSTRUMENTS[instrument];
  const control = (number, value) => ({ at: 0, bytes: [0xb0 | channel, number, value] });
  // Both bank controls must precede the program change, because a bank choice takes effect only
  // with the next program. Bank 128 marks drums in the table above but does not fit into seven
  // bits, so it is sent as 0. Velocity stays at 1 or more, since a note-on with velocity 0 means
  // note-off.
  return [
    control(0, bank % 128),
    control(32, 0),
    { at: 0, bytes: [0xc0 | channel, program] },
    control(7, volume),
    control(10, pan),
    control(91, room),
    control(93, 0),
    ...notes.flatMap(({ at, length, key, velocity }) => [
      { at, bytes: [0x90 | channel, key, Math.max(1, Math.min(127, Math.round(velocity)))] },
      { at: at + length, bytes: [0x80 | channel, key, 0] },
    ]),
    ...bends.map(({ at, semitones }) => {
      // A bend has 14 bits with its rest at 8192, and two semitones reach the end of the range.
      // One semitone up gives 12288; two would give 16384 and are held at 16383.
      const value = Math.max(0, Math.min(16383, Math.round(8192 + (semitones / 2) * 8192)));
      // The low seven bits go first: 12288 is sent as 0 and 96.
      return { at, bytes: [0xe0 | channel, value & 0x7f, value >> 7] };
    }),
  ];
}

function render(midi, seconds, room) {
  if (!existsSync(FONT)) fail(`${FONT} is missing: apt install musescore-general-soundfont-lossless`);
  const folder = mkdtempSync(join(tmpdir(), 'quillo-sound-'));
  try {
    const [score, output] = [join(folder, 'score.mid'), join(folder, 'output.raw')];
    writeFileSync(score, midi);
    // The call waits for the program and throws if it fails, with its error output in the message.
    // Reverb runs only for a room above 0; chorus stays off.
    execFileSync(
      'fluidsynth',
      [
        '-niq',
        '-g',
        '0.6',
        '-r',
        RATE,
        '-C',
        '0',
        '-R',
        room > 0 ? '1' : '0',
        '-o',
        'synth.reverb.room-size=0.55',
        '-o',
        'synth.reverb.damp=0.45',
        '-o',
        'synth.reverb.width=0.8',
        '-o',
        `synth.reverb.level=${room}`,
        '-o',
        'synth.dynamic-sample-loading=1',
        '-O',
        'float',
        '-T',
        'raw',
        '-F',
        output,
        FONT,
        score,
      ],
      { stdio: ['ignore', 'ignore', 'pipe'] },
    );
    return split(readFileSync(output), seconds);
  } finally {
    // Runs after a failure too, so no temporary folder stays behind.
    rmSync(folder, { recursive: true });
  }
}

function split(data, seconds) {
  // A frame is 8 bytes, one 4-byte float for each side. Given seconds fix the length: a longer
  // rendering is cut, a shorter one ends in silence. Without them the data decides.
  const count = seconds ? Math.round(seconds * RATE) : data.length / 8;
  const left = new Float32Array(count);
  const right = new Float32Array(count);
  for (let i = 0; i < Math.min(count, data.length / 8); i++) {
    left[i] = data.readFloatLE(i * 8);
    right[i] = data.readFloatLE(i * 8 + 4);
  }
  return [left, right];
}

/**
 * A short phrase for an effect: "C5 E5:2 G5+C6@60 -" are notes with an optional length in steps, chords,
 * strengths and rests. All phrases come out equally loud.
 */
export function phrase(instrument, text, { step = 0.1, strength = 90, ring = 1 } = {}) {
  const notes = [];
  let at = 0;
  for (const word of text.split(' ')) {
    // "G5+C6@60" gives the keys "G5+C6", length 1 and velocity 60; "E5:2" lasts two steps.
    const [, keys, length = 1, velocity = strength] = /^([^:@]+)(?::([\d.]+))?(?:@(\d+))?$/.exec(word);
    if (keys !== '-')
      for (const key of keys.split('+'))
        notes.push({ at, length: length * step * ring, key: keyOf(key), velocity: Number(velocity) });
    // Time moves on by the written length, for rests too. `ring` changes only how long a note is
    // held, so a value above 1 lets notes overlap without shifting the rhythm.
    at += length * step;
  }
  // No seconds are given, so the tails of the notes are kept whole and trimming then removes the
  // silence.
  const [left, right] = perform([{ instrument, notes }]);
  return even(new Sound(left.map((sample, i) => sample + right[i])).trimmed());
}

function fail(message) {
  throw new Error(message);
}
