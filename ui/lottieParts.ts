// Building blocks of Lottie animations. Times are frames, 30 per second. Sizes are in units of the canvas.

type Keyframe = [frame: number, ...value: number[]]

export const staticValue = (k: number | readonly number[]) => ({a: 0, k})
export const animatedValue = (...keys: Keyframe[]) => ({
  a: 1,
  k: keys.map(([t, ...s]) => ({t, s, i: {x: [0.6], y: [1]}, o: {x: [0.4], y: [0]}})),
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
  lc: 2,
  lj: 2,
})
export const ellipse = (width: number, height: number, x = 0) => ({
  ty: 'el',
  nm: 'Path 1',
  p: staticValue([x, 0]),
  s: staticValue([width, height]),
})
export const circle = (size: number) => ellipse(size, size)
export const path = (isClosed: boolean, ...v: readonly [number, number][]) => {
  // Create a separate array for `i` and `o`, as players add the vertices to both.
  const straight = () => v.map(() => [0, 0])
  return {ty: 'sh', nm: 'Path 1', ks: staticValue({c: isClosed, v, i: straight(), o: straight()} as never)}
}

export interface AnimationLayer {
  name: string
  group?: string
  shapes: readonly object[]
  /** Position, scale, rotation and opacity. Those left out have their default values. */
  transform: Partial<Record<keyof typeof defaultTransform, object>>
}

export const createLottie = (w: number, h: number, frames: number, layers: readonly AnimationLayer[]) => ({
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: frames,
  w,
  h,
  assets: [],
  layers: layers.map(({name, group = 'Group 1', shapes, transform}, at) => ({
    ty: 4,
    ind: at + 1,
    nm: name,
    ip: 0,
    op: frames,
    st: 0,
    ks: {...defaultTransform, ...transform},
    shapes: [{ty: 'gr', nm: group, it: [...shapes, {ty: 'tr', ...defaultTransform}]}],
  })),
})
