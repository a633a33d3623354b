import type {BrandTexts} from './createBrandTables'

const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `صُممت خدمات ${serviceName} لمنتجات ${brandName}. مع منتجات العلامات الأخرى، يعمل التخزين السحابي فقط`,
  cloud_service_terms: `شروط خدمة ${brandName} السحابية`,
  service_ruonly_buy_voucher_card_popup: `يُرجى الانتباه إلى أنك على وشك مغادرة تطبيق ${brandName} والانتقال إلى موقع شركة أخرى. يُرجى قراءة شروطها وسياسة الخصوصية لديها لمعرفة كيفية معالجة بياناتك الشخصية وما يخص منتجاتها وخدماتها. لا تتحمل ${brandName} في أي حال مسؤولية منتجات تلك الشركة أو خدماتها.`,
  qz_protect_headline: serviceName,
})

export default texts
