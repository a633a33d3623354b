/** Value `s` at frame `t`. These names and those below come from the Lottie format. */
type Keyframe = {t: number; s: number[]}

const FRAME_COUNT = 60
const staticValue = (k: number | number[]) => ({a: 0, k})
/** Animated value, eased between keyframes. */
const animatedValue = (...keyframes: Keyframe[]) => ({
  a: 1,
  k: keyframes.map(keyframe => ({...keyframe, i: {x: [0.6], y: [1]}, o: {x: [0.4], y: [0]}})),
})
const transform = (scale = 100) => ({
  ty: 'tr',
  p: staticValue([0, 0]),
  a: staticValue([0, 0]),
  s: staticValue([scale, scale]),
  r: staticValue(0),
  o: staticValue(100),
})
const group = (nm: string, ...it: object[]) => ({ty: 'gr', nm, it})
/** Layer with shapes. `ks` sets its position (`p`), scale (`s`), rotation (`r`) and opacity (`o`). */
const layer = (nm: string, shapes: object[], ks: object) => ({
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
const createLottie = ({width, height, layers}: {width: number; height: number; layers: object[]}) => ({
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: FRAME_COUNT,
  w: width,
  h: height,
  assets: [],
  layers: layers.map((each, ind) => ({...each, ind})),
})

const ORANGE = [0.945, 0.553, 0, 1]
const PURPLE = [0.54, 0.48, 0.85, 1]
const fill = (color: number[]) => ({ty: 'fl', nm: 'Fill 1', c: staticValue(color), o: staticValue(100)})
const circle = (size: number) => ({
  ty: 'el',
  nm: 'Ellipse Path 1',
  p: staticValue([0, 0]),
  s: staticValue([size, size]),
})
const rectangle = (width: number, height: number, radius: number) => ({
  ty: 'rc',
  p: staticValue([0, 0]),
  s: staticValue([width, height]),
  r: staticValue(radius),
})

/** Spinning arc, for file names that match no other animation. */
function createSpinner() {
  const visiblePart = {ty: 'tm', s: staticValue(0), e: staticValue(70), o: staticValue(0), m: 1}
  const stroke = {
    ty: 'st',
    nm: 'Stroke 1',
    c: staticValue(ORANGE),
    o: staticValue(100),
    w: staticValue(9),
    lc: 2,
    lj: 2,
  }
  const arc = group('Ellipse 1', circle(70), visiblePart, stroke, transform())
  const rotation = animatedValue({t: 0, s: [0]}, {t: FRAME_COUNT, s: [720]})
  return createLottie({
    width: 100,
    height: 100,
    layers: [layer('Shape Layer 1', [arc], {p: staticValue([50, 50]), r: rotation})],
  })
}

/** Three dots that light up one after another. */
function createDots() {
  const dot = group('Dot', circle(22), fill(ORANGE), transform())
  const layers = [0, 1, 2].map(index =>
    layer(`Dot ${index + 1}`, [dot], {
      p: staticValue([30 + index * 50, 20]),
      o: animatedValue({t: 0, s: [30]}, {t: 10 + index * 12, s: [100]}, {t: FRAME_COUNT, s: [30]}),
    }),
  )
  return createLottie({width: 160, height: 40, layers})
}

/** Bars that rise and fall like sound. */
function createWaves() {
  const bar = group('Bar', rectangle(12, 70, 6), fill(PURPLE), transform())
  const layers = Array.from({length: 9}, (_, index) => {
    // Different for each bar, but the same each time.
    const restingHeight = 25 + ((index * 37) % 40)
    const peakFrame = 15 + ((index * 11) % 30)
    return layer(`Bar ${index + 1}`, [bar], {
      p: staticValue([30 + index * 30, 50]),
      s: animatedValue(
        {t: 0, s: [100, restingHeight]},
        {t: peakFrame, s: [100, 100]},
        {t: FRAME_COUNT, s: [100, restingHeight]},
      ),
    })
  })
  return createLottie({width: 300, height: 100, layers})
}

/** Glow that pulses at the bottom edge. */
function createGlow() {
  const pulse = animatedValue({t: 0, s: [110, 80]}, {t: FRAME_COUNT / 2, s: [130, 100]}, {t: FRAME_COUNT, s: [110, 80]})
  const layers = Array.from({length: 12}, (_, index) => {
    const light = group('Light', circle(60 + index * 26), fill(PURPLE), transform())
    return layer(`Light ${index + 1}`, [light], {p: staticValue([187, 180]), s: pulse, o: staticValue(9)})
  })
  return createLottie({width: 375, height: 180, layers})
}

/** Outline of a house, as a polygon with straight edges. */
function createHouseOutline() {
  const corners = [
    [-80, 70],
    [-80, -20],
    [0, -85],
    [80, -20],
    [80, 70],
  ]
  const straight = corners.map(() => [0, 0])
  return {ty: 'sh', ks: {a: 0, k: {c: true, v: corners, i: straight, o: straight}}}
}

/** A house at dusk whose window lights up. */
function createEvening() {
  const window = group('Window', rectangle(44, 44, 6), fill([1, 0.85, 0.45, 1]), transform())
  const house = group('House', createHouseOutline(), fill([1, 1, 1, 0.95]), transform(150))
  const moon = group('Moon', circle(64), fill([1, 0.93, 0.75, 1]), transform())
  const sky = group('Sky', rectangle(650, 520, 28), fill([0.36, 0.4, 0.78, 1]), transform())
  const windowLight = animatedValue({t: 0, s: [15]}, {t: 22, s: [100]}, {t: 42, s: [100]}, {t: FRAME_COUNT, s: [15]})
  const moonPosition = animatedValue(
    {t: 0, s: [520, 130]},
    {t: FRAME_COUNT / 2, s: [520, 116]},
    {t: FRAME_COUNT, s: [520, 130]},
  )
  return createLottie({
    width: 650,
    height: 520,
    layers: [
      layer('Window', [window], {p: staticValue([325, 300]), o: windowLight}),
      layer('House', [house], {p: staticValue([325, 290])}),
      layer('Moon', [moon], {p: moonPosition}),
      layer('Sky', [sky], {p: staticValue([325, 260])}),
    ],
  })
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
