/*
 * Builds the Indonesian texts that include a service or brand name, for whichever pair of names is
 * passed in.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Nouns don't inflect here, so a name can follow one unchanged: serviceName 'Home Guard' gives
 * 'Layanan Home Guard', and brandName 'Acme' gives 'produk Acme'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Layanan ${serviceName} khusus untuk produk ${brandName}. Dengan merek lain, hanya penyimpanan cloud yang berfungsi`,
  cloud_service_terms: `Ketentuan Layanan Cloud ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Anda akan meninggalkan aplikasi ${brandName} dan masuk ke situs web perusahaan lain. Baca ketentuan dan kebijakan privasinya untuk mengetahui cara perusahaan itu memproses data pribadi Anda serta produk dan layanannya. ${brandName} sama sekali tidak bertanggung jawab atas produk atau layanan perusahaan tersebut.`,
  qz_protect_headline: serviceName,
})

export default texts
