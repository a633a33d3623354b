import {circle, ellipse, fill, filled, film, type Layer, moving, path, still, stroke} from '@app/ui/animationParts'

const arc = {ty: 'tm', s: still(0), e: still(70), o: still(0), m: 1}
const ring = film(100, 100, 30, [
  {
    name: 'Shape Layer 1',
    group: 'Ellipse 1',
    shapes: [circle(76), arc, stroke(11)],
    moves: {p: still([50, 50]), r: moving([0, 0], [30, 360])},
  },
])

/** Creates layers that are placed side by side and do the same animation one after the other. */
const inTurn = (count: number, make: (at: number) => Layer) => Array.from({length: count}, (_, at) => make(at))

/** Moves a layer up and down once per loop. */
const floating = (y: number) => moving([0, 100, y + 5], [54, 100, y - 5], [108, 100, y + 5])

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

/** Animations of the chat. Others, which depend on the app's design, are loaded with the remote images. */
export const animations = {
  /** Avatar of the agent: a face that floats and blinks. */
  avatar: {
    ...film(200, 200, 108, [
      {
        name: 'Eyes',
        shapes: [ellipse(16, 26, -22), ellipse(16, 26, 22), filled(1, 1, 1)],
        moves: {p: floating(96), s: moving([0, 100, 100], [60, 100, 100], [64, 100, 8], [68, 100, 100])},
      },
      {name: 'Visor', shapes: [ellipse(118, 84), filled(0.17, 0.22, 0.38)], moves: {p: floating(96)}},
      {name: 'Head', shapes: [circle(160), fill], moves: {p: floating(100)}},
    ]),
    fr: 25,
  },
  pageLoading: ring,
  ai_loading: ring,
  ai_assistant_dalog_thinking: film(
    160,
    40,
    40,
    inTurn(3, at => ({
      name: `Dot ${at + 1}`,
      shapes: [circle(24), fill],
      moves: {p: still([30 + at * 50, 20]), o: moving([0, 25], [10 + at * 8, 100], [40, 25])},
    })),
  ),
  /** Plays once. */
  thumbsUp: film(100, 100, 45, [
    {
      name: 'Thumb',
      shapes: [path(true, ...thumb), stroke(9), fill],
      moves: {
        p: still([50, 50]),
        s: moving([0, 40, 40], [15, 120, 120], [28, 100, 100]),
        r: moving([0, 25], [15, -18], [28, 0]),
      },
    },
  ]),
  ai_icon_read: film(
    100,
    100,
    30,
    inTurn(4, at => ({
      name: `Bar ${at + 1}`,
      shapes: [path(false, [0, -26], [0, 26]), stroke(9)],
      moves: {
        p: still([20 + at * 20, 50]),
        s: moving([0, 100, 35 + at * 15], [8 + at * 5, 100, 110], [30, 100, 35 + at * 15]),
      },
    })),
  ),
  /** Arrows that run to the left. */
  ai_agent_icon_cancel: film(
    100,
    40,
    36,
    inTurn(3, at => ({
      name: `Arrow ${at + 1}`,
      shapes: [path(false, [8, -12], [-6, 0], [8, 12]), stroke(5)],
      moves: {p: still([80 - at * 30, 20]), o: moving([0, 20], [8 + at * 8, 100], [36, 20])},
    })),
  ),
}
