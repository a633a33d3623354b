/*
 * Builds the Lithuanian texts that name the service or the brand, with both names given at the
 * call.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * The tip takes brandName twice and serviceName not at all. A name stands uninflected before the
 * noun that bears the case, as in 'Acme gaminiams'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${brandName} apsaugos paslaugos skirtos tik ${brandName} gaminiams. Su kitų prekių ženklų gaminiais veikia tik debesijos saugykla`,
  cloud_service_terms: `${brandName} debesijos paslaugos sąlygos`,
  service_ruonly_buy_voucher_card_popup: `Netrukus išeisite iš ${brandName} programėlės į kitos įmonės svetainę. Jos sąlygose ir privatumo politikoje perskaitykite, kaip ji tvarko jūsų asmens duomenis, ir apie jos gaminius bei paslaugas. ${brandName} jokiu atveju neatsako už tos įmonės gaminius ar paslaugas.`,
  qz_protect_headline: serviceName,
})

export default texts
