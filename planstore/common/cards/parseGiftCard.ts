import type {NewCardInfoGet} from '../../core/services/cards'
import type {Id} from '../../core/types'

/** Plan that a gift card contains. */
export interface GiftCardPlan {
  /** Always set. Passed on to the camera selection with the other fields. */
  showStrategy: true
  /** Benefits of the plan, or the server's string if it can't be parsed. */
  attrList?: unknown
  channelNum?: number
  /** Duration of the plan, in seconds. */
  serviceTime?: number
  level?: string
  /** 0 for a card issued for the earlier cloud storage service, which the current plans have replaced. */
  isNewCard?: number
  /** ID of the offer that the card pays for, if any. */
  goodsId?: Id
  isGoodsPointCard: boolean
  /** `PaasVipStrategy` for a gift card that only the platform's own cameras can use. */
  cardType?: string
  multiView?: unknown
}

/** Parses a gift card, whose attributes the server sends as key-value pairs. */
export function parseGiftCard({attributes, goodsId}: Awaited<ReturnType<typeof NewCardInfoGet>>): GiftCardPlan {
  const pairs = Array.isArray(attributes) ? attributes : []
  const fields = new Map<string, unknown>()
  for (const pair of pairs) {
    if (pair?.key) fields.set(pair.key, parseAttribute(pair.key, pair.value))
  }
  return {...Object.fromEntries(fields), goodsId, isGoodsPointCard: Boolean(goodsId), showStrategy: true}
}

function parseAttribute(key: string, value: unknown): unknown {
  switch (key) {
    case 'serviceTime':
    case 'channelNum':
    case 'isNewCard':
      return toNumberIfNumeric(value)
    case 'level':
      return String(value ?? '')
    case 'attrList':
      return parseBenefitList(value)
    default:
      return value
  }
}

function toNumberIfNumeric(value: unknown): unknown {
  // `Number` would convert these to 0.
  if (value === '' || value === null) return value
  const number = Number(value)
  return Number.isNaN(number) ? value : number
}

/** Parses the benefits and their types, both of which may be JSON strings. */
function parseBenefitList(value: unknown): unknown {
  const list = parseIfJson(value)
  if (!Array.isArray(list)) return list
  const benefits: Record<string, unknown>[] = list.filter(Boolean)
  return benefits.map(benefit => ({...benefit, rightsType: parseIfJson(benefit.rightsType)}))
}

function parseIfJson(value: unknown): unknown {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}
