import {text} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'

type Fields = Record<string, unknown>

/** Parses the first offer of a popup, which only shows one. Missing fields are empty strings. */
export function parseFreeOffer(content: Fields) {
  const [offer = {}] = toRecords<Fields>(content.freeDetails)
  return {
    kind: text(offer.chargeType),
    name: text(offer.serviceName),
    text: text(offer.serviceDesc),
    color: text(offer.themeColor),
    picture: text(offer.servicePic),
    link: text(offer.freeUrl),
    rights: toRecords<Fields>(offer.rightsList).map(right => ({
      name: text(right.rightsName),
      text: text(right.rightsDesc).trim(),
      color: text(right.rightsDescColor) || undefined,
      picture: text(right.rightsImg),
    })),
  }
}
