/*
 * Builds the Turkish texts that contain a service or brand name, from the names passed to the
 * function.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Suffixes fall on the noun after a name, as in 'Acme ürünleri'. Put on the name itself, they
 * would have to match its last vowel, which isn't known here.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName} hizmetleri yalnızca ${brandName} ürünleri içindir. Diğer markaların ürünlerinde yalnızca bulut depolama kullanılabilir`,
  cloud_service_terms: `${brandName} Bulut Hizmeti Şartları`,
  service_ruonly_buy_voucher_card_popup: `${brandName} uygulamasından ayrılıp başka bir şirketin web sitesine gitmek üzeresiniz. Kişisel verilerinizin nasıl işlendiğini ve şirketin ürün ve hizmetlerini öğrenmek için lütfen şartlarını ve gizlilik politikasını okuyun. ${brandName}, bu şirketin ürün veya hizmetlerinden hiçbir şekilde sorumlu değildir.`,
  qz_protect_headline: serviceName,
})

export default texts
