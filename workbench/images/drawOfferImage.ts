/** Background colors of offer cards, by file name: event snapshots, AI insight, and all others. */
const backgroundColors: [RegExp, string, string][] = [
  [/zoravezav/i, '#E9DDFF', '#B99BEF'],
  [/aii?insight/i, '#DDF3FF', '#8FC4FF'],
  [/./, '#DCE6FF', '#93B1F5'],
]

const drawRoundedCard = (name: string, width: number, height: number, radius: number) => {
  const [, start, end] = backgroundColors.find(([about]) => about.test(name)) ?? ['', '#fff', '#fff']
  const veil = /dark/.test(name)
    ? `<rect width="${width}" height="${height}" rx="${radius}" fill="#10131A" opacity=".62"/>`
    : ''
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none"><defs><linearGradient id="g"><stop stop-color="${start}"/><stop offset="1" stop-color="${end}"/></linearGradient></defs><rect width="${width}" height="${height}" rx="${radius}" fill="url(#g)"/><circle cx="${width - height * 0.5}" cy="${height * 0.55}" r="${height * 0.3}" fill="#fff" opacity=".35"/>${veil}</svg>`
}

/** Background for the top of a storage card, fading out to the card's white. */
const drawBackdrop = (name: string) => {
  const [, , tone] = backgroundColors.find(([about]) => about.test(name)) ?? ['', '', '#fff']
  return `<svg xmlns="http://www.w3.org/2000/svg" width="690" height="384" viewBox="0 0 690 384"><defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="${tone}"/><stop offset="1" stop-color="${tone}" stop-opacity="0"/></linearGradient></defs><rect width="690" height="384" fill="url(#g)"/><circle cx="570" cy="110" r="150" fill="#fff" opacity=".3"/></svg>`
}

/** Draws the background image of a service offer in the shape of its card. Returns undefined for other images. */
export function drawOfferImage(name: string): string | undefined {
  if (/^(backdrop |bg_(vipStrategy|zoravezav_empty)$)/.test(name)) return drawBackdrop(name)
  if (/^offer |^service_vipstrategy_|^bg_(vipStrategy(_|$)|aiInsight|zoravezav|liuliangka)|^newEntrance_bg/i.test(name))
    return drawRoundedCard(name, 702, 220, 16)
  if (/_bg_(big|small)_/.test(name)) return drawRoundedCard(name, 606, 220, 32)
  if (/^me_banner_\w+_bg_/.test(name)) return drawRoundedCard(name, 716, 180, 0)
  return undefined
}
