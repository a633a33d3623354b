/** Plan status shown in a camera's row, and the destination of a tap on that row. */
export interface RowStatus {
  textKey: string
  isGood: boolean
  destination: 'service' | 'buy' | 'free'
}

const statuses: Record<string, RowStatus> = {
  expired: {textKey: 'service.status.expired', isGood: false, destination: 'service'},
  notExist: {textKey: 'service.status.notExist', isGood: false, destination: 'buy'},
  soonExpired: {textKey: 'play_vip_expire_soon', isGood: false, destination: 'service'},
  existNotUsed: {textKey: 'service_introduction_available_for_trial', isGood: true, destination: 'free'},
  using: {textKey: 'service.status.using', isGood: true, destination: 'service'},
}

/** Returns what a camera's row shows for a plan status, or undefined if the status is unknown. */
export const getRowStatus = (status = ''): RowStatus | undefined =>
  Object.hasOwn(statuses, status) ? statuses[status] : undefined
