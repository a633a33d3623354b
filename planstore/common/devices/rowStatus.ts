/** Plan status shown in a camera's row, and the destination of a tap on that row. */
export interface RowStatus {
  text: string
  isGood: boolean
  leadsTo: 'service' | 'buy' | 'free'
}

const statuses: Record<string, RowStatus> = {
  expired: {text: 'service.status.expired', isGood: false, leadsTo: 'service'},
  notExist: {text: 'service.status.notExist', isGood: false, leadsTo: 'buy'},
  soonExpired: {text: 'play_vip_expire_soon', isGood: false, leadsTo: 'service'},
  existNotUsed: {text: 'service_introduction_available_for_trial', isGood: true, leadsTo: 'free'},
  using: {text: 'service.status.using', isGood: true, leadsTo: 'service'},
}

/** Returns undefined for an unknown status. A tap on the row then does nothing. */
export const rowStatus = (status = ''): RowStatus | undefined =>
  Object.hasOwn(statuses, status) ? statuses[status] : undefined
