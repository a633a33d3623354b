/*
 * Builds the Portuguese texts that contain a service or brand name, filling in the two names at
 * the call.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * The popup's last sentence puts a feminine article before the brand, 'A Acme', which treats it as
 * a company. Elsewhere the name follows a noun and has no article of its own.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Os serviços ${serviceName} são exclusivos para produtos ${brandName}. Com produtos de outras marcas, só funciona o armazenamento na nuvem`,
  cloud_service_terms: `Termos do Serviço de Nuvem ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Está prestes a sair do aplicativo ${brandName} e a entrar no site de outra empresa. Leia os termos e a política de privacidade dessa empresa para saber como trata os seus dados pessoais e para conhecer os seus produtos e serviços. A ${brandName} não se responsabiliza, em caso algum, pelos produtos ou serviços dessa empresa.`,
  qz_protect_headline: serviceName,
})

export default texts
