import {animatedValue, circle, createLottie, fillWithColor, path, staticValue, stroke} from '@app/ui/lottieParts'

const heartOutline = {
  c: true,
  v: [
    [0, -16],
    [36, -14],
    [0, 34],
    [-36, -14],
  ],
  // Incoming and outgoing tangents of each curve, relative to its vertex.
  i: [
    [-6, -18],
    [0, -22],
    [16, -12],
    [0, 18],
  ],
  o: [
    [6, -18],
    [0, 18],
    [-16, -12],
    [0, -22],
  ],
}
const heart = {ty: 'sh', nm: 'Path 1', ks: {a: 0, k: heartOutline}}

// Each keyframe is the number of a frame, followed by the value. `[12, 125, 125]` scales to 125% in frame 12.

const buildLikeAnimation = (...ringColor: readonly number[]) =>
  createLottie({width: 100, height: 100, frames: 30}, [
    {
      name: 'Heart',
      shapes: [heart, fillWithColor(0.945, 0.553, 0)],
      transform: {
        p: staticValue([50, 50]),
        s: animatedValue([0, 30, 30], [12, 125, 125], [20, 92, 92], [29, 100, 100]),
      },
    },
    {
      name: 'Ring',
      shapes: [circle(88), fillWithColor(...ringColor)],
      transform: {
        p: staticValue([50, 50]),
        s: animatedValue([4, 20, 20], [18, 100, 100]),
        o: animatedValue([4, 60], [20, 0]),
      },
    },
  ])

/** Heart animation for a new like, played once. */
export const likeAnimation = {light: buildLikeAnimation(1, 0.86, 0.66), dark: buildLikeAnimation(0.45, 0.3, 0.1)}

/** Looping animation of an arrow that drops into a tray. */
export const downloadAnimation = createLottie({width: 100, height: 100, frames: 36}, [
  {
    name: 'Arrow',
    shapes: [path(false, [0, -22], [0, 16]), path(false, [-14, 2], [0, 16], [14, 2]), stroke(7)],
    transform: {
      p: animatedValue([0, 50, 30], [26, 50, 56], [35, 50, 56]),
      o: animatedValue([0, 0], [8, 100], [26, 100], [35, 0]),
    },
  },
  {
    name: 'Tray',
    shapes: [path(false, [-32, -12], [-32, 10], [32, 10], [32, -12]), stroke(7)],
    transform: {p: staticValue([50, 78])},
  },
])
