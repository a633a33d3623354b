import {
  type AnimationLayer,
  animatedValue,
  circle,
  createLottie,
  ellipse,
  fill,
  fillWithColor,
  path,
  staticValue,
  stroke,
} from '@app/ui/lottieParts'

// Transforms have the short keys of the format: `p` is the position, `s` the scale, `r` the rotation and `o` the opacity.
// Each keyframe is the number of a frame, followed by the value. `[15, 120, 120]` scales to 120% in frame 15.

/** Trims the ring to 70% of its outline. */
const arc = {ty: 'tm', s: staticValue(0), e: staticValue(70), o: staticValue(0), m: 1}
const ring = createLottie({width: 100, height: 100, frames: 30}, [
  {
    name: 'Shape Layer 1',
    group: 'Ellipse 1',
    shapes: [circle(76), arc, stroke(11)],
    transform: {p: staticValue([50, 50]), r: animatedValue([0, 0], [30, 360])},
  },
])

/** Builds `count` layers. `buildLayer` places and delays each one by its index. */
const buildLayers = (count: number, buildLayer: (index: number) => AnimationLayer) =>
  Array.from({length: count}, (_, index) => buildLayer(index))

/** Moves a layer up and down once per loop. */
const floating = (y: number) => animatedValue([0, 100, y + 5], [54, 100, y - 5], [108, 100, y + 5])

/** Corners of a thumbs-up, relative to its middle. */
const thumb: readonly [number, number][] = [
  [-34, 34],
  [-34, -6],
  [-20, -6],
  [-2, -40],
  [10, -36],
  [6, -8],
  [36, -8],
  [28, 34],
]

/** Built-in animations of the chat. Those that depend on the app's design are loaded with the remote images. */
export const animations = {
  /** Avatar of the agent: a face that floats and blinks. */
  avatar: {
    ...createLottie({width: 200, height: 200, frames: 108}, [
      {
        name: 'Eyes',
        shapes: [ellipse(16, 26, -22), ellipse(16, 26, 22), fillWithColor(1, 1, 1)],
        transform: {p: floating(96), s: animatedValue([0, 100, 100], [60, 100, 100], [64, 100, 8], [68, 100, 100])},
      },
      {name: 'Visor', shapes: [ellipse(118, 84), fillWithColor(0.17, 0.22, 0.38)], transform: {p: floating(96)}},
      {name: 'Head', shapes: [circle(160), fill], transform: {p: floating(100)}},
    ]),
    // Frames per second.
    fr: 25,
  },
  pageLoading: ring,
  ai_loading: ring,
  ai_assistant_dalog_thinking: createLottie(
    {width: 160, height: 40, frames: 40},
    buildLayers(3, index => ({
      name: `Dot ${index + 1}`,
      shapes: [circle(24), fill],
      transform: {p: staticValue([30 + index * 50, 20]), o: animatedValue([0, 25], [10 + index * 8, 100], [40, 25])},
    })),
  ),
  /** Plays once after a positive rating. */
  thumbsUp: createLottie({width: 100, height: 100, frames: 45}, [
    {
      name: 'Thumb',
      shapes: [path(true, ...thumb), stroke(9), fill],
      transform: {
        p: staticValue([50, 50]),
        s: animatedValue([0, 40, 40], [15, 120, 120], [28, 100, 100]),
        r: animatedValue([0, 25], [15, -18], [28, 0]),
      },
    },
  ]),
  ai_icon_read: createLottie(
    {width: 100, height: 100, frames: 30},
    buildLayers(4, index => ({
      name: `Bar ${index + 1}`,
      shapes: [path(false, [0, -26], [0, 26]), stroke(9)],
      transform: {
        p: staticValue([20 + index * 20, 50]),
        s: animatedValue([0, 100, 35 + index * 15], [8 + index * 5, 100, 110], [30, 100, 35 + index * 15]),
      },
    })),
  ),
  /** Arrows that light up one by one toward the cancel icon. */
  ai_agent_icon_cancel: createLottie(
    {width: 100, height: 40, frames: 36},
    buildLayers(3, index => ({
      name: `Arrow ${index + 1}`,
      shapes: [path(false, [8, -12], [-6, 0], [8, 12]), stroke(5)],
      transform: {p: staticValue([80 - index * 30, 20]), o: animatedValue([0, 20], [8 + index * 8, 100], [36, 20])},
    })),
  ),
}
