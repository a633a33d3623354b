/*
 * Builds the Simplified Chinese texts that go with a service and brand name.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * The title of the terms is a plain string, so it reads the same for every brand; the other texts
 * change with the names.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `${serviceName}服务专为${brandName}产品提供，非${brandName}产品仅支持云存储`,
  cloud_service_terms: '云服务协议',
  service_ruonly_buy_voucher_card_popup: `请注意，您即将离开${brandName} APP，前往第三方网站。请阅读该第三方的条款和隐私政策，了解其对个人数据的处理方式及其相关产品和服务。在任何情况下，${brandName}均不对该第三方的产品或服务承担责任。`,
  qz_protect_headline: serviceName,
})

export default texts
