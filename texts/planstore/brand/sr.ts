/*
 * Builds the Serbian texts, in Latin script, that mention the service or brand by the names passed
 * in.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Names are inserted as given and not declined, because the noun before them bears the case:
 * 'proizvode Acme', 'aplikaciju Acme', 'Uslovi Cloud usluga Acme'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Usluge ${serviceName} napravljene su samo za proizvode ${brandName}. Sa proizvodima drugih marki radi samo skladište u oblaku`,
  cloud_service_terms: `Uslovi Cloud usluga ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Imajte u vidu da napuštate aplikaciju ${brandName} i prelazite na veb-sajt druge kompanije. Pročitajte njene uslove i politiku privatnosti da biste saznali kako obrađuje vaše lične podatke i pod kojim uslovima nudi svoje proizvode i usluge. ${brandName} ni u kom slučaju ne odgovara za proizvode ili usluge te kompanije.`,
  qz_protect_headline: serviceName,
})

export default texts
