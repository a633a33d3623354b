import {svg} from './svg'

/** Gradients of the images for event snapshots ("zoravezav") and AI insight, by file name. */
const gradients = [
  {pattern: /zoravezav/i, start: '#E9DDFF', end: '#B99BEF'},
  {pattern: /aii?insight/i, start: '#DDF3FF', end: '#8FC4FF'},
]
const defaultGradient = {start: '#DCE6FF', end: '#93B1F5'}
const getGradient = (name: string) => gradients.find(({pattern}) => pattern.test(name)) ?? defaultGradient

function drawRoundedCard(name: string, {width, height, radius}: {width: number; height: number; radius: number}) {
  const {start, end} = getGradient(name)
  const rect = `<rect width="${width}" height="${height}" rx="${radius}"`
  const isDark = /dark/.test(name)
  return svg(
    width,
    height,
    `<defs><linearGradient id="g"><stop stop-color="${start}"/><stop offset="1" stop-color="${end}"/></linearGradient></defs>`,
    `${rect} fill="url(#g)"/>`,
    `<circle cx="${width - height * 0.5}" cy="${height * 0.55}" r="${height * 0.3}" fill="#fff" opacity=".35"/>`,
    isDark ? `${rect} fill="#10131A" opacity=".62"/>` : '',
  )
}

/** Background for the top of a storage card, fading out to the card's white. */
function drawBackdrop(name: string) {
  const color = getGradient(name).end
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="690" height="384" viewBox="0 0 690 384">',
    '<defs><linearGradient id="g" x2="0" y2="1">',
    `<stop stop-color="${color}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/>`,
    '</linearGradient></defs>',
    '<rect width="690" height="384" fill="url(#g)"/>',
    '<circle cx="570" cy="110" r="150" fill="#fff" opacity=".3"/>',
    '</svg>',
  ].join('')
}

/** Shapes of the cards, by file name. */
const cardShapes = [
  {
    // Such as "offer spring" and "bg_vipStrategy_Plus".
    pattern: /^offer |^service_vipstrategy_|^bg_(vipStrategy_|aiInsight|zoravezav|liuliangka)|^newEntrance_bg/i,
    shape: {width: 702, height: 220, radius: 16},
  },
  // Such as "vip_bg_big_dark".
  {pattern: /_bg_(big|small)_/, shape: {width: 606, height: 220, radius: 32}},
  // Such as "me_banner_vipStrategy_bg_dark".
  {pattern: /^me_banner_\w+_bg_/, shape: {width: 716, height: 180, radius: 0}},
]

/** Draws the background image of a service offer in the shape of its card. Returns undefined for other images. */
export function drawOfferImage(name: string): string | undefined {
  const isBackdrop = name.startsWith('backdrop ') || name === 'bg_vipStrategy' || name === 'bg_zoravezav_empty'
  if (isBackdrop) return drawBackdrop(name)
  const card = cardShapes.find(({pattern}) => pattern.test(name))
  return card && drawRoundedCard(name, card.shape)
}
