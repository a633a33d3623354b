import {isTrue} from '@app/runtime/parse/fields'
import {type MyPlan, parseMyPlans} from '../../common/plans/parseMyPlans'
import type {Page} from '../../core/lists/fetchEnoughPages'
import {fetchServicePlanHubPage} from '../../core/services/plans'

/** Tab of the user's plans, named after the status that the server filters by: active or unused plans. */
export type PlanTab = 'using' | 'waiting'

const PAGE_SIZE = 10

/** Fetches the next page of a tab's plans, after the rows that have been loaded. */
export async function fetchMyPlansPage(strategyStatus: PlanTab, loadedRows: number): Promise<Page<MyPlan>> {
  const page = await fetchServicePlanHubPage({
    // Not always a multiple of `limit`, because the server may return fewer rows.
    offset: loadedRows,
    limit: PAGE_SIZE,
    grade: '',
    strategyStatus,
  })
  return {items: parseMyPlans(page), hasNext: isTrue(page.hasNext)}
}
