import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {knownFacts} from '../../common/buying/purchaseChecks'
import {ThemedButton} from '../../common/look/ThemedButton'
import type {HubRow} from '../../common/plans/hubRows'
import {useStore} from '../../core/appModel'
import {useGo} from '../../core/go'
import type {PagedList} from '../../core/lists/usePages'
import {HubSection} from './HubSection'
import {HubStrategyCard} from './HubStrategyCard'
import {SeeMore} from './SeeMore'

const FIRST = 3
const MORE = 10

/** List of the user's plans. Shows the first few until the user asks for more. */
export function HubMyPlansCard({plans}: {plans: PagedList<HubRow>}) {
  const [shown, setShown] = useState(FIRST)
  const {items, hasNext, busy} = plans
  const hasUnused = useStore(() => knownFacts().unused)
  const go = useGo()
  async function showMore() {
    if (hasNext) await plans.more()
    setShown(Math.min(shown, items.length) + MORE)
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
        <SeeMore
          elementId="vipStrategyServicePlanHub_loadMoreStrategies_b2774b"
          busy={busy === 'more'}
          onPress={() => void showMore()}
        />
      )}
    </HubSection>
  )
}
