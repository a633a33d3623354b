import {t} from '@app/runtime/i18n/t'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {readOffer, type ServiceOffer} from '../../shared/readOffer'

/** Where a service without a link of its own leads: the introduction in the plan store. */
export const INTRODUCTION = 'common/startModule?mk=protect-rn&mn=vipStrategyServiceIntroduce'

/** Stands in until any service is known. */
const unknown = (): ServiceOffer => {
  const title = t('service.introduce.title')
  return readOffer({chargeType: 'vipStrategy', title, desc: title, url: INTRODUCTION}, 'mine')
}

/** The services of a stored or fresh list; without any there is one card that leads to them. */
export function myServices(list: unknown): ServiceOffer[] {
  const services = recordsOf(list).map(record => readOffer(record, 'mine'))
  return services.length ? services : [unknown()]
}
