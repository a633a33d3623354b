import {drawIcon, linearGradient, svg} from './svg'

/** Laurel on the left or right of an offer's discount: five leaves on an arc around the point (44, 26). */
function drawLaurel(side: 'left' | 'right') {
  const mirroring = side === 'right' ? ' transform="matrix(-1 0 0 1 50 0)"' : ''
  const leaves = [-50, -25, 0, 25, 50].map(
    turn => `<ellipse cx="16" cy="26" rx="4" ry="8" transform="rotate(${turn} 44 26) rotate(-25 16 26)"/>`,
  )
  return svg(50, 53, `<g fill="#F2A33A"${mirroring}>`, ...leaves, '</g>')
}

/** Background for the top of pages and sheets with free offers. */
const drawSky = () =>
  svg(
    750,
    400,
    `<defs>${linearGradient({from: '#609AFF55', to: '#609AFF00'})}</defs>`,
    '<rect width="750" height="400" fill="url(#g)"/>',
  )

const BLUE = '#4F78FF'

const imagesByName = new Map<string, () => string>([
  ['freeModalTopBg', drawSky],
  ['homeBackground_2x', drawSky],
  ['Frame_4082_2x', drawSky],
  ['freeModalLeftIcon', () => drawLaurel('left')],
  ['freeModalRightIcon', () => drawLaurel('right')],
  ['freeStrategyBenefitIcon', () => drawIcon('save', BLUE)],
  ['freeStrategyBenefitIcon_more', () => drawIcon('add_icon', BLUE)],
  ['free_exit_modal_topIcon', () => drawIcon('calendar', BLUE)],
])

/** Draws an image of the free trial pages by its file name. Returns undefined for other images. */
export function drawTrialImage(name: string): string | undefined {
  const draw = imagesByName.get(name)
  return draw?.()
}
