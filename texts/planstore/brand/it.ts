/*
 * Builds the Italian texts that contain a service or brand name from the two names it receives.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * The brand has no article even as the subject of the popup's last sentence, and 'responsabile'
 * has one form for both genders, so the wording holds whatever the name's gender or first letter.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `I servizi ${serviceName} sono riservati ai prodotti ${brandName}. Con un'altra marca funziona solo l'archiviazione cloud`,
  cloud_service_terms: `Condizioni del servizio cloud ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Stai per uscire dall'app ${brandName} e aprire il sito di un'altra società. Leggi i suoi termini e la sua informativa sulla privacy per sapere come tratta i tuoi dati personali e per i suoi prodotti e servizi. ${brandName} non è in alcun caso responsabile dei prodotti o dei servizi di quella società.`,
  qz_protect_headline: serviceName,
})

export default texts
