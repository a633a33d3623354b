import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {useHasUnusedPlan} from '../../common/buying/useHasUnusedPlan'
import {ThemedButton} from '../../common/look/ThemedButton'
import type {MyPlan} from '../../common/plans/parseMyPlans'
import type {PagedList} from '../../core/lists/usePagedList'
import {useNavigate} from '../../core/navigation'
import {HubSection} from './HubSection'
import {HubStrategyCard} from './HubStrategyCard'
import {SeeMoreButton} from './SeeMoreButton'

const INITIAL_ROWS = 3
const MORE_ROWS = 10

/** List of the user's plans. Shows the first few until the user taps "See more". */
export function HubMyPlansCard({plans}: {plans: PagedList<MyPlan>}) {
  const [maxRows, setMaxRows] = useState(INITIAL_ROWS)
  const {items, hasNext, busy} = plans
  const hasUnused = useHasUnusedPlan()
  const go = useNavigate()
  const visiblePlans = items.slice(0, maxRows)
  async function showMore() {
    if (hasNext) await plans.more()
    setMaxRows(visiblePlans.length + MORE_ROWS)
  }
  return (
    <HubSection
      title={t('me_my_plan')}
      list={plans}
      empty={{
        name: 'mobile_common_pic_nodevice',
        text: t('zoravezav_account_management_no_plan'),
        children: hasUnused && (
          <ThemedButton
            type="text"
            elementId="vipStrategyServicePlanHub_unused_2b6844"
            onPress={() => go({route: 'vipStrategyUnUsed'})}
          >
            {t('common.unused')}
          </ThemedButton>
        ),
      }}
    >
      {visiblePlans.map(plan => (
        <HubStrategyCard key={plan.hubRowKey} strategy={plan} />
      ))}
      {(hasNext || visiblePlans.length < items.length) && (
        <SeeMoreButton
          elementId="vipStrategyServicePlanHub_loadMoreStrategies_b2774b"
          busy={busy === 'more'}
          onPress={() => void showMore()}
        />
      )}
    </HubSection>
  )
}
