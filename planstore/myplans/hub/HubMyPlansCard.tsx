import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {getPurchaseFacts} from '../../common/buying/purchaseChecks'
import {ThemedButton} from '../../common/look/ThemedButton'
import type {MyPlan} from '../../common/plans/parseMyPlans'
import {useStore} from '../../core/appModel'
import type {PagedList} from '../../core/lists/usePagedList'
import {useNavigate} from '../../core/navigation'
import {HubSection} from './HubSection'
import {HubStrategyCard} from './HubStrategyCard'
import {SeeMoreButton} from './SeeMoreButton'

const INITIAL_ROWS = 3
const MORE_ROWS = 10

/** List of the user's plans. Shows the first few until the user taps "See more". */
export function HubMyPlansCard({plans}: {plans: PagedList<MyPlan>}) {
  const [shown, setShown] = useState(INITIAL_ROWS)
  const {items, hasNext, busy} = plans
  const hasUnused = useStore(() => getPurchaseFacts().unused)
  const go = useNavigate()
  async function showMore() {
    if (hasNext) await plans.more()
    setShown(Math.min(shown, items.length) + MORE_ROWS)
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
      {items.slice(0, shown).map(plan => (
        <HubStrategyCard key={plan.hubRowKey} strategy={plan} />
      ))}
      {(hasNext || shown < items.length) && (
        <SeeMoreButton
          elementId="vipStrategyServicePlanHub_loadMoreStrategies_b2774b"
          busy={busy === 'more'}
          onPress={() => void showMore()}
        />
      )}
    </HubSection>
  )
}
