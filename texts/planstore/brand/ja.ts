/*
 * Builds the Japanese texts that mention the service or brand from the names passed in.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Names join the text without spaces: brandName 'Acme' gives 'Acme製品' and 'Acmeクラウドサービス利用規約'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName}サービスは${brandName}製品専用です。他社製品ではクラウドストレージのみ利用できます`,
  cloud_service_terms: `${brandName}クラウドサービス利用規約`,
  service_ruonly_buy_voucher_card_popup: `${brandName}アプリを離れ、他社のウェブサイトに移動します。個人データの取り扱い、製品およびサービスについては、その会社の規約とプライバシーポリシーをお読みください。${brandName}は、その会社の製品やサービスについて一切の責任を負いません。`,
  qz_protect_headline: serviceName,
})

export default texts
