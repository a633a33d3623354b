import {parseString} from '@app/runtime/parse/fields'
import {useContainer} from '../../core/containers'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'
import {useScreenParams} from '../../core/useScreenParams'
import {EntryProvider} from '../shared/EntryProvider'
import {toAnalyticsDevice} from '../shared/toAnalyticsDevice'
import {useSelectedDevices} from '../shared/useSelectedDevices'
import {buildModifyPlanRoutes} from './buildModifyPlanRoutes'
import {ModifyPlanPage} from './ModifyPlanPage'

type Params = Partial<Routes['vipStrategyGoodsModify']>

/** Screen for changing an active plan. The key resets the screen when the user returns to it with another plan. */
export function ModifyPlanScreen() {
  const params = useScreenParams<'vipStrategyGoodsModify'>()
  return <ModifyPlanView key={params.strategyId} params={params} />
}

/** Provides the cameras of the plan and the routes that the screen leads to. */
function ModifyPlanView({params}: {params: Params}) {
  const {key} = useContainer()
  const {devices, fetchDetails} = useSelectedDevices(params)
  const {strategyId = '', orderNo, startTime, enter_from = ''} = params
  return (
    <EntryProvider
      chargeType={protectModuleConfig.chargeType}
      environment="oversea"
      enter_from={enter_from}
      routesMap={buildModifyPlanRoutes(params, key)}
      entryDevice={toAnalyticsDevice(devices[0])}
    >
      <ModifyPlanPage
        strategyId={strategyId}
        orderNo={parseString(orderNo)}
        devices={devices}
        fetchDetails={fetchDetails}
        startTime={Number(startTime) || 0}
      />
    </EntryProvider>
  )
}
