/*
 * Builds the Swedish texts that include a service or brand name, from the two names it receives.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Hyphens form compounds such as 'Home Guard-tjänster' and 'Acme-produkter'. The title of the
 * terms uses 'från' before the brand, which spares the name a genitive ending.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName}-tjänster är bara till för ${brandName}-produkter. Med produkter av andra märken fungerar bara molnlagring`,
  cloud_service_terms: `Villkor för molntjänster från ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Du lämnar nu ${brandName} APP och går till ett annat företags webbplats. Läs företagets villkor och integritetspolicy om hur dina personuppgifter behandlas och om dess produkter och tjänster. ${brandName} ansvarar inte i något fall för företagets produkter eller tjänster.`,
  qz_protect_headline: serviceName,
})

export default texts
