// Building blocks of Lottie animations. Times are frames, 30 per second. Sizes are in units of the canvas.

type Key = [frame: number, ...value: number[]]

export const still = (k: number | readonly number[]) => ({a: 0, k})
export const moving = (...keys: Key[]) => ({
  a: 1,
  k: keys.map(([t, ...s]) => ({t, s, i: {x: [0.6], y: [1]}, o: {x: [0.4], y: [0]}})),
})
const unmoved = {p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100)}

const paint = {c: still([0.945, 0.553, 0, 1]), o: still(100)}
export const fill = {ty: 'fl', nm: 'Fill 1', ...paint}
export const filled = (...rgb: readonly number[]) => ({...fill, c: still([...rgb, 1])})
export const stroke = (width: number) => ({ty: 'st', nm: 'Stroke 1', ...paint, w: still(width), lc: 2, lj: 2})
export const ellipse = (width: number, height: number, x = 0) => ({
  ty: 'el',
  nm: 'Path 1',
  p: still([x, 0]),
  s: still([width, height]),
})
export const circle = (size: number) => ellipse(size, size)
export const path = (isClosed: boolean, ...v: readonly [number, number][]) => {
  // Create a separate array for `i` and `o`, as players add the vertices to both.
  const straight = () => v.map(() => [0, 0])
  return {ty: 'sh', nm: 'Path 1', ks: still({c: isClosed, v, i: straight(), o: straight()} as never)}
}

export interface Layer {
  name: string
  group?: string
  shapes: readonly object[]
  /** Position, scale, rotation and opacity, as far as they differ from the defaults. */
  moves: Partial<Record<keyof typeof unmoved, object>>
}

export const film = (w: number, h: number, frames: number, layers: readonly Layer[]) => ({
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
