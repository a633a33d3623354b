import {getPaymentRegion} from './PaymentLibConfig'

interface Service {
  goodsType: number
  chargeType: string
  /** Name for analytics. */
  name: string
}

/** Services by type. The first one that matches either type wins. */
const services: Service[] = [
  {goodsType: 4, chargeType: 'vipStrategy', name: 'VIP'},
  {goodsType: 7, chargeType: 'zoravEzavStrategy', name: 'ZoravEzav'},
  {goodsType: 15, chargeType: 'networkCardStrategy', name: 'networkCardStrategy'},
  {goodsType: 0, chargeType: 'storageStrategy', name: 'VIP'},
  {goodsType: 8, chargeType: 'petCareStrategy', name: 'Pet Care'},
]

/** Name of a service without a known type, spelled as analytics expects it. */
const UNKNOWN = 'unkown'

interface SoldService {
  chargeType?: string | null
  goodTypeId?: number | string | null
  /** Name to report if the caller knows it. Overrides the one found by type. */
  serviceType?: string
  environment?: string
}

/** Returns the name of the paid service for analytics. Services of the mainland edition have none. */
export function getServiceType({
  chargeType,
  goodTypeId,
  serviceType,
  environment = getPaymentRegion(),
}: SoldService): string {
  if (environment !== 'oversea') return UNKNOWN
  if (serviceType) return serviceType
  if (!chargeType && !goodTypeId) return UNKNOWN
  // `null` becomes 0, so analytics counts a service without a goods type as "VIP" unless an earlier row matches.
  const goodsType = Number(goodTypeId)
  const service = services.find(known => known.goodsType === goodsType || known.chargeType === chargeType)
  return service?.name ?? UNKNOWN
}
