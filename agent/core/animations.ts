// Vector animations in the player's own format: frames of a second's thirtieth, sizes in units of the picture.
type Key = [frame: number, ...value: number[]]

const still = (k: number | readonly number[]) => ({a: 0, k})
const moving = (...keys: Key[]) => ({
  a: 1,
  k: keys.map(([t, ...s]) => ({t, s, i: {x: [0.6], y: [1]}, o: {x: [0.4], y: [0]}})),
})
const unmoved = {p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100)}

const paint = {c: still([0.945, 0.553, 0, 1]), o: still(100)}
const fill = {ty: 'fl', nm: 'Fill 1', ...paint}
const filled = (...rgb: readonly number[]) => ({...fill, c: still([...rgb, 1])})
const stroke = (width: number) => ({ty: 'st', nm: 'Stroke 1', ...paint, w: still(width), lc: 2, lj: 2})
const ellipse = (width: number, height: number, x = 0) => ({
  ty: 'el',
  nm: 'Path 1',
  p: still([x, 0]),
  s: still([width, height]),
})
const circle = (size: number) => ellipse(size, size)
const path = (isClosed: boolean, ...v: readonly [number, number][]) => {
  const straight = v.map(() => [0, 0])
  return {ty: 'sh', nm: 'Path 1', ks: still({c: isClosed, v, i: straight, o: straight} as never)}
}

interface Layer {
  name: string
  group?: string
  shapes: readonly object[]
  /** Place, size, turn and opacity, where they are not the usual ones. */
  moves: Partial<Record<keyof typeof unmoved, object>>
}

const film = (w: number, h: number, frames: number, layers: readonly Layer[]) => ({
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: frames,
  w,
  h,
  assets: [],
  layers: layers.map(({name, group = 'Group 1', shapes, moves}, at) => ({
    ty: 4,
    ind: at + 1,
    nm: name,
    ip: 0,
    op: frames,
    st: 0,
    ks: {...unmoved, ...moves},
    shapes: [{ty: 'gr', nm: group, it: [...shapes, {ty: 'tr', ...unmoved}]}],
  })),
})

const arc = {ty: 'tm', s: still(0), e: still(70), o: still(0), m: 1}
const ring = film(100, 100, 30, [
  {
    name: 'Shape Layer 1',
    group: 'Ellipse 1',
    shapes: [circle(76), arc, stroke(11)],
    moves: {p: still([50, 50]), r: moving([0, 0], [30, 360])},
  },
])

/** Things side by side that do the same one after the other. */
const inTurn = (count: number, make: (at: number) => Layer) => Array.from({length: count}, (_, at) => make(at))

/** Up and down, once in each round. */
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

/** What moves in the chat. Those that depend on the app's design come from the remote pictures. */
export const animations = {
  /** The agent itself: a face that floats and blinks. */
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
