/*
 * Builds the Dutch texts that include the service or brand name, both supplied by the caller.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * A hyphen makes a compound of a name and the noun after it: 'Home Guard-services', 'Acme-app',
 * 'Acme-cloudvoorwaarden'. Where the name comes after the noun, 'van' links them instead, as in
 * 'producten van Acme'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName}-services zijn alleen voor producten van ${brandName}. Met producten van andere merken werkt alleen cloudopslag`,
  cloud_service_terms: `${brandName}-cloudvoorwaarden`,
  service_ruonly_buy_voucher_card_popup: `U verlaat nu de ${brandName}-app en gaat naar de website van een ander bedrijf. Lees de voorwaarden en het privacybeleid van dat bedrijf over de verwerking van uw persoonsgegevens en over zijn producten en diensten. ${brandName} is in geen geval aansprakelijk voor de producten of diensten van dat bedrijf.`,
  qz_protect_headline: serviceName,
})

export default texts
