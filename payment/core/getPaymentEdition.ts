import type {Environment, ProjectType} from './types'

/** Edition, as far as payments differ. 'others' are the international editions except the partner's. */
export type PaymentEdition = 'mainland' | 'partner' | 'others'

export function getPaymentEdition(environment?: Environment, projectType?: ProjectType): PaymentEdition {
  if (environment === 'mainland') return 'mainland'
  return projectType === 'Kolvetra' ? 'partner' : 'others'
}
