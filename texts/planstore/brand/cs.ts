import type {BrandTexts} from './createBrandTables'

const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Služby ${serviceName} jsou určené jen pro produkty ${brandName}. S produkty jiných značek funguje jen cloudové úložiště`,
  cloud_service_terms: `${brandName} – podmínky cloudové služby`,
  service_ruonly_buy_voucher_card_popup: `Opouštíte aplikaci ${brandName} a přecházíte na web jiné společnosti. Přečtěte si její podmínky a zásady ochrany osobních údajů, abyste věděli, jak zpracovává vaše osobní údaje a co platí pro její produkty a služby. ${brandName} za produkty ani služby této společnosti v žádném případě neodpovídá.`,
  qz_protect_headline: serviceName,
})

export default texts
