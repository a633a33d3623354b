/*
 * Builds the Ukrainian texts that mention the service or the brand, using the caller's two names.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * A name follows a noun that shows the case and stays undeclined itself, as in 'пристроїв Acme'.
 * The present-tense verb after the brand in the popup doesn't depend on the name's gender.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Сервіси ${serviceName} створено лише для пристроїв ${brandName}. З пристроями інших марок працює лише хмарне сховище`,
  cloud_service_terms: `Умови хмарного сервісу ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Зверніть увагу: ви залишаєте застосунок ${brandName} і переходите на сайт іншої компанії. Прочитайте її умови та політику конфіденційності, щоб дізнатися, як вона обробляє ваші особисті дані й на яких умовах пропонує товари та послуги. ${brandName} за жодних обставин не відповідає за товари чи послуги цієї компанії.`,
  qz_protect_headline: serviceName,
})

export default texts
