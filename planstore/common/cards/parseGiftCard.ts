import type {NewCardInfoGet} from '../../core/services/cards'
import type {Id} from '../../core/types'

/** Plan that a gift card contains. */
export interface GiftCardPlan {
  showStrategy: true
  /** Benefits of the plan, or the server's string if it can't be parsed. */
  attrList?: unknown
  channelNum?: number
  /** Duration of the plan, in seconds. */
  serviceTime?: number
  level?: string
  isNewCard?: number
  /** ID of the offer that the card pays for, if any. */
  goodsId?: Id
  isGoodsPointCard: boolean
  /** `PaasVipStrategy` for a gift card that only the platform's own cameras can use. */
  cardType?: string
  multiView?: unknown
}

function parseNumber(value: unknown): unknown {
  const read = value === '' || value === null ? Number.NaN : Number(value)
  return Number.isNaN(read) ? value : read
}

function parseIfJson(value: unknown): unknown {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}

function parseBenefitList(value: unknown): unknown {
  const list = parseIfJson(value)
  if (!Array.isArray(list)) return list
  return list.flatMap(entry => (entry ? {...Object(entry), rightsType: parseIfJson(Object(entry).rightsType)} : []))
}

const fieldParsers: Record<string, (value: unknown) => unknown> = {
  serviceTime: parseNumber,
  channelNum: parseNumber,
  isNewCard: parseNumber,
  level: value => String(value ?? ''),
  attrList: parseBenefitList,
}

/** Parses a gift card, whose attributes the server sends as key-value pairs. */
export function parseGiftCard({attributes, goodsId}: Awaited<ReturnType<typeof NewCardInfoGet>>): GiftCardPlan {
  const pairs = Array.isArray(attributes) ? attributes : []
  const read = pairs.flatMap(pair => (pair?.key ? [[pair.key, (fieldParsers[pair.key] ?? (v => v))(pair.value)]] : []))
  return {...Object.fromEntries(read), goodsId, isGoodsPointCard: Boolean(goodsId), showStrategy: true}
}
