import type {DataCacheState} from '../../core/models/dataCache'

type BenefitFlags = Partial<DataCacheState>

/** Translation key of a text, or whether to show a check mark or a cross. */
export type SdCardComparisonCell = string | boolean

interface SdCardComparisonRow {
  /** Translation key of the row's name. */
  name: string
  plan: SdCardComparisonCell
  card: SdCardComparisonCell
}

interface BenefitRow extends SdCardComparisonRow {
  /** Flag that is set if a plan on sale includes the benefit. Rows without a flag are always shown. */
  when?: keyof BenefitFlags
}

const rows: readonly BenefitRow[] = [
  {
    name: 'service_introduction_compare_safefy',
    plan: 'service_compare_sd_safeness_txt',
    card: 'service_introduction_compare_sd_card_lost',
    when: 'hasStorageStrategy',
  },
  {name: 'service_introduction_compare_offline_view', plan: true, card: false},
  {
    name: 'service_introduction_compare_storage',
    plan: 'service_introduction_compare_no_space_limit',
    card: 'service_compare_sd_storage_txt',
    when: 'hasStorageStrategy',
  },
  {name: 'service.SDcard.download', plan: true, card: false, when: 'hasSDCardDownloadStrategy'},
  {name: 'service.enrichment.important.events', plan: true, card: false, when: 'hasSecurityReportStrategy'},
  {name: 'device.abnormal.inspection', plan: true, card: false, when: 'hasInspectionStrategy'},
  {name: 'service.introduce.title.secure', plan: true, card: false, when: 'hasSecurityReportStrategy'},
]

/**
 * Returns the rows that compare cloud recording with an SD card, without the benefits that no plan on sale includes.
 */
export const getSdCardComparisonRows = (benefits: BenefitFlags): SdCardComparisonRow[] =>
  rows.filter(({when}) => !when || benefits[when])
