import type {BrandTexts} from './createBrandTables'

const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName} Services sind nur für ${brandName} Produkte gemacht. Mit Produkten anderer Marken funktioniert nur der Cloudspeicher`,
  cloud_service_terms: `${brandName} Cloud-Nutzungsbedingungen`,
  service_ruonly_buy_voucher_card_popup: `Sie verlassen jetzt die ${brandName} App und öffnen die Website eines anderen Unternehmens. Bitte lesen Sie dessen Bedingungen und Datenschutzerklärung zur Verarbeitung Ihrer personenbezogenen Daten und zu seinen Produkten und Dienstleistungen. ${brandName} haftet in keinem Fall für die Produkte oder Dienstleistungen dieses Unternehmens.`,
  qz_protect_headline: serviceName,
})

export default texts
