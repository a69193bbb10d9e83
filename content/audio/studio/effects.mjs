// usage: node content/audio/studio/effects.mjs [part of a name ...]
// Renders the sound effects, all of them without a name, into content/audio/sounds; what is played as music goes to content/audio/music.

import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { buttons } from '../effects/buttons.mjs';
import { events } from '../effects/events.mjs';
import { guests } from '../effects/guests.mjs';
import { kitchen } from '../effects/kitchen.mjs';
import { level } from '../effects/level.mjs';
import { rewards } from '../effects/rewards.mjs';
import { writeOgg } from './files.mjs';
import { even } from './loudness.mjs';

const LOUDNESS = -16; // LUFS of the loudest moment; a recipe's level is added
const LOOP_LOUDNESS = -25; // one cooker is heard under the music, several beside it
const PEAK = 0.8;

const GROUPS = {
  'Buttons and windows': buttons,
  'Coins, gems and rewards': rewards,
  'In the kitchen': kitchen,
  Guests: guests,
  'The course of a level': level,
  'Events and collections': events,
};

const sounds = new URL('../sounds/', import.meta.url).pathname;
const music = new URL('../music/', import.meta.url).pathname;
const readme = new URL('../README.md', import.meta.url);
const wanted = process.argv.slice(2);

mkdirSync(sounds, { recursive: true });
for (const [name, recipe] of Object.values(GROUPS).flatMap(Object.entries)) {
  if (wanted.length > 0 && !wanted.some((part) => name.includes(part))) continue;
  const sound = finish(recipe);
  writeOgg(`${recipe.isMusic ? music : sounds}${name}.ogg`, [sound.samples], 3);
  console.log(`${name} ${sound.seconds.toFixed(2)} s`);
}
writeList();

/** Tells those who write tables and windows what there is. */
function writeList() {
  const text = readFileSync(readme, 'utf8');
  const head = text.slice(0, text.indexOf('writes this list.') + 'writes this list.'.length);
  const lists = Object.entries(GROUPS).map(([title, recipes]) =>
    [
      `### ${title}\n`,
      '| | |',
      '|---|---|',
      ...Object.entries(recipes).map(([name, { use, loop }]) => `| \`${name}\` | ${use}${loop ? ', as a loop' : ''} |`),
    ].join('\n'),
  );
  writeFileSync(readme, `${[head, ...lists].join('\n\n')}\n`);
}

function finish({ sound, loop, prompt, level = 0 }) {
  if (loop) return even(sound(), LOOP_LOUDNESS + level);

  const played = sound().highpass(70).lowpass(9000).trimmed(0.0008);
  const whole = prompt ? played.prompt() : played;
  const faded = whole.shape((t) => Math.min(1, t / 0.001, (whole.seconds - t) / 0.02));
  return limit(even(faded, LOUDNESS + level));
}

/** A very short sound cannot be as loud as the others without its peak being cut. */
function limit(sound) {
  const { peak } = sound;
  return peak > PEAK ? sound.map((sample) => (sample * PEAK) / peak) : sound;
}
