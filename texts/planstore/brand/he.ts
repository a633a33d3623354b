/*
 * Builds the Hebrew texts that carry a service or brand name, filling in both names at the call.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * The templates hold logical order; Hebrew runs right to left and a Latin name left to right, so
 * the display arranges them. The verb after the brand is feminine, as for a company.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `שירותי ${serviceName} מיועדים למוצרי ${brandName}. במוצרים של מותגים אחרים פועל רק האחסון בענן`,
  cloud_service_terms: `תנאי שירות הענן של ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `שימו לב: אתם עומדים לצאת מאפליקציית ${brandName} ולעבור לאתר של חברה אחרת. קראו את התנאים ואת מדיניות הפרטיות שלה כדי לדעת כיצד היא מעבדת את הנתונים האישיים שלכם, וכן לגבי המוצרים והשירותים שלה. ${brandName} לא תישא בשום מקרה באחריות למוצרים או לשירותים של אותה חברה.`,
  qz_protect_headline: serviceName,
})

export default texts
