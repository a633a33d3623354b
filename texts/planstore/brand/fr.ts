/*
 * Builds the French texts in which a service or brand name appears, from the names given by the
 * caller.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * A name follows a noun or opens a sentence without an article, so no elision depends on its first
 * letter: 'produits Acme', 'Conditions du service Cloud Acme'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Les services ${serviceName} sont réservés aux produits ${brandName}. Avec une autre marque, seul le stockage cloud fonctionne`,
  cloud_service_terms: `Conditions du service Cloud ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Vous êtes sur le point de quitter l'application ${brandName} et d'accéder au site d'une autre société. Veuillez lire ses conditions et sa politique de confidentialité concernant le traitement de vos données personnelles, ses produits et ses services. ${brandName} ne sera en aucun cas responsable des produits ou services de cette société.`,
  qz_protect_headline: serviceName,
})

export default texts
