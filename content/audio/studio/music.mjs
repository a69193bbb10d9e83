// usage: node content/audio/studio/music.mjs [name ...]
// Plays the scores, all of them without a name, into content/audio/music.

import { mkdirSync, readdirSync } from 'node:fs';
import { playLoop } from './band.mjs';
import { writeOgg } from './files.mjs';
import { loudnessOfMusic } from './loudness.mjs';
import { Sound } from './sound.mjs';

const LOUDNESS = -26.5; // LUFS: under the effects, which come out of the device 4.5 dB softer than they are made

const scores = new URL('../scores/', import.meta.url);
const target = new URL('../music/', import.meta.url).pathname;
const wanted = process.argv.slice(2);

mkdirSync(target, { recursive: true });
for (const file of readdirSync(scores).sort()) {
  const name = file.replace('.mjs', '');
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  const { tune } = await import(new URL(file, scores));
  const channels = playLoop(tune).map((samples) =>
    new Sound(samples).asLoop((loop) => loop.highpass(38).lowpass(13000)),
  );
  const gain = LOUDNESS - loudnessOfMusic(channels.map((channel) => channel.samples));
  const levelled = channels.map((channel) => channel.gain(gain));
  const peak = Math.max(...levelled.map((channel) => channel.peak));
  writeOgg(
    `${target}${name}.ogg`,
    levelled.map((channel) => channel.samples),
    3,
  );
  console.log(`${name} ${levelled[0].seconds.toFixed(1)} s, peak ${(20 * Math.log10(peak)).toFixed(1)} dB`);
}
