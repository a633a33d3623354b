/*
 * Builds the Slovak texts that carry the service or brand name, both passed in by the caller.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * The noun before a name takes the case, as in 'produkty Acme' or 'aplikáciu Acme'. The brand is a
 * subject only before 'nezodpovedá', a present form that doesn't depend on gender.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Služby ${serviceName} sú určené len pre produkty ${brandName}. S produktmi iných značiek funguje len cloudové úložisko`,
  cloud_service_terms: `Podmienky cloudových služieb ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Opúšťate aplikáciu ${brandName} a prechádzate na web inej spoločnosti. Prečítajte si jej podmienky a zásady ochrany osobných údajov, aby ste vedeli, ako spracúva vaše osobné údaje a čo platí pre jej produkty a služby. ${brandName} za produkty ani služby tejto spoločnosti v žiadnom prípade nezodpovedá.`,
  qz_protect_headline: serviceName,
})

export default texts
