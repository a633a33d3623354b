import {t} from '@app/runtime/i18n/t'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseOffer, type ServiceOffer} from '../../shared/parseOffer'

/** Fallback link for services without one. It opens the introduction in the plan store. */
export const INTRODUCTION_LINK = 'common/startModule?mk=protect-rn&mn=vipStrategyServiceIntroduce'

/** Returns the placeholder card that is shown while no services are known. */
const createPlaceholder = (): ServiceOffer => {
  const title = t('service.introduce.title')
  return parseOffer({chargeType: 'vipStrategy', title, desc: title, url: INTRODUCTION_LINK}, 'mine')
}

/** Parses a stored or fetched list of services. An empty list becomes a single card that opens the introduction. */
export function parseMyServices(list: unknown): ServiceOffer[] {
  const services = toRecords(list).map(record => parseOffer(record, 'mine'))
  return services.length ? services : [createPlaceholder()]
}
