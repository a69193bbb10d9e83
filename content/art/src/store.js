// Writes the gem packs of the store: node content/art/src/store.js
import { writeFileSync } from 'node:fs';
import { SHADOW } from './widgets.js';
import { blur, element, ellipse, write } from './svg.js';

const size = 144;

// One row of gems a number, the nearest first: [how many, how large].
const packs = [
  [[1, 76]],
  [[2, 66]],
  [[2, 62], [1, 62]],
  [[3, 54], [2, 54]],
  [[3, 54], [2, 54], [1, 54]],
  [[4, 46], [3, 46], [2, 46], [1, 46]],
];

packs.forEach((rows, i) => {
  const gems = rows.flatMap(([count, width], row) => Array.from({ length: count }, (_, place) => element('image', {
    href: 'emoji/1f48e.webp',
    x: size / 2 + (place - count / 2) * width * 0.8 - width * 0.1,
    y: size - 14 - width - row * width * 0.5,
    width,
    height: width,
  })));
  writeFileSync(new URL(`../Home/UIStore/shop_gems_${i + 1}.svg`, import.meta.url), write(
    { width: size, height: size },
    ellipse(size / 2, size - 18, rows[0][0] * rows[0][1] * 0.3, 7, SHADOW, { opacity: 0.4, filter: blur(5) }),
    gems.reverse()));
});
