/*
 * Hums the guests' moods with a wordless voice and gathers them, with three order and door
 * effects, in one exported table. A mood is a function of a speaker: hum turns a few pitch points
 * into a voice, and mix lays the hums on a time line as [sound, start in seconds, decibels]. The
 * function all then binds a pair of moods to four speakers and yields four entries. Loading the
 * table renders nothing; the work waits until an entry's sound() is called.
 */
import { glide, hill, line } from '../studio/curve.mjs';
import { even } from '../studio/loudness.mjs';
import { mix, noise } from '../studio/sound.mjs';
import { phrase } from '../studio/synthesizer.mjs';
import { pop, voice, whoosh } from './materials.mjs';

/**
 * pitch multiplies the hertz of a melody, size scales the formants in voice, and seed picks the
 * noise. Keep the seeds well apart: voice also draws on seed + 1 and angry on seed + 5, so close
 * seeds could give two speakers the same noise.
 */
const HIGH = { pitch: 1, size: 1.14, seed: 31 };
const LOW = { pitch: 0.62, size: 0.96, seed: 47 };
const SOFT = { pitch: 0.84, size: 1.06, seed: 73 };
const DEEP = { pitch: 0.52, size: 0.9, seed: 89 };

const closed = () => 0;

/**
 * Pitches are scaled but times are not, so a mood lasts equally long for each speaker: 300 Hz
 * becomes 186 Hz for LOW. The options are spread last and win over size and seed; to pass them
 * without a mouth curve, hand in closed, as storm does.
 */
function hum(who, seconds, pitches, mouth = closed, options = {}) {
  const melody = glide(...pitches.map(([at, hertz]) => [at, hertz * who.pitch]));
  return voice(seconds, melody, mouth, { size: who.size, seed: who.seed, ...options });
}

const arrive = (who) =>
  mix(
    hum(who, 0.17, [
      [0, 270],
      [0.17, 285],
    ]),
    [
      hum(
        who,
        0.3,
        [
          [0, 300],
          [0.3, 420],
        ],
        line([0, 0], [0.3, 0.25]),
      ),
      0.2,
    ],
  );
const happy = (who) =>
  hum(
    who,
    0.62,
    [
      [0, 300],
      [0.14, 440],
      [0.35, 400],
      [0.62, 330],
    ],
    line([0, 0], [0.12, 0.1], [0.25, 0.9], [0.62, 0.3]),
  );
const yum = (who) =>
  mix(
    hum(who, 0.2, [
      [0, 330],
      [0.2, 350],
    ]),
    [
      hum(
        who,
        0.5,
        [
          [0, 440],
          [0.1, 460],
          [0.5, 340],
        ],
        line([0, 0], [0.2, 0.2], [0.5, 0]),
      ),
      0.22,
    ],
  );
/**
 * The puff of noise starts at 0.38, just before the voice ends at 0.4, so no gap opens between
 * them. It goes through even first, so that its -10 dB counts from the same loudness as the voice.
 */
const angry = (who) =>
  mix(
    hum(
      who,
      0.4,
      [
        [0, 290],
        [0.1, 300],
        [0.4, 205],
      ],
      line([0, 0.35], [0.4, 0]),
      { breath: 0.12, ends: 0.03 },
    ),
    [
      even(
        noise(0.2, who.seed + 5)
          .bandpass(1100, 0.7)
          .shape(hill(0.2, 0.2)),
      ),
      0.38,
      -10,
    ],
  );
const leave = (who) =>
  mix(
    hum(who, 0.16, [
      [0, 392],
      [0.16, 392],
    ]),
    [
      hum(who, 0.16, [
        [0, 330],
        [0.16, 330],
      ]),
      0.19,
    ],
    [
      hum(
        who,
        0.42,
        [
          [0, 392],
          [0.06, 523],
          [0.42, 520],
        ],
        line([0, 0], [0.42, 0.3]),
      ),
      0.38,
    ],
  );
const storm = (who) =>
  mix(
    hum(
      who,
      0.2,
      [
        [0, 300],
        [0.2, 260],
      ],
      closed,
      { breath: 0.1, ends: 0.03 },
    ),
    [
      hum(
        who,
        0.45,
        [
          [0, 270],
          [0.45, 180],
        ],
        line([0, 0.5], [0.45, 0]),
        { breath: 0.14 },
      ),
      0.23,
    ],
  );

// The soft and the deep voice have ways of their own, where guests are content.
const hello = (who) =>
  mix(
    hum(who, 0.18, [
      [0, 385],
      [0.18, 392],
    ]),
    [
      hum(
        who,
        0.32,
        [
          [0, 330],
          [0.32, 322],
        ],
        line([0, 0.1], [0.32, 0.2]),
      ),
      0.2,
    ],
  );
/**
 * Three hums of 0.15 s start 0.16 s apart, so they stay separate. Each falls by 8 percent, the
 * first from 392 to about 361 Hz, and is 2 dB softer than the one before.
 */
const chuckle = (who) =>
  mix(
    ...[392, 370, 340].map((pitch, i) => [
      hum(
        who,
        0.15,
        [
          [0, pitch],
          [0.15, pitch * 0.92],
        ],
        line([0, 0.2], [0.06, 0.6], [0.15, 0.2]),
        { breath: 0.06, ends: 0.05 },
      ),
      i * 0.16,
      -2 * i,
    ]),
  );
const savour = (who) =>
  hum(who, 0.68, [
    [0, 300],
    [0.2, 392],
    [0.36, 350],
    [0.5, 370],
    [0.68, 300],
  ]);
/**
 * Starts are a fixed 0.18 s apart whatever the length, so only the last note may be longer: it
 * runs from 0.54 to 0.9.
 */
const stroll = (who) =>
  mix(
    ...[
      [330, 0.16],
      [392, 0.16],
      [330, 0.16],
      [262, 0.36],
    ].map(([pitch, seconds], i) => [
      hum(who, seconds, [
        [0, pitch],
        [seconds, pitch],
      ]),
      i * 0.18,
    ]),
  );

/**
 * The position in this list makes the key, so HIGH is always name_1 and DEEP name_4; a new order
 * would swap the voices behind existing keys.
 */
const all = (name, use, sound, otherSound, level = -3) =>
  Object.fromEntries(
    [
      ['high', HIGH, sound],
      ['low', LOW, sound],
      ['soft', SOFT, otherSound],
      ['deep', DEEP, otherSound],
    ].map(([voiceName, who, said], i) => [
      `${name}_${i + 1}`,
      { use: `${use}, a ${voiceName} voice`, level, sound: () => said(who).room(0.08, 0.3) },
    ]),
  );

export const guests = {
  ...all('sfx_guest_arrive', 'a guest comes in', arrive, hello, -5),
  ...all('sfx_guest_happy', 'a guest is pleased', happy, chuckle),
  ...all('sfx_guest_yum', 'a guest likes the dish', yum, savour),
  ...all('sfx_guest_angry', 'a guest loses patience', angry, angry),
  ...all('sfx_guest_leave', 'a served guest goes, humming', leave, stroll, -5),
  ...all('sfx_guest_storm', 'a guest goes without food', storm, storm),
  sfx_order_show: {
    use: 'an order appears',
    level: -4,
    sound: () => mix(pop(520, 0.018), [phrase('kalimba', 'D5 G5', { step: 0.06, strength: 60 }), 0.02, -4]),
  },
  sfx_order_get: {
    use: 'an order is complete',
    level: -2,
    sound: () =>
      mix(
        pop(420),
        [phrase('marimba', 'E5 G5 C6:3', { step: 0.065 }), 0.01, -1],
        [phrase('glockenspiel', '- - E6', { step: 0.065, strength: 45 }), 0.01, -11],
      ),
  },
  sfx_door_bell: {
    use: 'the door of the restaurant opens',
    level: -5,
    sound: () =>
      mix(
        [whoosh(0.2, 300, 700), 0, -8],
        [phrase('glockenspiel', 'G6 E6 G6', { step: 0.09, strength: 45 }), 0.06],
      ).room(0.2, 0.6),
  },
};
