import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'

type Fields = Record<string, unknown>

/** Benefit of the offered service. Missing texts are empty strings. */
export interface PopupBenefit {
  name: string
  text: string
  /** Color of both texts, if the server sends one. */
  color: string | undefined
  image: string
}

const parseBenefit = (benefit: Fields): PopupBenefit => ({
  name: parseString(benefit.rightsName),
  text: parseString(benefit.rightsDesc).trim(),
  color: parseString(benefit.rightsDescColor) || undefined,
  image: parseString(benefit.rightsImg),
})

/** Parses the first offer of a popup, which only shows one. Missing texts are empty strings. */
export function parseFreeOffer(content: Fields) {
  const [offer = {}] = toRecords<Fields>(content.freeDetails)
  return {
    kind: parseString(offer.chargeType),
    name: parseString(offer.serviceName),
    text: parseString(offer.serviceDesc),
    color: parseString(offer.themeColor),
    image: parseString(offer.servicePic),
    link: parseString(offer.freeUrl),
    benefits: toRecords<Fields>(offer.rightsList).map(parseBenefit),
  }
}
