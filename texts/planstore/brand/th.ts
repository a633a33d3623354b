/*
 * Builds the Thai texts that name the service or the brand, with both names filled in at the call.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * Thai runs words together, so the spaces around a name set it apart from the text, as in
 * 'ผลิตภัณฑ์ Acme'. Keep them when rewording.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `บริการ ${serviceName} ออกแบบมาสำหรับผลิตภัณฑ์ ${brandName} หากใช้ผลิตภัณฑ์แบรนด์อื่น จะใช้ได้เฉพาะที่จัดเก็บบนคลาวด์`,
  cloud_service_terms: `ข้อกำหนดบริการคลาวด์ของ ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `โปรดทราบว่าคุณกำลังจะออกจากแอป ${brandName} และเข้าสู่เว็บไซต์ของบริษัทอื่น โปรดอ่านข้อกำหนดและนโยบายความเป็นส่วนตัวของบริษัทนั้นเกี่ยวกับการประมวลผลข้อมูลส่วนบุคคลของคุณ รวมถึงผลิตภัณฑ์และบริการของบริษัท ${brandName} จะไม่รับผิดชอบต่อผลิตภัณฑ์หรือบริการของบริษัทนั้นไม่ว่าในกรณีใด`,
  qz_protect_headline: serviceName,
})

export default texts
