/*
 * Builds the Finnish texts that mention the service or the brand from the two names passed in.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Hyphens tie a name to the word after it, which takes the case ending instead: brandName 'Acme'
 * gives 'Acme-tuotteille' in the tip and 'Acme-pilvipalvelun ehdot' as the title of the terms.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName} -palvelut on tarkoitettu vain ${brandName}-tuotteille. Muiden merkkien tuotteissa toimii vain pilvitallennus`,
  cloud_service_terms: `${brandName}-pilvipalvelun ehdot`,
  service_ruonly_buy_voucher_card_popup: `Olet poistumassa ${brandName} APP -sovelluksesta toisen yrityksen sivustolle. Lue yrityksen ehdoista ja tietosuojakäytännöstä, miten se käsittelee henkilötietojasi, sekä tietoa sen tuotteista ja palveluista. ${brandName} ei missään tapauksessa vastaa kyseisen yrityksen tuotteista tai palveluista.`,
  qz_protect_headline: serviceName,
})

export default texts
