/*
 * Builds the Vietnamese texts in which the service or brand is named, from the two names passed
 * in.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Words don't inflect, so a name goes unchanged behind its noun: 'Dịch vụ Home Guard', 'sản phẩm
 * Acme', 'Điều khoản dịch vụ đám mây Acme'.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Dịch vụ ${serviceName} dành riêng cho sản phẩm ${brandName}. Với sản phẩm của thương hiệu khác, chỉ có thể dùng lưu trữ đám mây`,
  cloud_service_terms: `Điều khoản dịch vụ đám mây ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Xin lưu ý rằng bạn sắp rời khỏi ứng dụng ${brandName} và vào trang web của một công ty khác. Vui lòng đọc điều khoản và chính sách quyền riêng tư của công ty đó để biết cách họ xử lý dữ liệu cá nhân của bạn cũng như về sản phẩm và dịch vụ của họ. ${brandName} không chịu trách nhiệm về sản phẩm hoặc dịch vụ của công ty đó trong bất kỳ trường hợp nào.`,
  qz_protect_headline: serviceName,
})

export default texts
