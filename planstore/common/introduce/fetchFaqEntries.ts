import {text} from '@app/runtime/parse/fields'
import {records} from '../../core/records/fields'
import {GetVasFAQList} from '../../core/services/resources'
import {protectModuleConfig} from '../../core/settings/config'

export interface FaqEntry {
  question: string
  /** Text that may contain HTML. */
  answer: string
}

/** Fetches the FAQ about plans, in display order. */
export async function fetchFaqEntries(): Promise<FaqEntry[]> {
  const answer = await GetVasFAQList({chargeType: protectModuleConfig.chargeType})
  return records(answer?.items)
    .map(({question, answer}) => ({question: text(question), answer: text(answer)}))
    .filter(({question}) => question)
}
