import {getPaymentRegion} from './PaymentLibConfig'

/**
 * Goods type, charge type and reported name of each service. The first entry that matches either type wins, and a goods
 * type of `null` counts as 0.
 */
const ServiceTypeCodes = [
  [4, 'vipStrategy', 'VIP'],
  [7, 'zoravEzavStrategy', 'ZoravEzav'],
  [15, 'networkCardStrategy', 'networkCardStrategy'],
  [0, 'storageStrategy', 'VIP'],
  [8, 'petCareStrategy', 'Pet Care'],
] as const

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
  const isNamed = environment === 'oversea' && (chargeType || goodTypeId || serviceType)
  if (!isNamed) return 'unkown'
  const known = ServiceTypeCodes.find(([type, charge]) => type === Number(goodTypeId) || charge === chargeType)
  return serviceType || known?.[2] || 'unkown'
}
