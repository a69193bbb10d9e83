// A small SVG builder. Gradients and filters are given as attribute values; their definitions are written where
// they are needed. No two shapes share one, because the renderer of the content build mixes up shared filters on
// shapes of equal size.

const round = value => typeof value === 'number' ? +value.toFixed(2) : value;

export const element = (name, attributes = {}, ...children) => ({ name, attributes, children: children.flat(Infinity) });

export const group = (attributes, ...children) => element('g', attributes, ...children);
export const rect = (x, y, width, height, rx, fill, more) => element('rect', { x, y, width, height, rx, fill, ...more });
export const circle = (cx, cy, r, fill, more) => element('circle', { cx, cy, r, fill, ...more });
export const ellipse = (cx, cy, rx, ry, fill, more) => element('ellipse', { cx, cy, rx, ry, fill, ...more });
export const path = (d, fill, more) => element('path', { d, fill, ...more });
export const line = (d, stroke, width, more) =>
  path(d, 'none', { stroke, 'stroke-width': width, 'stroke-linecap': 'round', 'stroke-linejoin': 'round', ...more });

/** Shows children only where a shape is light. */
export const mask = (shape, ...children) =>
  group({ mask: definition('mask', { maskUnits: 'userSpaceOnUse', ...shape.attributes, fill: undefined }, shape) }, ...children);

const definition = (name, attributes, ...children) => ({ definition: element(name, attributes, ...children) });

// A stop is a colour, or [place from 0 to 1, colour, opacity].
const stops = list => list.map((stop, i) => {
  const [offset, color, opacity] = Array.isArray(stop) ? stop : [i / (list.length - 1), stop];
  return element('stop', { offset, 'stop-color': color, 'stop-opacity': opacity });
});

/** Runs from top to bottom. */
export const fade = (...colours) => definition('linearGradient', { x1: 0, y1: 0, x2: 0, y2: 1 }, stops(colours));

/** Runs from one point to another. */
export const fadeBetween = (x1, y1, x2, y2, ...colours) =>
  definition('linearGradient', { x1, y1, x2, y2, gradientUnits: 'userSpaceOnUse' }, stops(colours));

/** Runs from the middle outwards. A radius of 0.5 reaches the edges, 0.71 the corners. */
export const glow = (r, ...colours) => definition('radialGradient', { r }, stops(colours));

export const blur = deviation => definition(
  'filter', { x: '-60%', y: '-60%', width: '220%', height: '220%' },
  element('feGaussianBlur', { stdDeviation: deviation }));

/**
 * The soft, modelled look: shade creeps in from the lower right, light from the upper left.
 * A well turns both round.
 */
export function clay(size, { shade = '#A02468', shadeOpacity = 0.5, light = '#FFF4D6', lightOpacity = 0.65, well = false } = {}) {
  const side = well ? -1 : 1;
  const edge = (deviation, dx, dy, colour, opacity, result) => [
    element('feGaussianBlur', { in: 'SourceAlpha', stdDeviation: deviation }),
    element('feOffset', { dx: dx * side, dy: dy * side, result: `${result}-moved` }),
    element('feComposite', { in: 'SourceAlpha', in2: `${result}-moved`, operator: 'out', result: `${result}-edge` }),
    element('feFlood', { 'flood-color': colour, 'flood-opacity': opacity }),
    element('feComposite', { in2: `${result}-edge`, operator: 'in', result }),
  ];
  return definition(
    'filter', { x: '-15%', y: '-15%', width: '130%', height: '130%', 'color-interpolation-filters': 'sRGB' },
    edge(size, -size * 0.35, -size * 0.95, shade, shadeOpacity, 'shade'),
    edge(size * 0.7, size * 0.3, size * 0.7, light, lightOpacity, 'light'),
    element('feMerge', {}, ['SourceGraphic', 'shade', 'light'].map(name => element('feMergeNode', { in: name }))));
}

/** The text of an SVG file. */
export function write({ width, height, ...attributes }, ...children) {
  const definitions = [];
  const body = children.flat(Infinity).map(child => text(child, definitions)).join('\n');
  const root = { xmlns: 'http://www.w3.org/2000/svg', width, height, viewBox: `0 0 ${round(width)} ${round(height)}`, ...attributes };
  return `<svg${attributeText(root, [])}>\n<defs>\n${definitions.join('\n')}\n</defs>\n${body}\n</svg>\n`;
}

function text({ name, attributes, children }, definitions) {
  const opening = `<${name}${attributeText(attributes, definitions)}`;
  const content = children.map(child => text(child, definitions)).join('');
  return content ? `${opening}>${content}</${name}>` : `${opening}/>`;
}

function attributeText(attributes, definitions) {
  return Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${value.definition ? define(value.definition, definitions) : round(value)}"`)
    .join('');
}

function define({ name, attributes, children }, definitions) {
  const place = definitions.push('') - 1;
  const id = `d${place + 1}`;
  definitions[place] = text(element(name, { id, ...attributes }, ...children), definitions);
  return `url(#${id})`;
}
