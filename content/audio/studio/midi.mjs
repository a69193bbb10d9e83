// A Standard MIDI file of one tempo. Times are in seconds; one tick is a millisecond.

const TICKS_PER_BEAT = 1000;
const MICROSECONDS_PER_BEAT = 1_000_000;

/** @param tracks lists of events: { at: seconds, bytes: [status, ...] } */
export function midiFile(tracks) {
  const tempo = [0, 0xff, 0x51, 3, ...bytes(MICROSECONDS_PER_BEAT, 3), 0, 0xff, 0x2f, 0];
  const chunks = [tempo, ...tracks.map(trackBytes)].map((data) => chunk('MTrk', data));
  const header = chunk('MThd', [...bytes(1, 2), ...bytes(chunks.length, 2), ...bytes(TICKS_PER_BEAT, 2)]);
  return Buffer.concat([header, ...chunks]);
}

function trackBytes(events) {
  const sorted = events
    .map((event) => ({ tick: Math.max(0, Math.round(event.at * TICKS_PER_BEAT)), bytes: event.bytes }))
    .sort((a, b) => a.tick - b.tick || order(a) - order(b));
  const data = [];
  let now = 0;
  for (const event of sorted) {
    data.push(...variableLength(event.tick - now), ...event.bytes);
    now = event.tick;
  }
  data.push(0, 0xff, 0x2f, 0);
  return data;
}

// At the same moment: settings first, then ends of notes, then their beginnings.
function order(event) {
  const kind = event.bytes[0] & 0xf0;
  return kind === 0x90 ? 2 : kind === 0x80 ? 1 : 0;
}

function chunk(name, data) {
  return Buffer.concat([Buffer.from(name), Buffer.from(bytes(data.length, 4)), Buffer.from(data)]);
}

function bytes(value, count) {
  return Array.from({ length: count }, (_, i) => (value >>> (8 * (count - 1 - i))) & 0xff);
}

function variableLength(value) {
  const data = [value & 0x7f];
  for (let rest = value >>> 7; rest > 0; rest >>>= 7) data.unshift((rest & 0x7f) | 0x80);
  return data;
}
