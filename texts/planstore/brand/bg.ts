import type {BrandTexts} from './createBrandTables'

const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `Услугите на ${serviceName} са създадени само за продукти на ${brandName}. С продукти на други марки работи само облачното съхранение`,
  cloud_service_terms: `Условия на облачната услуга ${brandName}`,
  service_ruonly_buy_voucher_card_popup: `Обърнете внимание, че напускате приложението ${brandName} и преминавате към уебсайта на друга компания. Прочетете нейните условия и политика за поверителност, за да разберете как обработва личните Ви данни и при какви условия предлага продуктите и услугите си. ${brandName} в никакъв случай не носи отговорност за продуктите или услугите на тази компания.`,
  qz_protect_headline: serviceName,
})

export default texts
