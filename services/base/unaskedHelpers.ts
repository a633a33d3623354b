// What no service plug-in calls yet.

/** Always with its cents: "12.50" for 12.5, "12.00" for 12. Further digits stay. */
export function moneyToTwoDecinal(amount: number | string): string {
  const [whole, cents = ''] = String(amount).split('.')
  return `${whole}.${cents.padEnd(2, '0')}`
}

/** "12,5" for 12.5. */
export const formatMoneyToDisplay = (amount: number | string): string => String(amount).replace('.', ',')

/** Seconds as days in Chinese, a begun one included. */
export const timeFilter = (seconds?: number): string => (seconds ? `${Math.ceil(seconds / 86_400)}天` : '')

/** The device itself if it has an id, else the first of the others. */
export const checkDeviceInfo = <D extends {deviceId?: string}>(device?: D | null, others?: readonly D[] | null) =>
  (device?.deviceId ? device : others?.[0]) ?? {}

const byGoodsType: Partial<Record<number, string>> = {0: 'VIP', 4: 'VIP', 7: 'ZoravEzav', 15: 'networkCardStrategy'}

/** What records call a service, by the type of its goods or by its charge type. Other codes stay as they are. */
export function getServiceType(code?: number | string): number | string {
  if (!code && code !== 0) return 'unkown'
  return code === 'vipStrategy' ? 'VIP' : (byGoodsType[Number(code)] ?? code)
}
