import {getGlyph} from './getGlyph'

const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${body}</svg>`

/** Laurel on the left or right of an offer's discount. */
const laurel = (isLeft: boolean) =>
  svg(
    50,
    53,
    `<g fill="#F2A33A"${isLeft ? '' : ' transform="matrix(-1 0 0 1 50 0)"'}>${[-50, -25, 0, 25, 50]
      .map(turn => `<ellipse cx="16" cy="26" rx="4" ry="8" transform="rotate(${turn} 44 26) rotate(-25 16 26)"/>`)
      .join('')}</g>`,
  )

/** Background for the top of pages and sheets with free offers. */
const sky = svg(
  750,
  400,
  '<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="#609AFF55"/><stop offset="1" stop-color="#609AFF00"/></linearGradient></defs><rect width="750" height="400" fill="url(#g)"/>',
)

const icon = (name: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 100 100"><style>.full{fill:currentColor;stroke:none}</style><g color="#4F78FF" fill="none" stroke="currentColor" stroke-width="7" stroke-linecap="round" stroke-linejoin="round">${getGlyph(name).lines}</g></svg>`

const imagesByName = new Map<string, () => string>([
  ['freeModalTopBg', () => sky],
  ['homeBackground_2x', () => sky],
  ['Frame_4082_2x', () => sky],
  ['freeModalLeftIcon', () => laurel(true)],
  ['freeModalRightIcon', () => laurel(false)],
  ['freeStrategyBenefitIcon', () => icon('save')],
  ['freeStrategyBenefitIcon_more', () => icon('add_icon')],
  ['free_exit_modal_topIcon', () => icon('calendar')],
])

/** Draws an image of the free trial pages by its file name. Returns undefined for other images. */
export const drawTrialImage = (path: string): string | undefined =>
  imagesByName.get(/\/([^/]+)\.\w+$/.exec(path)?.[1] ?? '')?.()
