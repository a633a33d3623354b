/*
 * Builds the Romanian texts that name the service or the brand, from the two names passed in.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Names come after an inflected noun, as in 'produsele Acme' or 'Termenii serviciului cloud Acme',
 * so they need no ending or article that would vary with the brand.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Serviciile ${serviceName} sunt exclusiv pentru produsele ${brandName}. Cu o altă marcă funcționează doar stocarea în cloud`,
  cloud_service_terms: `Termenii serviciului cloud ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Sunteți pe cale să părăsiți aplicația ${brandName} și să intrați pe site-ul altei companii. Citiți termenii și politica ei de confidențialitate, pentru a afla cum vă prelucrează datele personale și ce produse și servicii oferă. ${brandName} nu răspunde în niciun caz pentru produsele sau serviciile acelei companii.`,
  qz_protect_headline: serviceName,
})

export default texts
