import type {BrandTexts} from './createBrandTables'

const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName} services are exclusively for ${brandName} products. When using a different brand, functionality is limited to cloud storage`,
  cloud_service_terms: `${brandName} Cloud Service Terms`,
  service_ruonly_buy_voucher_card_popup: `Please note that you are about to leave ${brandName} APP and enter the website of another company. Please read its terms and privacy policy for how it processes your personal data and for its products and services. ${brandName} will not be liable for the products or services of that company in any event.`,
  qz_protect_headline: serviceName,
  'service.type.autorenew': 'Automatic Renewal',
  service_plan_card_next_charge_day: 'Renews on: {{param0}}',
})

export default texts
