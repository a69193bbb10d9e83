// Writes the widget kit: node content/art/src/kit.js
import { mkdirSync, writeFileSync } from 'node:fs';
import { colourOf } from './colours.js';
import { circle, ellipse, fade, glow, blur, group, rect, write } from './svg.js';
import * as ui from './widgets.js';

/**
 * The slash at the end matters: without it, URL resolution would replace UICommon with the
 * sprite's path instead of going into it.
 */
const folder = new URL('../Home/UICommon/', import.meta.url);
const { COLOURS, RIMS, SIGNS } = ui;

/**
 * @param path    room and name of the sprite
 * @param size    [width, height] of its body
 * @param margin  room for shadow and glow outside of the body: one number, or [left, top, right, bottom]
 * @param slice   borders of the body that never stretch: [left, top, right, bottom]
 */
function sprite(path, [width, height], { margin = 0, slice, pivot }, ...content) {
  // The file covers body and margin. For btn-green-l the body is 96 by 76 and the margin [14, 8,
  // 14, 20], so the picture is 124 by 104.
  const [left, top, right, bottom] = Array.isArray(margin) ? margin : [margin, margin, margin, margin];
  const attributes = { width: left + width + right, height: top + height + bottom };
  // A margin of 0 writes no data-inset.
  if (margin)
    attributes['data-inset'] = [left, top, right, bottom].join(' ');
  // Borders are given from the body but written from the edge of the picture, so the margin is
  // added: sides(40) on btn-green-l becomes 54 8 54 20, which leaves 124 - 108 = 16 to stretch.
  if (slice)
    attributes['data-slice'] = [left + slice[0], top + slice[1], right + slice[2], bottom + slice[3]].join(' ');
  // A pivot is a point, not a border, so only the left and top margins shift it.
  if (pivot)
    attributes['data-pivot'] = [left + pivot[0], top + pivot[1]].join(' ');

  const file = new URL(`${path}.svg`, folder);
  // Resolving '.' against the file gives its folder. With recursive set, an existing folder is no
  // error.
  mkdirSync(new URL('.', file), { recursive: true });
  // The group moves everything by the margin, so callers draw with the body's corner at 0, 0 and
  // reach the margin with negative coordinates.
  writeFileSync(file, write(attributes, group({ transform: `translate(${left} ${top})` }, ...content)));
}

/**
 * Keeps the left and right ends from stretching and sets no border at top and bottom.
 */
const sides = width => [width, 0, width, 0];
/**
 * Margin for a shadow with the given blur, moved down: 2.6 times the blur, rounded up, then less
 * above and more below. shadowBelow(2, 2) gives [6, 4, 6, 8]. The top never falls under 2. A
 * shadow that reaches past the margin is cut off at the edge of the picture.
 */
const shadowBelow = (blurred, down) => {
  const reach = Math.ceil(blurred * 2.6);
  return [reach, Math.max(2, reach - down), reach, reach + down];
};

// Buttons
for (const [name, colour] of Object.entries(COLOURS)) {
  // Each edge is slightly more than half the height, such as 40 for 76, so an end rounded by half
  // the height fits inside it. The 16 between the edges is what stretches.
  for (const [size, height, edge] of [['l', 76, 40], ['m', 60, 32], ['s', 46, 25]])
    sprite(`Buttons/btn-${name}-${size}`, [2 * edge + 16, height], { margin: shadowBelow(height * 0.07, 6), slice: sides(edge) }, ui.button(2 * edge + 16, height, colour));
  sprite(`Buttons/round-${name}`, [62, 62], { margin: shadowBelow(4.3, 5) }, ui.roundButton(31, colour));
}
for (const name of ['green', 'orange', 'teal'])
  sprite(`Buttons/btn-${name}-xl`, [104, 98], { margin: shadowBelow(6.9, 6), slice: sides(44) }, ui.button(104, 98, COLOURS[name], 34));

/**
 * A round button with a sign in its middle, raised by lift: 'close' puts its cross at 31, 28.5.
 * SIGNS[kind] returns the leading arguments of ui.sign, and the outline of the button's colour
 * follows them. An unknown name or kind throws.
 */
const signed = (path, radius, name, kind, size, lift) => sprite(path, [2 * radius, 2 * radius], { margin: shadowBelow(radius * 0.14, 5) },
  ui.roundButton(radius, COLOURS[name]),
  ui.sign(...SIGNS[kind](radius, radius - lift, size), COLOURS[name].outline));
signed('Buttons/close', 31, 'cherry', 'cross', 10, 2.5);
signed('Buttons/add', 18, 'green', 'plus', 7.5, 1.5);
// The bars span 19 to 27 and 33 to 41, evenly about the middle at 30, and sit 2 above it in
// height.
sprite('Buttons/pause', [60, 60], { margin: shadowBelow(4.2, 5) }, ui.roundButton(30, COLOURS.orange), rect(19, 16, 8, 24, 4, '#FFF'), rect(33, 16, 8, 24, 4, '#FFF'));

// These stand behind the prices of upgrades, under the names that the game asks for.
for (const [name, colour] of [['button_green_2', 'green'], ['button_grey_3', 'off']])
  sprite(`Buttons/${name}`, [66, 46], { margin: shadowBelow(3.2, 6), slice: sides(25) }, ui.button(66, 46, COLOURS[colour]));

// Panels
sprite('Panels/panel', [200, 400], { margin: [38, 24, 38, 50], slice: [72, 60, 72, 72] }, ui.panel(200, 400));
sprite('Panels/panel-inner', [72, 90], { slice: [28, 28, 28, 28] }, ui.well(72, 90, 20));
sprite('Panels/row', [72, 68], { margin: shadowBelow(3, 5), slice: sides(28) }, ui.row(72, 68));
for (const name of ['cherry', 'teal', 'sky', 'grape', 'orange', 'green'])
  sprite(`Panels/ribbon-${name}`, [220, 78], { margin: [14, 2, 14, 38], slice: sides(94) }, ui.ribbon(220, 78, COLOURS[name], 46));
sprite('Panels/ribbon-cherry-s', [180, 56], { margin: [14, 2, 14, 38], slice: sides(80) }, ui.ribbon(180, 56, COLOURS.cherry, 34));
sprite('Panels/bubble', [80, 100], { margin: shadowBelow(5, 6), slice: [34, 34, 34, 34] }, ui.bubble(80, 100, 24));
sprite('Panels/bubble-s', [76, 54], { margin: shadowBelow(5, 6), slice: sides(30) }, ui.bubble(76, 54, 20));
// The translation brings the tail from its own coordinates into this small body. The pivot 22, 8
// is the tail's point 80, 160, so a change to one needs the same change to the other.
sprite('Panels/bubble-tail-down', [44, 34], { pivot: [22, 8] }, group({ transform: 'translate(-58 -152)' }, ui.bubbleTail('down')));
sprite('Panels/bubble-tail-left', [34, 44], { pivot: [26, 22] }, group({ transform: 'translate(26 -58)' }, ui.bubbleTail('left')));
sprite('Panels/tooltip', [60, 46], { margin: shadowBelow(4, 5), slice: [24, 20, 24, 20] }, ui.tooltip(60, 46, 16));
sprite('Panels/tooltip-tail', [32, 28], { pivot: [16, 8] }, group({ transform: 'translate(-34 -92)' }, ui.tooltipTail()));
sprite('Panels/tab-on', [68, 50], { slice: sides(26) }, ui.tab(68, 50, true));
sprite('Panels/tab-off', [68, 50], { slice: sides(26) }, ui.tab(68, 50, false));
sprite('Panels/capsule', [74, 42], { margin: shadowBelow(4, 4), slice: sides(30) }, ui.capsule(74, 42));
sprite('Panels/timer', [48, 24], { margin: shadowBelow(2, 2), slice: sides(16) }, ui.timer(48, 24));
sprite('Panels/price-well', [60, 36], { slice: sides(24) }, ui.well(60, 36, 18));

// Progress
const BARS = {
  green: ['#D2F877', '#7FD33C', '#3F9F3C'],
  orange: ['#FFEE9A', '#FFC23A', '#F08A2A'],
  red: ['#FFB19A', '#F65A5E', '#C92A50'],
};
for (const [size, height, edge] of [['', 28, 20], ['-thin', 18, 14]]) {
  sprite(`Progress/bar${size}`, [2 * edge + 12, height], { slice: sides(edge) }, ui.barWell(2 * edge + 12, height));
  // The fill is 6 lower than its well, 3 on each side when centred. Its ends are chosen so that 8
  // is left to stretch at either height: 32 - 2 * 12 and 22 - 2 * 7.
  for (const [name, colours] of Object.entries(BARS))
    sprite(`Progress/bar${size}-${name}`, [height + 4, height - 6], { slice: sides(height / 2 - 2) }, ui.barFill(height + 4, height - 6, colours));
}
const MOODS = { green: ['#C9F56B', '#5DBB36'], yellow: ['#FFE26A', '#F79A26'], red: ['#FF8C70', '#D92E50'] };
// Stands upright, so the borders are at top and bottom. The fill below is 4 smaller both ways,
// which leaves 2 all round.
sprite('Progress/patience', [16, 92], { slice: [0, 12, 0, 12] }, ui.patienceWell(16, 92));
sprite('Progress/ring', [64, 64], { margin: [8, 6, 8, 12] }, group({ transform: 'translate(2 2)' }, ui.ringGround(30)));
for (const [name, colours] of Object.entries(MOODS)) {
  sprite(`Progress/patience-${name}`, [12, 88], { slice: [0, 8, 0, 8] }, ui.patienceFill(12, 88, colours));
  // The empty options are needed, since sprite takes its third argument apart and has no default
  // for the whole.
  sprite(`Progress/ring-${name}`, [60, 60], {}, ui.ring(30, colours));
}

// Controls
sprite('Controls/toggle-on', [84, 42], {}, ui.toggleTrack(84, 42, true));
sprite('Controls/toggle-off', [84, 42], {}, ui.toggleTrack(84, 42, false));
sprite('Controls/toggle-knob', [40, 40], { margin: shadowBelow(2.5, 3) }, ui.knob(20));
sprite('Controls/slider-knob', [38, 38], { margin: shadowBelow(2.5, 3) }, ui.knob(19, '#F7A63C'));
// The empty list for 'off' adds nothing, because group flattens its children.
for (const [name, state] of [['on', 'selected'], ['off', 'normal']])
  sprite(`Controls/check-${name}`, [44, 44], { margin: shadowBelow(4, 7) }, ui.cell(44, state, { radius: 13, border: 4, halo: false }), name === 'on' ? ui.checkTick(44) : []);

// Cells
for (const state of ['normal', 'selected', 'locked', 'claimed'])
  sprite(`Cells/cell-${state}`, [104, 104], { margin: state === 'selected' ? [22, 22, 22, 24] : shadowBelow(4, 7), slice: [40, 34, 40, 38] }, ui.cell(104, state));
for (const [name, look] of Object.entries(RIMS))
  sprite(`Cells/disc-${name}`, [88, 88], { margin: [14, 8, 14, 24] }, ui.disc(44, look));

// Marks
for (const [name, d] of Object.entries(ui.SYMBOLS))
  sprite(`Signs/sign-${name}`, [40, 40], {}, ui.sign(d, 5, colourOf('plum'), 0.55));

const BADGES = { red: ['#FF7D6E', '#E32E4C'], blue: ['#8FD4FF', '#2F86E0'] };
for (const [name, colours] of Object.entries(BADGES))
  sprite(`Marks/dot-${name}`, [34, 34], { margin: shadowBelow(2, 2) }, ui.badge(17, colours));
signed('Marks/done', 24, 'green', 'tick', 11, 1.5);
// The same picture as Marks/done under a second name; change both together.
signed('Marks/icon_checked2', 24, 'green', 'tick', 11, 1.5);
sprite('Marks/star-slot', [128, 128], {}, ui.starSlot(128));

// Light
sprite('Light/white', [8, 8], { slice: [3, 3, 3, 3] }, rect(0, 0, 8, 8, 0, '#FFF'));
// The corner radius of 23 is half the height and equals the borders, so the round ends stay whole
// and the 4 between them stretches.
sprite('Light/pill', [50, 46], { slice: sides(23) }, rect(0, 0, 50, 46, 23, '#FFF'));
sprite('Light/plate', [60, 60], { slice: [22, 22, 22, 22] }, rect(0, 0, 60, 60, 20, '#FFF'));
sprite('Light/veil', [334, 188], {}, rect(0, 0, 334, 188, 0, glow(0.71, [0, '#3F0F38', 0.55], [1, '#3F0F38', 0.85])));
// Clear in the middle, darker towards the corners. The radius of 0.78 goes beyond them, so they
// reach an opacity of only about 0.32, not 0.42. The strip on top adds shade to the upper 20.
sprite('Light/vignette', [334, 188], {},
  rect(0, 0, 334, 188, 0, glow(0.78, [0, '#5A1F4C', 0], [0.62, '#5A1F4C', 0], [1, '#5A1F4C', 0.42])),
  rect(0, 0, 334, 20, 0, fade([0, '#5A1838', 0.3], [1, '#5A1838', 0])));
sprite('Light/glow', [160, 160], {}, circle(80, 80, 80, glow(0.5, [0, '#FFF', 0.9], [0.4, '#FFF', 0.45], [1, '#FFF', 0])));
sprite('Light/beams', [480, 480], {}, ui.beams(480));
sprite('Light/shadow', [120, 28], { margin: [20, 14, 20, 14] }, ellipse(60, 14, 52, 8, ui.SHADOW, { opacity: 0.5, filter: blur(5) }));
// The borders of 36 hold the corner radius of 24 and 12 more for the blur that creeps inwards; 8
// is left to stretch.
sprite('Light/shadow-box', [80, 80], { margin: 30, slice: [36, 36, 36, 36] }, rect(0, 0, 80, 80, 24, ui.SHADOW, { opacity: 0.5, filter: blur(10) }));

// Around a kitchen
sprite('Level/goal', [216, 56], { margin: shadowBelow(4, 4) }, ui.capsule(216, 56));
sprite('Level/left', [136, 50], { margin: shadowBelow(4, 4) }, ui.capsule(136, 50));
// The well is 32 by 190, with 10 left at both sides and below. The 25 by 183 of combo-heat fits
// into it with 3.5 to spare all round.
sprite('Level/combo-glass', [52, 236], { margin: shadowBelow(4, 4) }, ui.capsule(52, 236), group({ transform: 'translate(10 36)' }, ui.barWell(32, 190)));
sprite('Level/combo-heat', [25, 183], {}, ui.patienceFill(25, 183, ['#FFF08A', '#FFA834', '#F0524C']));
// The last mark starts at 94 and is 3 high, which gives the sprite its height of 97.
sprite('Level/combo-marks', [24, 97], {}, [0, 47, 94].map(y => rect(0, y, 24, 3, 1.5, '#FFE9C4', { opacity: 0.55 })));
// The shape starts 7 outside the body, so the blurred rim shows around whatever covers the body.
// The margin of 24 leaves 17 for the blur.
sprite('Level/anger', [100, 100], { margin: 24, slice: [36, 36, 36, 36] }, rect(-7, -7, 114, 114, 30, '#FF5A3C', { opacity: 0.9, filter: blur(8) }));
