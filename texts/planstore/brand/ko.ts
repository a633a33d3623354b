/*
 * Builds the Korean texts in which the service or brand is named.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * '은(는)' shows both forms of the topic particle, since the right one depends on whether the name
 * ends in a consonant.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName} 서비스는 ${brandName} 제품 전용입니다. 다른 브랜드 제품에서는 클라우드 저장만 이용할 수 있습니다`,
  cloud_service_terms: `${brandName} 클라우드 서비스 약관`,
  service_ruonly_buy_voucher_card_popup: `${brandName} 앱을 떠나 다른 회사의 웹사이트로 이동합니다. 개인 데이터 처리 방식과 제품 및 서비스에 관한 해당 회사의 약관과 개인정보 처리방침을 읽어 보십시오. ${brandName}은(는) 어떠한 경우에도 해당 회사의 제품이나 서비스에 대해 책임지지 않습니다.`,
  qz_protect_headline: serviceName,
})

export default texts
