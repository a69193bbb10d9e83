import { execFileSync } from 'node:child_process';
import { RATE } from './sound.mjs';

/** Writes channels as Ogg Vorbis; the same samples always make the same file. */
export function writeOgg(path, channels, quality) {
  const samples = Buffer.alloc(channels[0].length * channels.length * 2);
  channels.forEach((channel, c) =>
    channel.forEach((sample, i) =>
      samples.writeInt16LE(Math.round(Math.max(-1, Math.min(1, sample)) * 32767), (i * channels.length + c) * 2),
    ),
  );
  execFileSync('oggenc', ['-Q', '-r', '-R', RATE, '-C', channels.length, '-q', quality, '-s', '1', '-o', path, '-'], {
    input: samples,
  });
}
