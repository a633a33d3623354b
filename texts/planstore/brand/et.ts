/*
 * Builds the Estonian texts that contain a service or brand name, once the caller supplies both
 * names.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * The tip takes brandName twice, so serviceName reaches only the plan titles and the headline.
 * Case endings sit on the nouns beside a name, as in 'Acme toodetele'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${brandName} kaitseteenused on mõeldud ainult ${brandName} toodetele. Teiste kaubamärkide toodetega töötab ainult pilvesalvestus`,
  cloud_service_terms: `${brandName} pilveteenuse tingimused`,
  service_ruonly_buy_voucher_card_popup: `Olete lahkumas rakendusest ${brandName} APP teise ettevõtte veebisaidile. Lugege selle ettevõtte tingimustest ja privaatsuspoliitikast, kuidas see teie isikuandmeid töötleb, ning teavet selle toodete ja teenuste kohta. ${brandName} ei vastuta ühelgi juhul selle ettevõtte toodete ega teenuste eest.`,
  qz_protect_headline: serviceName,
})

export default texts
