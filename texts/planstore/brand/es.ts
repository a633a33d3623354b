import type {BrandTexts} from './createBrandTables'

const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Los servicios de ${serviceName} son exclusivos para productos ${brandName}. Con otra marca, solo funciona el almacenamiento en la nube`,
  cloud_service_terms: 'Condiciones de servicio de la nube',
  service_ruonly_buy_voucher_card_popup: `Está a punto de salir de la aplicación ${brandName} y entrar en el sitio web de otra empresa. Lea sus condiciones y su política de privacidad para saber cómo trata sus datos personales y conocer sus productos y servicios. ${brandName} no se hace responsable en ningún caso de los productos o servicios de esa empresa.`,
  qz_protect_headline: serviceName,
})

export default texts
