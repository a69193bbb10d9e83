// The parts of windows and of the play screen, each drawn with the left top of its visible body at 0 0.
import { colourOf } from './colours.js';
import { blur, circle, clay, ellipse, fade, fadeBetween, glow, group, line, mask, path, rect } from './svg.js';

export const SHADOW = '#4A1840';
/**
 * Shared by the disc and the capsule, which differ in the depth they pass to clay: radius * 0.08
 * for the one, 2.4 for the other. A new colour here changes both.
 */
const CREAM_WELL = { shade: '#B4603A', light: '#FFF', lightOpacity: 0.8, well: true };

// From the top of the face down, then the lip below it and the outline of signs on it.
export const COLOURS = {
  green: { face: ['#C9F56B', '#86D63C', '#55B534'], lip: '#2F7F3C', outline: colourOf('green-ink') },
  orange: { face: ['#FFE07A', '#FFB73A', '#F8902C'], lip: '#B9502F', outline: colourOf('orange-ink') },
  cherry: { face: ['#FF9C86', '#F65A5E', '#DB3657'], lip: '#96234F', outline: colourOf('cherry-ink') },
  sky: { face: ['#A5E6FF', '#4FB8F5', '#3090E4'], lip: '#2857AC', outline: colourOf('sky-ink') },
  grape: { face: ['#DCC2FF', '#A878F0', '#7C50D2'], lip: '#4D2F94', outline: colourOf('grape-ink') },
  teal: { face: ['#A6F0DC', '#40C6B4', '#22A09E'], lip: '#1B6674', outline: colourOf('teal-ink') },
  off: { face: ['#EFE3DC', '#D6C5C1', '#BFAAAC'], lip: '#91798A', outline: colourOf('pale-ink') },
};

/**
 * Takes a whole entry of COLOURS. `turn` is the place of the middle colour between 0 and 1, so the
 * 0.3 of the ribbon brings it higher up than the 0.42 of a button.
 */
const face = ({ face: [top, middle, bottom] }, turn = 0.42) => fade([0, top], [turn, middle], [1, bottom]);
/**
 * Runs from the lip colour into the darker outline colour, so that the lip darkens towards its
 * foot.
 */
const lipFill = colour => fade(colour.lip, colour.outline);

/** A thin white line inside the edge, bright above and fading downwards. */
const rim = (x, y, width, height, radius, thickness, ...opacities) =>
  rect(x, y, width, height, radius, 'none', {
    stroke: fade(...opacities.map(([place, opacity]) => [place, '#FFF', opacity])),
    'stroke-width': thickness,
  });

/**
 * Has to come first in a list of shapes, because later shapes are painted over it. Callers push it
 * down with `y` and often make it narrower, so that it shows mainly below the body.
 */
const softShadow = (x, y, width, height, radius, deviation, opacity) =>
  rect(x, y, width, height, radius, SHADOW, { opacity, filter: blur(deviation) });

/**
 * The lip is counted within `height`: the face is shorter by the lip, and the same shape is laid
 * below it, moved down by the lip. At a height of 80 the radius is 30 and the lip 8, so the face
 * fills 0 to 72 and the lip shape 8 to 80. The shadow reaches further down.
 */
export function button(width, height, colour, radius = Math.min(height * 0.38, 30)) {
  // Low buttons keep a visible lip: a height of 30 would give 3 and is raised to 4.
  const lip = Math.max(4, Math.round(height * 0.1));
  const top = height - lip;
  // Serves both as the middle of the small highlight and as the pivot of its rotation, so the
  // ellipse tilts on the spot instead of swinging around 0 0.
  const spark = [radius * 0.72, top * 0.2];
  return [
    softShadow(2, 6, width - 4, height, radius, height * 0.07, 0.38),
    rect(0, lip, width, top, radius, lipFill(colour)),
    rect(0, 0, width, top, radius, face(colour)),
    rim(1.5, 1.5, width - 3, top - 3, radius - 1.5, 2.2, [0, 0.85], [0.5, 0.15], [1, 0.35]),
    rect(radius * 0.32, top * 0.08, width - radius * 0.64, top * 0.4, radius * 0.62, fade([0, '#FFF', 0.5], [1, '#FFF', 0.06])),
    ellipse(...spark, height * 0.09, height * 0.045, '#FFF', { opacity: 0.9, transform: `rotate(-24 ${spark.join(' ')})` }),
  ];
}

/**
 * Half of the lip goes above and half below, so that face and lip together stay centred on
 * `radius`. With a radius of 50 the lip is 7: the face is centred at 46.5 and the lower circle at
 * 53.5. The last ellipse is the gloss on the upper half of the face.
 */
export function roundButton(radius, colour) {
  const lip = Math.max(3, radius * 0.14);
  const y = radius - lip / 2;
  return [
    circle(radius, radius + 5, radius, SHADOW, { opacity: 0.38, filter: blur(radius * 0.14) }),
    circle(radius, radius + lip / 2, radius, lipFill(colour)),
    circle(radius, y, radius, face(colour, 0.45)),
    circle(radius, y, radius - 1.6, 'none', { stroke: fade([0, '#FFF', 0.9], [0.5, '#FFF', 0.15], [1, '#FFF', 0.35]), 'stroke-width': 2.4 }),
    ellipse(radius, y - radius * 0.42, radius * 0.72, radius * 0.42, fade([0, '#FFF', 0.6], [1, '#FFF', 0.06])),
  ];
}

/** A white sign of thick round strokes with an outline. */
export const sign = (d, width, outline, opacity) => [
  line(d, outline, width + 4.5, { transform: 'translate(0 1)', 'stroke-opacity': opacity }),
  line(d, '#FFF', width),
];

/**
 * Each sign gives a path and a stroke width, in the order of the first two parameters of `sign`,
 * so the pair can be spread into it. `size` is the reach from the middle, not the full width.
 */
export const SIGNS = {
  // At 20 20 with size 10 this gives M10 20H30M20 10V30 and a stroke of 7.2.
  plus: (x, y, size) => [`M${x - size} ${y}H${x + size}M${x} ${y - size}V${y + size}`, size * 0.72],
  cross: (x, y, size) => [`M${x - size} ${y - size}L${x + size} ${y + size}M${x + size} ${y - size}L${x - size} ${y + size}`, size * 0.66],
  // The low point lies 0.7 of the size under y and the high end 0.65 above it, which keeps the
  // tick nearly centred in height.
  tick: (x, y, size) => [`M${x - size} ${y + size * 0.05}L${x - size * 0.3} ${y + size * 0.7}L${x + size} ${y - size * 0.65}`, size * 0.55],
};

/** What the signs for round buttons show, 40 wide. */
export const SYMBOLS = {
  back: 'M24 9L13 20L24 31',
  next: 'M16 9L27 20L16 31',
  play: 'M15 10L29 20L15 30Z',
  retry: 'M30 13V6M30 13H23M30 13A12 12 0 1 0 32 21',
  home: 'M8 20L20 9L32 20M12 18V31H28V18',
  menu: 'M9 12H31M9 20H31M9 28H31',
  minus: 'M10 20H30',
  plus: 'M10 20H30M20 10V30',
  tick: 'M9 21L17 29L31 12',
  cross: 'M11 11L29 29M29 11L11 29',
  info: 'M20 11V11.1M20 18V29',
  question: 'M14 15A6 6 0 1 1 22 20.5Q20 21.5 20 24M20 30V30.1',
  sound: 'M8 16V24H13L20 30V10L13 16ZM26 15A7 7 0 0 1 26 25M30 11A13 13 0 0 1 30 29',
  music: 'M15 28V11L29 8V25M15 28A4 4 0 1 1 14.9 27.9M29 25A4 4 0 1 1 28.9 24.9',
  camera: 'M8 14H14L17 10H23L26 14H32V30H8ZM20 17A5 5 0 1 1 19.9 17',
  search: 'M18 9A9 9 0 1 1 17.9 9M25 25L31 31',
};

/** A cream disc with a coloured rim: the ground under a picture. */
export function disc(radius, { rim: [light, dark], lip }) {
  // Painted from the back to the front, each circle covering most of the one before. The cream
  // well has 0.84 of the radius: at 50 it is 42, which leaves a rim of 8. The lip circle sits 3.5
  // lower, so a crescent of it shows below.
  return [
    circle(radius, radius * 1.1 + 3, radius, SHADOW, { opacity: 0.4, filter: blur(radius * 0.12) }),
    circle(radius, radius * 1.07, radius, lip),
    circle(radius, radius, radius, fade(light, dark)),
    circle(radius, radius, radius - 1.2, 'none', { stroke: fade([0, '#FFF', 0.9], [0.6, '#FFF', 0]), 'stroke-width': 1.8 }),
    circle(radius, radius, radius * 0.84, fade('#FFF3D9', '#FFFCF3', '#FFE9C4'), { filter: clay(radius * 0.08, CREAM_WELL) }),
  ];
}

/**
 * The entries have the shape that `disc` takes as its second argument. The lips of green and grape
 * repeat those in COLOURS, so a change of tone has to be made in both tables.
 */
export const RIMS = {
  honey: { rim: ['#FFD58E', '#F0964A'], lip: '#A9502F' },
  green: { rim: ['#D9F98A', '#6CC63A'], lip: '#2F7F3C' },
  grape: { rim: ['#DCC2FF', '#8E60E0'], lip: '#4D2F94' },
};

/**
 * Unlike a button, the panel has its lip outside `height`: the dark rectangle lies 8 lower and
 * ends at height + 8. The cream field is inset by `border`, and its corners shrink with it, from
 * 38 to 28.2 by default, to follow the frame. Both sides must be longer than twice the border, or
 * nothing is left for the field.
 */
export function panel(width, height, radius = 38, border = 14) {
  return [
    softShadow(6, 14, width - 12, height, radius, 14, 0.5),
    rect(0, 8, width, height, radius, fade('#A94E35', '#7E3440')),
    rect(0, 0, width, height, radius, fade([0, '#FFD48B'], [0.35, '#F8AD5A'], [1, '#E5833F'])),
    rim(2, 2, width - 4, height - 4, radius - 2, 2.6, [0, 0.9], [0.25, 0.25], [1, 0.25]),
    rect(border, border, width - 2 * border, height - 2 * border, radius - border * 0.7, fade('#FFF9EA', '#FFF1D6', '#FFE6BE'),
      { filter: clay(5, { shade: '#B4603A', shadeOpacity: 0.55, light: '#FFF', lightOpacity: 0.7, well: true }) }),
  ];
}

/** A sunken field on a panel. */
export const well = (width, height, radius) =>
  rect(0, 0, width, height, radius, fade('#FBDDB0', '#FFE9C8'),
    { filter: clay(3, { shade: '#A9502F', shadeOpacity: 0.45, light: '#FFF', lightOpacity: 0.9, well: true }) });

/**
 * The lip shows 3 below `height`, so rows in a list need at least that much space between them.
 */
export const row = (width, height) => [
  softShadow(2, 5, width - 4, height, 18, 3, 0.25),
  rect(0, 3, width, height, 18, '#D99C68'),
  rect(0, 0, width, height, 18, fade('#FFFFFA', '#FFF1D8'),
    { filter: clay(2.5, { shade: '#D08A52', shadeOpacity: 0.4, light: '#FFF', lightOpacity: 1 }) }),
];

/** A band over two folded tails. The body is as high as the band and as wide as the tails reach. */
export function ribbon(width, height, colour, tail) {
  // How far the tails hang below the band, so the lowest parts lie under `height` by this much and
  // a little more.
  const drop = 14;
  // The tails run 24 further in than the place where the band begins. The band hides these ends
  // and no gap can open: with a tail of 40 the band starts at 40 and the tail stops at 64.
  const end = tail + 24;
  // Starts with the darkest face colour, so the tails look further back than the band. It also
  // colours their stroke, whose round joins soften the sharp points.
  const fill = fade(colour.face[2], colour.lip);
  // A triangle under the lower edge of the band, where the cloth turns back. It begins 2 outside
  // the band and gets deeper towards the inner end of the tail.
  const fold = `M${end} ${height}H${tail - 2}L${end} ${height + drop + 2}Z`;
  // The left half, with a notch cut 20 deep into its outer end. The fold is painted twice, first
  // in the outline colour and then with a half clear dark tone over it.
  const half = [
    path(`M${end} ${drop}H0L20 ${drop + height / 2}L0 ${drop + height}H${end}Z`, fill, { stroke: fill, 'stroke-width': 5, 'stroke-linejoin': 'round' }),
    path(fold, colour.outline),
    path(fold, '#3A0A34', { opacity: 0.45 }),
  ];
  // What is left for the band between the tails, so `width` must be well over twice `tail`. The
  // parts of the band start at 0 and are moved by their group.
  const band = width - 2 * tail;
  // The tails come before the band because it has to cover their inner ends. The right one is the
  // same half mirrored: the transform turns x into width - x, so in a width of 300 the notch at 20
  // lands at 280.
  return [
    softShadow(4, drop + 8, width - 8, height - 2, 8, 6, 0.4),
    half,
    group({ transform: `translate(${width} 0) scale(-1 1)` }, half),
    group({ transform: `translate(${tail} 0)` },
      softShadow(4, 7, band - 8, height, 18, 5, 0.4),
      rect(0, 5, band, height, 18, colour.lip),
      rect(0, 0, band, height, 18, face(colour, 0.3)),
      rim(2, 2, band - 4, height - 4, 16, 2.4, [0, 0.8], [0.4, 0.1], [1, 0.3]),
      rect(12, 6, band - 24, height * 0.34, 12, fade([0, '#FFF', 0.42], [1, '#FFF', 0.04])),
      line(`M16 ${height - 9}H${band - 16}`, '#FFE3C0', 2.2, { opacity: 0.45 })),
  ];
}

/**
 * An open path, clockwise from the top left to the end of the bottom right corner. It stops there
 * so that the caller can put a tail into the bottom or the left edge before closing it.
 */
const roundedBox = (width, height, radius) =>
  `M${radius} 0H${width - radius}Q${width} 0 ${width} ${radius}V${height - radius}Q${width} ${height} ${width - radius} ${height}`;

/** A box with a tail that points down below `tail`, or to the left beside it. */
function bubbleOutline(width, height, radius, tail, size, side) {
  // The outline is put together from three pieces in clockwise order: this one, the bottom left
  // corner, then the left side with the top left corner. A tail goes between the pieces whose edge
  // it breaks. Its foot has to fit between the round corners of that edge, otherwise the path
  // doubles back.
  const rightAndBottom = roundedBox(width, height, radius);
  const close = `V${radius}Q0 0 ${radius} 0Z`;
  const corner = `H${radius}Q0 ${height} 0 ${height - radius}`;
  // The bottom edge runs from right to left, so the right side of the tail comes first. For a box
  // of 160, a tail at 80 and a size of 16, it leaves the edge at 96.8, goes to 84 174, bends round
  // and returns at 63.2. The control point is at 180, but the curve itself turns at 177.
  if (side === 'down') {
    return `${rightAndBottom}H${tail + size * 1.05}L${tail + 4} ${height + size - 2}Q${tail} ${height + size + 4} ${tail - 4} ${height + size - 2}`
      + `L${tail - size * 1.05} ${height}${corner}${close}`;
  }
  // The left side runs upwards, so the lower side of the tail comes first. The tip lies at a
  // negative x, outside the box. The foot is a little longer below the tip, 1.1 of the size, than
  // above it, 0.9.
  if (side === 'left') {
    return `${rightAndBottom}${corner}V${tail + size * 1.1}L${2 - size} ${tail + 4}Q${-size - 4} ${tail} ${2 - size} ${tail - 4}`
      + `L0 ${tail - size * 0.9}${close}`;
  }
  // Bubble and tooltip pass no side and get the plain box; their tails are drawn separately.
  return `${rightAndBottom}${corner}${close}`;
}

/**
 * Used for the box and for its tail, so that a change of colour or filter reaches both and they
 * still match where they meet.
 */
const bubbleFace = outline =>
  path(outline, fade('#FFFFFF', '#FFF7E6', '#FFE8C6'), { filter: clay(4, { shade: '#D07A4A', shadeOpacity: 0.45, light: '#FFF', lightOpacity: 1 }) });

export function bubble(width, height, radius) {
  const outline = bubbleOutline(width, height, radius);
  return [path(outline, SHADOW, { opacity: 0.38, filter: blur(5), transform: 'translate(0 6)' }), bubbleFace(outline)];
}

const STRIP = 8;

/**
 * Only the tail, with a strip of the box that it grows out of. The strip fades inwards, so that the tail joins
 * a box of any size without a seam.
 */
function tail(side, size, width, height, face) {
  // Half the width of the window that is cut out around the tail. The foot reaches at most 1.1 of
  // the size to one side, and 1 more keeps its edge from being clipped.
  const reach = size * 1.1 + 1;
  // A whole box is drawn with the tail at the middle of its side, and the mask then removes nearly
  // all of the box. Going through `bubbleOutline` gives the tail its real join with the edge.
  const outline = bubbleOutline(width, height, 20, (side === 'down' ? width : height) / 2, size, side);
  // In a mask black hides and white shows. For a tail of 16 under a box of 160 the window spans
  // 152 to 182, and the fade turns from black at 152 to white at 158, so the last 2 of the box and
  // the whole tail are fully visible. The left side does the same from 8 to 2.
  const area = side === 'down'
    ? rect(width / 2 - reach, height - STRIP, 2 * reach, STRIP + size + 6, 0, fadeBetween(0, height - STRIP, 0, height - 2, '#000', '#FFF'))
    : rect(-size - 6, height / 2 - reach, STRIP + size + 6, 2 * reach, 0, fadeBetween(STRIP, 0, 2, 0, '#000', '#FFF'));
  return mask(area, face(outline));
}

/**
 * The tail keeps its place on a box of 160 by 160: the one that points down is centred at x 80 and
 * starts at y 152. Whoever places it has to subtract that.
 */
export const bubbleTail = side => tail(side, 16, 160, 160, bubbleFace);

/**
 * The stroke lies half outside the outline, so a tooltip is 1 larger on each side than its numbers
 * say.
 */
const tooltipFace = outline =>
  path(outline, fade('#7A4668', '#4E2350'), { stroke: '#FFD9B0', 'stroke-width': 2, 'stroke-opacity': 0.6 });

export function tooltip(width, height, radius) {
  const outline = bubbleOutline(width, height, radius);
  return [path(outline, SHADOW, { opacity: 0.4, filter: blur(4), transform: 'translate(0 5)' }), tooltipFace(outline)];
}

/**
 * Cut from a box of 100 by 100, so it is centred at x 50 and its strip begins at y 92.
 */
export const tooltipTail = () => tail('down', 12, 100, 100, tooltipFace);

/**
 * `side` insets the shape on the left and right and `top` lowers its upper edge. The foot stays
 * square and ends at `height`, so that a tab can stand flush on what is below.
 */
const tabOutline = (width, height, top, radius, side = 0) =>
  `M${side} ${height}V${top + radius}Q${side} ${top} ${side + radius} ${top}H${width - side - radius}`
  + `Q${width - side} ${top} ${width - side} ${top + radius}V${height}Z`;

/**
 * A chosen tab is a honey shape with a cream one inset by 7 at the top and sides but not at the
 * foot, so no honey line closes it off below. A tab that is not chosen starts 6 lower and looks
 * shorter.
 */
export const tab = (width, height, chosen) => chosen
  ? [path(tabOutline(width, height, 0, 20), fade('#FFD48B', '#F8AD5A')), path(tabOutline(width, height, 7, 15, 7), fade('#FFFBEF', '#FFF6E2'))]
  : path(tabOutline(width, height, 6, 18), fade('#D98A4C', '#A9553C'));

/** The ground of a number: a cream well with a honey rim. */
export function capsule(width, height) {
  // Half the shorter side gives fully round ends. The well is inset by 4 and its radius is 4
  // smaller, which keeps the rim equally thick all round; a height of 36 gives radii of 18 and 14.
  // The shorter side has to be more than 8.
  const radius = Math.min(width, height) / 2;
  return [
    softShadow(0, 4, width, height, radius, 4, 0.38),
    rect(0, 2.5, width, height, radius, '#A9502F'),
    rect(0, 0, width, height, radius, fade('#FFD793', '#F19A4C')),
    rim(1, 1, width - 2, height - 2, radius - 1, 1.6, [0, 0.85], [0.6, 0]),
    rect(4, 4, width - 8, height - 8, radius - 4, fade('#FFEBC8', '#FFF9EC'), { filter: clay(2.4, CREAM_WELL) }),
  ];
}

/**
 * Rounded by half the height, so it is meant to lie flat, with the width at least equal to the
 * height.
 */
export const timer = (width, height) => [
  softShadow(0, 2, width, height, height / 2, 2, 0.35),
  rect(0, 0, width, height, height / 2, fade('#74406A', '#4E2350')),
  rect(1, 1, width - 2, height - 2, height / 2 - 1, 'none', { stroke: '#FFD9B0', 'stroke-width': 1.4, opacity: 0.55 }),
];

/**
 * Works for lying and standing bars, since both the rounding and the depth of the clay come from
 * the shorter side.
 */
export const barWell = (width, height) =>
  rect(0, 0, width, height, Math.min(width, height) / 2, fade('#5A2A48', '#85506A'),
    { filter: clay(Math.min(width, height) * 0.12, { shade: '#2A0C2C', shadeOpacity: 0.7, light: '#FFD9C0', lightOpacity: 0.5, well: true }) });

/**
 * The gloss stays 0.45 of the height away from both ends, clear of the round caps. The width
 * therefore has to exceed 0.9 of the height: at a height of 20 a fill narrower than 18 would give
 * the gloss a negative width.
 */
export const barFill = (width, height, colours) => [
  rect(0, 0, width, height, height / 2, fade(...colours)),
  rect(height * 0.45, height * 0.14, width - height * 0.9, height * 0.26, height * 0.13, '#FFF', { opacity: 0.6 }),
];

/**
 * For a standing bar: the ends are rounded by half the width.
 */
export const patienceWell = (width, height) =>
  rect(0, 0, width, height, width / 2, fade('#EBC9A4', '#F7DDBB'),
    { filter: clay(1.6, { shade: '#8A3A3A', shadeOpacity: 0.6, light: '#FFF', lightOpacity: 0.8, well: true }) });

/**
 * The gloss has a fixed width of 2.2 near the left edge and is 7 shorter than the fill, so
 * `height` must be more than 7.
 */
export const patienceFill = (width, height, colours) => [
  rect(0, 0, width, height, width / 2, fade(...colours)),
  rect(1.4, 3, 2.2, height - 7, 1.1, '#FFF', { opacity: 0.65 }),
];

/**
 * The share of the radius that the band of a ring takes up. A stroke spreads to both sides of its
 * circle, so the circle is drawn half a band further in: at a radius of 50 the stroke is 18 around
 * 41 and covers 32 to 50.
 */
const RING_WIDTH = 0.36;

/**
 * The tan groove has the same circle and stroke as `ring`, so a ring laid over it at the same
 * place covers it exactly. The cream disc stands out 2.5 beyond them.
 */
export const ringGround = radius => [
  circle(radius, radius + 3, radius + 2, SHADOW, { opacity: 0.4, filter: blur(3) }),
  circle(radius, radius, radius + 2.5, '#FFF9EC'),
  circle(radius, radius, radius * (1 - RING_WIDTH / 2), 'none', { stroke: '#DDB795', 'stroke-width': radius * RING_WIDTH }),
];

/**
 * A closed circle; its radius and stroke have to stay equal to those of the groove in
 * `ringGround`.
 */
export const ring = (radius, colours) =>
  circle(radius, radius, radius * (1 - RING_WIDTH / 2), 'none', { stroke: fade(...colours), 'stroke-width': radius * RING_WIDTH });

/** A small coloured ball with a white rim, for a count or an exclamation mark. */
export const badge = (radius, colours) => [
  circle(radius, radius + 2, radius, SHADOW, { opacity: 0.4, filter: blur(2) }),
  circle(radius, radius, radius, '#FFF'),
  circle(radius, radius, radius - 2.4, fade(...colours)),
  ellipse(radius, radius * 0.62, radius * 0.45, radius * 0.22, '#FFF', { opacity: 0.5 }),
];

/**
 * The keys are the states that `cell` accepts. An entry with a `halo` colour glows; selected is
 * the one that has it.
 */
const CELLS = {
  normal: { rim: ['#FFD793', '#F19A4C'], lip: '#A9502F', fill: ['#FFEBC8', '#FFFAEF'], shade: '#B4603A' },
  selected: { rim: ['#D9FA82', '#5FBE36'], lip: '#2F7F3C', fill: ['#F1FFD0', '#FFFFF2'], shade: '#4C9A3A', halo: '#EAFF9A' },
  locked: { rim: ['#CDB6CE', '#9E84A8'], lip: '#634A70', fill: ['#C9B2C8', '#DCCBD8'], shade: '#5A3A68' },
  claimed: { rim: ['#F0D3A6', '#DDB07A'], lip: '#A9764F', fill: ['#EBD3AC', '#F6E6C8'], shade: '#A07048' },
};

/**
 * An unknown state has no look and throws at the first use of it. With `halo` false a selected
 * cell is drawn without its glow, which otherwise reaches 5 and more beyond the body, where a
 * tight crop would cut it.
 */
export function cell(size, state, { radius = 24, border = 6, halo = true } = {}) {
  const look = CELLS[state];
  return [
    look.halo && halo ? rect(-5, -5, size + 10, size + 12, radius + 5, look.halo, { opacity: 0.95, filter: blur(6) }) : [],
    softShadow(2, 7, size - 4, size, radius, 4, 0.35),
    rect(0, 4, size, size, radius, look.lip),
    rect(0, 0, size, size, radius, fade(...look.rim)),
    rim(1.2, 1.2, size - 2.4, size - 2.4, radius - 1, 2, [0, 0.9], [0.5, 0.1]),
    rect(border, border, size - 2 * border, size - 2 * border, radius - border * 0.7, fade(...look.fill),
      { filter: clay(4, { shade: look.shade, light: '#FFF', lightOpacity: 0.8, well: true }) }),
  ];
}

/**
 * The dark tick is wider and lies 0.02 of the size lower, so it shows as an outline that is
 * heavier below. At a size of 50 the strokes are 9 and 6.8 and the shift is 1.
 */
export const checkTick = (size) => [
  line(`M${size * 0.25} ${size * 0.52}L${size * 0.43} ${size * 0.7}L${size * 0.77} ${size * 0.32}`, '#2F8A36', size * 0.18),
  line(`M${size * 0.25} ${size * 0.5}L${size * 0.43} ${size * 0.68}L${size * 0.77} ${size * 0.3}`, '#5DBB36', size * 0.136),
];

/**
 * The two states differ in colour alone, so one can replace the other without anything moving.
 */
export const toggleTrack = (width, height, on) =>
  rect(0, 0, width, height, height / 2, on ? fade('#3F9F3C', '#86D63C') : fade('#B79A9E', '#D9C3BE'),
    { filter: clay(3, { shade: on ? '#14503A' : '#5A3A58', shadeOpacity: 0.6, light: '#FFF', lightOpacity: 0.7, well: true }) });

/**
 * `dot` is a colour; without it the knob stays plain.
 */
export const knob = (radius, dot) => [
  circle(radius, radius + 3, radius, SHADOW, { opacity: 0.4, filter: blur(2.5) }),
  circle(radius, radius, radius, fade('#FFFFFF', '#FFEBCB'), { filter: clay(3, { shade: '#B4603A', light: '#FFF', lightOpacity: 1 }) }),
  dot ? circle(radius, radius, radius * 0.32, dot) : [],
];

/** The outline of the star picture of the emoji set. */
function starOutline(size) {
  // Ten points, 36 degrees apart, start at the top: even ones are tips, odd ones the notches
  // between them. At a size of 100 the tips lie 53 from the middle and the notches about 30.7. The
  // middle is at 53.7 instead of 50, because a star reaches further up than down; its tips then
  // span about 0.7 to 96.6 in height.
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = -Math.PI / 2 + i * Math.PI / 5;
    const radius = size * 0.53 * (i % 2 ? 0.58 : 1);
    return [size / 2 + Math.cos(angle) * radius, size * 0.537 + Math.sin(angle) * radius];
  });
  // Tips are rounded much more than notches. At a size of 100 a tip asks for about 19.1, but an
  // edge is about 33.4 long, so `roundedPolygon` holds it to 16.7; a notch gets its full 7.4.
  return roundedPolygon(points, i => size * 0.53 * (i % 2 ? 0.14 : 0.36));
}

/**
 * Cuts each corner off at a distance along both of its edges and bridges the cut with a curve
 * whose control point is the corner itself. `radiusAt` gives that distance, which is not the
 * radius of a circle.
 */
function roundedPolygon(points, radiusAt) {
  const towards = ([x, y], [toX, toY], distance) => {
    const length = Math.hypot(toX - x, toY - y);
    // Going no further than half the edge keeps the cuts of two neighbours from crossing.
    // Neighbouring points must differ, because an edge of length 0 would put NaN into the path.
    const part = Math.min(distance, length / 2) / length;
    return `${(x + (toX - x) * part).toFixed(2)} ${(y + (toY - y) * part).toFixed(2)}`;
  };
  const corners = points.map((point, i) => {
    // For the first point the index is -1, which `at` reads as the last point; the remainder below
    // does the same for the other end.
    const before = points.at(i - 1);
    const after = points[(i + 1) % points.length];
    return `${i ? 'L' : 'M'}${towards(point, before, radiusAt(i))}Q${point.map(v => v.toFixed(2)).join(' ')} ${towards(point, after, radiusAt(i))}`;
  });
  // Each corner begins with a line from the one before. Z draws the edge that is still open, from
  // the last corner to the first.
  return corners.join('') + 'Z';
}

export const starSlot = size =>
  path(starOutline(size), fade('#D9A26C', '#EFC591'),
    { filter: clay(size * 0.045, { shade: '#7E3440', shadeOpacity: 0.65, light: '#FFF6DC', lightOpacity: 0.95, well: true }) });

/** Sixteen rays from the middle outwards. */
export function beams(size) {
  const middle = size / 2;
  // The rays start every 22.5 degrees and are 0.17 radians wide, nearly 10 degrees, so the gaps
  // are a little wider than the rays.
  const rays = Array.from({ length: 16 }, (_, i) => {
    // Gives a point on the circle that touches the sides of the square. At a size of 200 the ray
    // with i = 4 points straight down, to 100.00 200.00.
    const point = angle => `${(middle + Math.cos(angle) * middle).toFixed(2)} ${(middle + Math.sin(angle) * middle).toFixed(2)}`;
    const angle = i * Math.PI / 8;
    return `M${middle} ${middle}L${point(angle)}L${point(angle + 0.17)}Z`;
  });
  // One path for all the rays lets them share a single fill. It is fully clear at its last stop,
  // which hides the straight outer ends.
  return path(rays.join(''), glow(0.5, [0, '#FFF', 0.9], [0.6, '#FFF', 0.3], [1, '#FFF', 0]));
}
