import {payRegion} from './PaymentLibConfig'

/** By the type of the goods, or by how the service is charged. The first that fits counts; a type of `null` is 0. */
const ServiceTypeCodes = [
  [4, 'vipStrategy', 'VIP'],
  [7, 'zoravEzavStrategy', 'ZoravEzav'],
  [15, 'networkCardStrategy', 'networkCardStrategy'],
  [0, 'storageStrategy', 'VIP'],
  [8, 'petCareStrategy', 'Pet Care'],
] as const

interface Sold {
  chargeType?: string | null
  goodTypeId?: number | string | null
  /** Wins, where the seller knows it. */
  serviceType?: string
  environment?: string
}

/** What records call the service that is paid for. The mainland's have no names. */
export function getServiceType({chargeType, goodTypeId, serviceType, environment = payRegion()}: Sold): string {
  const isNamed = environment === 'oversea' && (chargeType || goodTypeId || serviceType)
  if (!isNamed) return 'unkown'
  const known = ServiceTypeCodes.find(([type, charge]) => type === Number(goodTypeId) || charge === chargeType)
  return serviceType || known?.[2] || 'unkown'
}
