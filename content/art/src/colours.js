import { readFileSync } from 'node:fs';

const list = readFileSync(new URL('../../ui/colors.txt', import.meta.url), 'utf8');
const values = new Map(list.split('\n').filter(line => /^[a-z]/.test(line)).map(line => line.split(/ +/, 2)));

/** A colour of the game by the name that it has in templates, too. */
export function colourOf(name) {
  if (!values.has(name))
    throw new Error(`There is no colour '${name}' in content/ui/colors.txt.`);
  return values.get(name);
}
