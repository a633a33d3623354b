type Keyframe = {t: number; s: number[]}

const FRAME_COUNT = 60
const staticValue = (k: number | number[]) => ({a: 0, k})
/** Animated value, eased between keyframes. `t` is a frame number. */
const animatedValue = (...keys: Keyframe[]) => ({
  a: 1,
  k: keys.map(key => ({...key, i: {x: [0.6], y: [1]}, o: {x: [0.4], y: [0]}})),
})
const transform = (x: number, y: number, more = {}) => ({
  ty: 'tr',
  p: staticValue([x, y]),
  a: staticValue([0, 0]),
  s: staticValue([100, 100]),
  r: staticValue(0),
  o: staticValue(100),
  ...more,
})
const group = (nm: string, ...it: object[]) => ({ty: 'gr', nm, it})
const layer = (nm: string, shapes: object[], ks: object = {}) => ({
  ty: 4,
  nm,
  ip: 0,
  op: FRAME_COUNT,
  st: 0,
  ks: {
    p: staticValue([0, 0]),
    a: staticValue([0, 0]),
    s: staticValue([100, 100]),
    r: staticValue(0),
    o: staticValue(100),
    ...ks,
  },
  shapes,
})
const createLottie = (w: number, h: number, ...layers: object[]) => ({
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: FRAME_COUNT,
  w,
  h,
  assets: [],
  layers: layers.map((each, ind) => ({...each, ind})),
})

const ORANGE = [0.945, 0.553, 0, 1]
const fill = (color = ORANGE) => ({ty: 'fl', nm: 'Fill 1', c: staticValue(color), o: staticValue(100)})
const ellipse = (size: number) => ({
  ty: 'el',
  nm: 'Ellipse Path 1',
  p: staticValue([0, 0]),
  s: staticValue([size, size]),
})

/** Spinning arc, for file names that match no other animation. */
const createSpinner = () =>
  createLottie(
    100,
    100,
    layer(
      'Shape Layer 1',
      [
        group(
          'Ellipse 1',
          ellipse(70),
          {ty: 'tm', s: staticValue(0), e: staticValue(70), o: staticValue(0), m: 1},
          {ty: 'st', nm: 'Stroke 1', c: staticValue(ORANGE), o: staticValue(100), w: staticValue(9), lc: 2, lj: 2},
          transform(0, 0),
        ),
      ],
      {p: staticValue([50, 50]), r: animatedValue({t: 0, s: [0]}, {t: FRAME_COUNT, s: [720]})},
    ),
  )

const createDots = () =>
  createLottie(
    160,
    40,
    ...[0, 1, 2].map(at =>
      layer(`Dot ${at + 1}`, [group('Dot', ellipse(22), fill(), transform(0, 0))], {
        p: staticValue([30 + at * 50, 20]),
        o: animatedValue({t: 0, s: [30]}, {t: 10 + at * 12, s: [100]}, {t: FRAME_COUNT, s: [30]}),
      }),
    ),
  )

const createWaves = () =>
  createLottie(
    300,
    100,
    ...Array.from({length: 9}, (_, at) =>
      layer(
        `Bar ${at + 1}`,
        [
          group(
            'Bar',
            {ty: 'rc', p: staticValue([0, 0]), s: staticValue([12, 70]), r: staticValue(6)},
            fill([0.54, 0.48, 0.85, 1]),
            transform(0, 0),
          ),
        ],
        {
          p: staticValue([30 + at * 30, 50]),
          s: animatedValue(
            {t: 0, s: [100, 25 + ((at * 37) % 40)]},
            {t: 15 + ((at * 11) % 30), s: [100, 100]},
            {t: FRAME_COUNT, s: [100, 25 + ((at * 37) % 40)]},
          ),
        },
      ),
    ),
  )

/** Glow that pulses at the bottom edge. */
const createGlow = () =>
  createLottie(
    375,
    180,
    ...Array.from({length: 12}, (_, at) =>
      layer(`Light ${at + 1}`, [group('Light', ellipse(60 + at * 26), fill([0.54, 0.48, 0.85, 1]), transform(0, 0))], {
        p: staticValue([187, 180]),
        s: animatedValue({t: 0, s: [110, 80]}, {t: FRAME_COUNT / 2, s: [130, 100]}, {t: FRAME_COUNT, s: [110, 80]}),
        o: staticValue(9),
      }),
    ),
  )

/** A house at dusk whose window lights up. */
const createEvening = () => {
  const shape = (points: number[][]) => ({
    ty: 'sh',
    ks: staticValue({c: true, v: points, i: points.map(() => [0, 0]), o: points.map(() => [0, 0])} as never),
  })
  const wall = shape([
    [-80, 70],
    [-80, -20],
    [0, -85],
    [80, -20],
    [80, 70],
  ])
  const square = (size: number[], r: number) => ({
    ty: 'rc',
    p: staticValue([0, 0]),
    s: staticValue(size),
    r: staticValue(r),
  })
  const at = (x: number, y: number) => ({p: staticValue([x, y])})
  return createLottie(
    650,
    520,
    layer('Window', [group('Window', square([44, 44], 6), fill([1, 0.85, 0.45, 1]), transform(0, 0))], {
      ...at(325, 300),
      o: animatedValue({t: 0, s: [15]}, {t: 22, s: [100]}, {t: 42, s: [100]}, {t: FRAME_COUNT, s: [15]}),
    }),
    layer(
      'House',
      [group('House', wall, fill([1, 1, 1, 0.95]), transform(0, 0, {s: staticValue([150, 150])}))],
      at(325, 290),
    ),
    layer('Moon', [group('Moon', ellipse(64), fill([1, 0.93, 0.75, 1]), transform(0, 0))], {
      p: animatedValue({t: 0, s: [520, 130]}, {t: FRAME_COUNT / 2, s: [520, 116]}, {t: FRAME_COUNT, s: [520, 130]}),
    }),
    layer('Sky', [group('Sky', square([650, 520], 28), fill([0.36, 0.4, 0.78, 1]), transform(0, 0))], at(325, 260)),
  )
}

/** Creates a short looping Lottie animation that matches the file name. */
export function createAnimation(path: string): object {
  const name = path.replace(/^.*\//, '')
  if (/thinking|dot/i.test(name)) return createDots()
  if (/BottomBG/.test(name)) return createGlow()
  if (/voice|speech|audio|record|wave|speak/i.test(name)) return createWaves()
  if (/\/sample\//.test(path)) return createEvening()
  return createSpinner()
}
