import {parseString} from '@app/runtime/parse/fields'
import {parseRecords} from '../../core/records/fields'
import {GetVasFAQList} from '../../core/services/resources'
import {protectModuleConfig} from '../../core/settings/config'

export interface FaqEntry {
  question: string
  /** Text that may contain HTML. */
  answer: string
}

/** Fetches the FAQ about plans, in display order. */
export async function fetchFaqEntries(): Promise<FaqEntry[]> {
  const response = await GetVasFAQList({chargeType: protectModuleConfig.chargeType})
  return parseRecords(response?.items)
    .map(({question, answer}) => ({question: parseString(question), answer: parseString(answer)}))
    .filter(({question}) => question)
}
