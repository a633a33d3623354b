// Helpers that no service plug-in uses yet.

/** Formats an amount with at least two decimal places: "12.50" for 12.5, "12.00" for 12. */
export function moneyToTwoDecinal(amount: number | string): string {
  const [whole, cents = ''] = String(amount).split('.')
  return `${whole}.${cents.padEnd(2, '0')}`
}

/** Formats an amount with a decimal comma: "12,5" for 12.5. */
export const formatMoneyToDisplay = (amount: number | string): string => String(amount).replace('.', ',')

/** Formats seconds as days in Chinese, rounded up. */
export const timeFilter = (seconds?: number): string => (seconds ? `${Math.ceil(seconds / 86_400)}天` : '')

/** Returns the device if it has an ID, otherwise the first of the others, or an empty object. */
export const checkDeviceInfo = <D extends {deviceId?: string}>(device?: D | null, others?: readonly D[] | null) =>
  (device?.deviceId ? device : others?.[0]) ?? {}

const byGoodsType: Partial<Record<number, string>> = {0: 'VIP', 4: 'VIP', 7: 'ZoravEzav', 15: 'networkCardStrategy'}

/**
 * Returns the name of a service in analytics events, by the type of its goods or its charge type. Unknown codes are
 * returned as is.
 */
export function getServiceType(code?: number | string): number | string {
  if (!code && code !== 0) return 'unkown'
  return code === 'vipStrategy' ? 'VIP' : (byGoodsType[Number(code)] ?? code)
}
