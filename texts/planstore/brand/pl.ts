/*
 * Builds the Polish texts that mention the service or the brand, from the names it is given.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * A name follows a noun that carries the case, as in 'produktów Acme'. The title of the terms uses
 * a dash instead, which also leaves the name undeclined: 'Acme – warunki usługi w chmurze'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Usługi ${serviceName} są przeznaczone wyłącznie do produktów ${brandName}. Z produktami innych marek działa tylko pamięć w chmurze`,
  cloud_service_terms: `${brandName} – warunki usługi w chmurze`,
  service_ruonly_buy_voucher_card_popup: `Opuszczasz aplikację ${brandName} i przechodzisz na stronę innej firmy. Przeczytaj jej warunki i politykę prywatności, aby wiedzieć, jak przetwarza Twoje dane osobowe i co dotyczy jej produktów i usług. ${brandName} w żadnym wypadku nie odpowiada za produkty ani usługi tej firmy.`,
  qz_protect_headline: serviceName,
})

export default texts
