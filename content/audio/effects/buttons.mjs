/*
 * Builds the sounds for taps, windows, rooms, upgrades and unlocks as a table from name to recipe.
 * The recipes are functions, so loading the table renders nothing until one is called. Most of
 * them lay short noises from the materials under a few notes of an instrument with `mix`, whose
 * parts are either a bare sound or a list of sound, start in seconds and level. The notes and
 * noises meet because start times and steps are chosen together, so a change to one usually asks
 * for a change to the other.
 */
import { decay } from '../studio/curve.mjs';
import { mix } from '../studio/sound.mjs';
import { phrase } from '../studio/synthesizer.mjs';
import { bubble, clink, plate, pop, thud, whoosh } from './materials.mjs';
import { even } from '../studio/loudness.mjs';

/**
 * The keys are mixed in style and have to be kept letter for letter by whoever looks a sound up.
 * `level`, `isMusic` and `prompt` are optional; sfx_upgrade_confirm has none of them.
 */
export const buttons = {
  sfx_button_s: {
    use: 'tap on any button',
    level: -3,
    // The pop falls with the size of the button: 560 here, then 440 and 330. The decay cuts the
    // note short, so that quick taps do not ring into each other.
    sound: () => mix(pop(560, 0.016), [phrase('marimba', 'C6', { strength: 50 }).shape(decay(0.03)), 0.004, -7]),
  },
  sfx_button_m: {
    use: 'tap on a middling button',
    level: -3,
    sound: () => mix(pop(440, 0.02), [phrase('marimba', 'G5', { strength: 60 }), 0.004, -7]),
  },
  sfx_button_l: {
    use: 'tap on a big button that starts something',
    level: -1,
    // The second pop and the second note both come at 0.075, as start and as step, so the two have
    // to change together.
    sound: () =>
      mix(pop(330, 0.024), [pop(520, 0.018), 0.075, -2], [phrase('marimba', 'C5 G5', { step: 0.075 }), 0, -4]),
  },
  button_main: {
    use: 'go on in a story',
    level: -4,
    sound: () => mix(pop(480, 0.014), [phrase('kalimba', 'E5', { strength: 50 }), 0.004, -7]),
  },
  sfx_button_switch_luckwheel: {
    use: 'change between lucky wheels',
    level: -3,
    sound: () => mix(whoosh(0.16, 500, 1500), [pop(500), 0.09], [pop(640), 0.16, -3]),
  },
  sfx_panel_in: {
    use: 'a window opens',
    level: -4,
    // The whoosh rises and is still sounding when pop and notes enter together at 0.13.
    sound: () =>
      mix(
        [whoosh(0.2, 350, 1400, 0.75), 0, -5],
        [pop(420, 0.024), 0.13],
        [phrase('kalimba', 'C5 G5', { step: 0.06, strength: 60 }), 0.13, -6],
      ),
  },
  sfx_panel_out: {
    use: 'a window closes',
    level: -6,
    // The counterpart of opening: the whoosh falls, and a lower pop and a single note come almost
    // at once.
    sound: () =>
      mix(
        [whoosh(0.16, 1200, 350, 0.3), 0, -3],
        [pop(330, 0.02), 0.02],
        [phrase('kalimba', 'C5', { strength: 45 }), 0.02, -8],
      ),
  },
  sfx_sale_popup: {
    use: 'an offer appears',
    level: -1,
    // Each dash waits one step, so the glockenspiel strikes at 0.12 + 3 * 0.07 = 0.33, together
    // with the last marimba chord.
    sound: () =>
      mix(
        [whoosh(0.22, 400, 1700, 0.8), 0, -6],
        [phrase('marimba', 'G4 C5 E5 G5+C6:3', { step: 0.07 }), 0.12],
        [phrase('glockenspiel', '- - - C6+E6', { step: 0.07, strength: 50 }), 0.12, -9],
      ),
  },
  sfx_ads_play: {
    use: 'the button of a film offer wakes up',
    level: -2,
    sound: () => mix(pop(400), [phrase('kalimba', 'E5 G5 C6', { step: 0.08 }), 0.03, -3]),
  },
  sfx_tap_bubble: {
    use: 'tap on a speech or thought bubble',
    level: -3,
    sound: () => mix(even(bubble(420, 0.11)), [pop(900, 0.008), 0.06, -6]),
  },
  sfx_shutter: {
    use: 'a photo of the room is taken',
    level: -2,
    // Two clicks, 0.11 apart, each a bright pop followed by a dull thud 0.012 later.
    sound: () =>
      mix(pop(1100, 0.005), [thud(240, 0.012), 0.012, -4], [pop(800, 0.006), 0.11, -1], [thud(200, 0.012), 0.122, -7]),
  },
  Room_item_tap: {
    use: 'tap on a thing in a room',
    level: -3,
    sound: () => mix(pop(380, 0.024), [phrase('kalimba', 'A4', { strength: 70 }), 0.003, -5]),
  },
  Room_item_select: {
    use: 'a style for the thing is chosen',
    level: -3,
    sound: () => mix(pop(500, 0.018), [phrase('kalimba', 'C5 E5', { step: 0.06 }), 0.003, -4]),
  },
  Room_item_confirm: {
    use: 'the style is kept',
    level: -1,
    // The high note at 0.24 falls on the last marimba note, which comes at 0.04 + 3 * 0.065 =
    // 0.235.
    sound: () =>
      mix(
        thud(150, 0.03),
        [phrase('marimba', 'C5 E5 G5 C6', { step: 0.065 }), 0.04, -1],
        [phrase('glockenspiel', 'G6', { strength: 45 }), 0.24, -10],
      ),
  },
  map_change: {
    use: 'the next or last restaurant slides in',
    level: -4,
    sound: () => mix(whoosh(0.34, 300, 1500, 0.45), [phrase('pizzicato', 'G4 D5', { step: 0.08 }), 0.08, -5]),
  },
  sfx_enter_game: {
    use: 'a curtain closes; it plays as music',
    isMusic: true,
    level: 2,
    // The celesta enters at 0.72, on the seventh marimba step. The shape is the inverse of a fade
    // that climbs evenly over one second: five times as loud up to 0.2, twice at 0.5, unchanged
    // from 1 on. The floor of 0.2 avoids dividing by 0 at the start and limits the boost. The room
    // comes last, so its echo follows the boosted sound.
    sound: () =>
      mix(
        [whoosh(1.2, 300, 1800, 0.6), 0, -10],
        [phrase('marimba', 'G4 C5 E5 G5 C6 E6 C6+E6+G6:6', { step: 0.1 }), 0.12],
        [phrase('pizzicato', 'C4 - G4 - C5 - C4+G4+E5:4', { step: 0.1, strength: 70 }), 0.12, -5],
        [phrase('celesta', 'G6 C7:6', { step: 0.1, strength: 55 }), 0.72, -8],
      )
        // The game fades music in.
        .shape((t) => 1 / Math.min(1, Math.max(0.2, t)))
        .room(0.12, 0.7),
  },
  settle_strip_growth: {
    use: 'a progress bar fills up',
    level: -6,
    sound: () => phrase('marimba', 'C5 D5 E5 G5 A5 C6 D6 E6', { step: 0.065, strength: 55 }),
  },
  sfx_upgrade: {
    use: 'a device or a food gets better',
    prompt: true,
    // The celesta waits three steps and joins the last marimba chord at 0.325, just after the
    // thud.
    sound: () =>
      mix(
        [whoosh(0.4, 300, 2200, 0.85), 0, -8],
        [thud(140), 0.3, -2],
        [phrase('marimba', 'C5 E5 G5 C6+E6:4', { step: 0.075 }), 0.1],
        [phrase('celesta', '- - - C6+G6:4', { step: 0.075, strength: 60 }), 0.1, -6],
      ),
  },
  sfx_upgrade_confirm: {
    use: 'an upgrade is paid for',
    sound: () =>
      mix(pop(380, 0.024), [clink(1250), 0.05, -6], [phrase('marimba', 'G4+C5 E5+G5:3', { step: 0.09 }), 0.03, -1]),
  },
  sfx_upgrade_locked: {
    use: 'tap on something still locked',
    level: -3,
    // The second thud and the second block both fall at 0.09.
    sound: () =>
      mix(thud(170, 0.02), [thud(140, 0.024), 0.09], [phrase('templeBlocks', 'E4 C4', { step: 0.09 }), 0, -4]),
  },
  sfx_upgrade_unlock: {
    use: 'a lock springs open',
    sound: () => mix(plate(1300), [pop(420), 0.06], [phrase('vibraphone', 'E5 A5 C6+E6:4', { step: 0.08 }), 0.09, -2]),
  },
  sfx_newmap_unlock: {
    use: 'a new restaurant or an achievement opens',
    // The glockenspiel counts in the same steps as the marimba: four dashes, a note of two steps,
    // one dash. Its notes so meet the long C6 at 0.38 and the last chord at 0.665. The horns
    // change chord at 0.38 too.
    sound: () =>
      mix(
        [phrase('marimba', 'G4 C5 E5 G5 C6:2 G5 C6+E6:6', { step: 0.095 })],
        [phrase('horns', 'C4+E4+G4:4 C4+G4+C5:8', { step: 0.095, strength: 70 }), 0.0, -9],
        [phrase('glockenspiel', '- - - - C6:2 - E6+G6:4', { step: 0.095, strength: 55 }), 0, -10],
      ).room(0.2, 0.8),
  },
  sfx_spring: {
    use: 'something bounces into place',
    level: -3,
    sound: () => mix(pop(300), [even(bubble(300, 0.16)), 0.02, -3]),
  },
};
