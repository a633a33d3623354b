/*
 * Builds the Hungarian texts that name the service or the brand, using the names passed to the
 * function.
 */
import type {BrandTexts} from './createBrandTables'

/**
 * 'A(z)' offers both forms of the article, because 'a' or 'az' depends on the first sound of a
 * name that is known only at the call. Keep it wherever a name follows the article.
 */
const texts: BrandTexts = ({serviceName, brandName}) => ({
  service_pro_plan_title: `${serviceName} Pro`,
  'equity.BigTtile.Basic': `${serviceName} Basic`,
  'equity.BigTtile.Plus': `${serviceName} Plus`,
  'common.service.tips': `A(z) ${serviceName} szolgáltatások csak ${brandName} termékekhez készültek. Más márkák termékeivel csak a felhőtárhely működik`,
  cloud_service_terms: `${brandName} felhőszolgáltatási feltételek`,
  service_ruonly_buy_voucher_card_popup: `Elhagyja a(z) ${brandName} alkalmazást, és egy másik cég webhelyére lép. Olvassa el annak feltételeit és adatvédelmi szabályzatát, hogy megtudja, hogyan kezeli személyes adatait, és mi vonatkozik termékeire és szolgáltatásaira. A(z) ${brandName} semmilyen esetben sem felel ennek a cégnek a termékeiért vagy szolgáltatásaiért.`,
  qz_protect_headline: serviceName,
})

export default texts
