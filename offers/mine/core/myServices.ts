import {t} from '@app/runtime/i18n/t'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {readOffer, type ServiceOffer} from '../../shared/readOffer'

/** Link of services that have none of their own: the introduction in the plan store. */
export const INTRODUCTION = 'common/startModule?mk=protect-rn&mn=vipStrategyServiceIntroduce'

/** Returns the placeholder card that is shown while no services are known. */
const unknown = (): ServiceOffer => {
  const title = t('service.introduce.title')
  return readOffer({chargeType: 'vipStrategy', title, desc: title, url: INTRODUCTION}, 'mine')
}

/**
 * Parses a stored or fetched list of services. If it's empty, returns a single card that leads to their introduction.
 */
export function myServices(list: unknown): ServiceOffer[] {
  const services = recordsOf(list).map(record => readOffer(record, 'mine'))
  return services.length ? services : [unknown()]
}
