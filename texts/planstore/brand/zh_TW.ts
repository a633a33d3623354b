/*
 * Builds the Traditional Chinese texts that contain a service or brand name.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * A space separates a name from the characters next to it, as in '專為 Acme 產品提供' and 'Acme 雲端服務條款'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName} 服務專為 ${brandName} 產品提供，非 ${brandName} 產品僅支援雲端儲存`,
  cloud_service_terms: `${brandName} 雲端服務條款`,
  service_ruonly_buy_voucher_card_popup: `請注意，您即將離開 ${brandName} APP，前往其他公司的網站。請閱讀該公司的條款和隱私權政策，了解其如何處理您的個人資料，以及其產品和服務。無論在任何情況下，${brandName} 均不對該公司的產品或服務負責。`,
  qz_protect_headline: serviceName,
})

export default texts
