// Curves give a value for a moment in seconds. Most calls take a number or a curve.

export const valueAt = (curve, t) => (typeof curve === 'function' ? curve(t) : curve);

/** Straight lines through [seconds, value] points. */
export const line = (...points) => through(points, (a, b, p) => a + (b - a) * p);

/** Even glides through [seconds, value] points, right for pitches: all values above 0. */
export const glide = (...points) => through(points, (a, b, p) => a * (b / a) ** p);

/** Up within `attack` seconds, then down by half every `half` seconds. */
export const decay =
  (half, attack = 0.002) =>
  (t) =>
    t < attack ? Math.sin(((t / attack) * Math.PI) / 2) : 0.5 ** ((t - attack) / half);

/** Swells and sinks like a hill; `peak` is where the top lies, from 0 to 1. */
export const hill =
  (seconds, peak = 0.5) =>
  (t) => {
    const p = Math.min(t / seconds, 1);
    const q = p < peak ? p / peak : (1 - p) / (1 - peak);
    return Math.sin((q * Math.PI) / 2) ** 2;
  };

function through(points, between) {
  return (t) => {
    const next = points.findIndex(([at]) => at > t);
    if (next === 0) return points[0][1];
    if (next < 0) return points.at(-1)[1];
    const [t0, a] = points[next - 1];
    const [t1, b] = points[next];
    return between(a, b, (t - t0) / (t1 - t0));
  };
}
