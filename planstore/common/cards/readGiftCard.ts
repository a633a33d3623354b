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
  /** `PaasVipStrategy` for a plan of another platform. */
  cardType?: string
  multiView?: unknown
}

function number(value: unknown): unknown {
  const read = value === '' || value === null ? Number.NaN : Number(value)
  return Number.isNaN(read) ? value : read
}

function parsed(value: unknown): unknown {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}

function benefits(value: unknown): unknown {
  const list = parsed(value)
  if (!Array.isArray(list)) return list
  return list.flatMap(entry => (entry ? {...Object(entry), rightsType: parsed(Object(entry).rightsType)} : []))
}

const readers: Record<string, (value: unknown) => unknown> = {
  serviceTime: number,
  channelNum: number,
  isNewCard: number,
  level: value => String(value ?? ''),
  attrList: benefits,
}

/** Parses a gift card, whose attributes the server sends as key-value pairs. */
export function readGiftCard({attributes, goodsId}: Awaited<ReturnType<typeof NewCardInfoGet>>): GiftCardPlan {
  const pairs = Array.isArray(attributes) ? attributes : []
  const read = pairs.flatMap(pair => (pair?.key ? [[pair.key, (readers[pair.key] ?? (v => v))(pair.value)]] : []))
  return {...Object.fromEntries(read), goodsId, isGoodsPointCard: Boolean(goodsId), showStrategy: true}
}
