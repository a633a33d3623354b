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

const parseBenefit = (right: Fields): PopupBenefit => ({
  name: parseString(right.rightsName),
  text: parseString(right.rightsDesc).trim(),
  color: parseString(right.rightsDescColor) || undefined,
  image: parseString(right.rightsImg),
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
