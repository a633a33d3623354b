/*
 * Builds the Latvian texts that carry a service or brand name, from the pair of names passed in.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Names aren't declined; the noun after them is, so 'Acme' gives 'Acme mākoņpakalpojuma
 * noteikumi'. The tip speaks of protection services under brandName, without using serviceName.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${brandName} aizsardzības pakalpojumi ir paredzēti tikai ${brandName} izstrādājumiem. Ar citu zīmolu izstrādājumiem darbojas tikai mākoņkrātuve`,
  cloud_service_terms: `${brandName} mākoņpakalpojuma noteikumi`,
  service_ruonly_buy_voucher_card_popup: `Jūs atstāsiet ${brandName} lietotni un atvērsiet cita uzņēmuma vietni. Izlasiet tā noteikumos un privātuma politikā, kā tas apstrādā jūsu personas datus, kā arī par tā izstrādājumiem un pakalpojumiem. ${brandName} nekādā gadījumā neatbild par šī uzņēmuma izstrādājumiem vai pakalpojumiem.`,
  qz_protect_headline: serviceName,
})

export default texts
