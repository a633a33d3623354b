/** What a row says of a camera's plan, and where a tap on it leads. */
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

/** Nothing for a status that nobody knows: the row then leads nowhere. */
export const rowStatus = (status = ''): RowStatus | undefined =>
  Object.hasOwn(statuses, status) ? statuses[status] : undefined
