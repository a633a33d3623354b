// Building blocks of Lottie animations. Times are frames, 30 per second. Sizes are in units of the canvas.
//
// The format has short keys. In a transform, `p` is the position, `a` the anchor, `s` the scale, `r` the rotation and
// `o` the opacity. In a shape, `ty` is the type, `nm` the name, `c` the color, `w` the width, and `ks` the path. In a
// layer, `ks` is the transform. In a keyframe, `t` is the frame, `s` the value, and `i` and `o` are the easing.

type Keyframe = [frame: number, ...value: number[]]

/** Line caps and joins with this value are round. */
const ROUND = 2

export const staticValue = (k: number | readonly number[]) => ({a: 0, k})
/** Changes smoothly from one keyframe to the next. */
export const animatedValue = (...keyframes: Keyframe[]) => ({
  a: 1,
  k: keyframes.map(([frame, ...value]) => ({t: frame, s: value, i: {x: [0.6], y: [1]}, o: {x: [0.4], y: [0]}})),
})
const defaultTransform = {
  p: staticValue([0, 0]),
  a: staticValue([0, 0]),
  s: staticValue([100, 100]),
  r: staticValue(0),
  o: staticValue(100),
}

const defaultPaint = {c: staticValue([0.945, 0.553, 0, 1]), o: staticValue(100)}
export const fill = {ty: 'fl', nm: 'Fill 1', ...defaultPaint}
export const fillWithColor = (...rgb: readonly number[]) => ({...fill, c: staticValue([...rgb, 1])})
export const stroke = (width: number) => ({
  ty: 'st',
  nm: 'Stroke 1',
  ...defaultPaint,
  w: staticValue(width),
  lc: ROUND,
  lj: ROUND,
})
export const ellipse = (width: number, height: number, x = 0) => ({
  ty: 'el',
  nm: 'Path 1',
  p: staticValue([x, 0]),
  s: staticValue([width, height]),
})
export const circle = (size: number) => ellipse(size, size)
/** Path of straight lines. */
export const path = (isClosed: boolean, ...points: readonly [number, number][]) => {
  // Create separate arrays for the incoming and outgoing tangents, as players add the points to both.
  const createTangents = () => points.map(() => [0, 0])
  const outline = {c: isClosed, v: points, i: createTangents(), o: createTangents()}
  return {ty: 'sh', nm: 'Path 1', ks: staticValue(outline as never)}
}

export interface AnimationLayer {
  name: string
  group?: string
  shapes: readonly object[]
  /** Position, scale, rotation and opacity. Those left out have their default values. */
  transform: Partial<Record<keyof typeof defaultTransform, object>>
}

interface AnimationSize {
  width: number
  height: number
  /** Length of the animation. */
  frames: number
}

export const createLottie = ({width, height, frames}: AnimationSize, layers: readonly AnimationLayer[]) => ({
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: frames,
  w: width,
  h: height,
  assets: [],
  layers: layers.map(({name, group = 'Group 1', shapes, transform}, index) => ({
    ty: 4,
    ind: index + 1,
    nm: name,
    ip: 0,
    op: frames,
    st: 0,
    ks: {...defaultTransform, ...transform},
    shapes: [{ty: 'gr', nm: group, it: [...shapes, {ty: 'tr', ...defaultTransform}]}],
  })),
})
