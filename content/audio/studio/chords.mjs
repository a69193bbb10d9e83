import { keyOf } from './synthesizer.mjs';

const KINDS = {
  '': [0, 4, 7],
  6: [0, 4, 7, 9],
  7: [0, 4, 7, 10],
  9: [0, 4, 10, 14],
  maj7: [0, 4, 7, 11],
  maj9: [0, 4, 11, 14],
  69: [0, 4, 9, 14],
  add9: [0, 4, 7, 14],
  sus4: [0, 5, 7],
  '7sus4': [0, 5, 7, 10],
  '7b9': [0, 4, 10, 13],
  aug: [0, 4, 8],
  m: [0, 3, 7],
  m6: [0, 3, 7, 9],
  m7: [0, 3, 7, 10],
  m9: [0, 3, 10, 14],
  m7b5: [0, 3, 6, 10],
  dim7: [0, 3, 6, 9],
};

/** "G7/B": the steps above C of its root, of all its notes, and of its bass. */
export function chordOf(name) {
  const [, root, kind, bass = root] = /^([A-G][#b]?)([^/]*)(?:\/([A-G][#b]?))?$/.exec(name) ?? [];
  if (!KINDS[kind]) throw new Error(`"${name}" is not a chord`);
  const pitch = (letter) => keyOf(`${letter}0`) % 12;
  return {
    name,
    root: pitch(root),
    bass: pitch(bass),
    notes: KINDS[kind].map((step) => (pitch(root) + step) % 12),
    steps: KINDS[kind],
  };
}

/** The keys of a chord round a middle key, chosen so that as little as possible moves since the last one. */
export function voicing(chord, middle, last) {
  const choices = chord.notes.map((_, turn) => {
    const turned = [...chord.notes.slice(turn), ...chord.notes.slice(0, turn)];
    let key = middle - 6 + ((((turned[0] - (middle - 6)) % 12) + 12) % 12);
    return turned.map((note, i) => (i === 0 ? key : (key += (((note - key) % 12) + 12) % 12)));
  });
  const cost = (keys) =>
    Math.abs(average(keys) - middle) * (last ? 0.6 : 1) +
    (last ? Math.abs(average(keys) - average(last)) + movement(keys, last) : 0);
  return choices.reduce((best, keys) => (cost(keys) < cost(best) ? keys : best));
}

const average = (keys) => keys.reduce((sum, key) => sum + key, 0) / keys.length;

const movement = (keys, last) =>
  keys.reduce((sum, key) => sum + Math.min(...last.map((old) => Math.abs(old - key))), 0) * 0.3;
