/*
 * Builds the Russian texts in which a service or brand name appears, from the names the caller
 * passes.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Names stay undeclined behind a noun that shows the case, as in 'устройств Acme'. Where the brand
 * is the subject, the verb is in the present tense, which doesn't show gender, so it suits any
 * name.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Сервисы ${serviceName} созданы только для устройств ${brandName}. С устройствами других марок работает только облачное хранение`,
  cloud_service_terms: `Условия облачного сервиса ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Обратите внимание: вы покидаете приложение ${brandName} и переходите на сайт другой компании. Прочитайте ее условия и политику конфиденциальности, чтобы узнать, как она обрабатывает ваши личные данные и на каких условиях предлагает товары и услуги. ${brandName} ни при каких обстоятельствах не отвечает за товары и услуги этой компании.`,
  qz_protect_headline: serviceName,
})

export default texts
