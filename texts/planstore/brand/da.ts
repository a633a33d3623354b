import type {BrandTexts} from './createBrandTables'

const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName}-tjenester er kun til ${brandName}-produkter. Med produkter af andre mærker virker kun skylagring`,
  cloud_service_terms: `Vilkår for skytjenester fra ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Du forlader nu ${brandName} APP og går ind på en anden virksomheds websted. Læs virksomhedens vilkår og privatlivspolitik om behandling af dine personoplysninger og om dens produkter og tjenester. ${brandName} er under ingen omstændigheder ansvarlig for virksomhedens produkter eller tjenester.`,
  qz_protect_headline: serviceName,
})

export default texts
