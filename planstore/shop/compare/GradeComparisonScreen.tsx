import {useRoute} from '@react-navigation/native'
import {useStore} from '../../core/appModel'
import {parseStrings} from '../../core/records/fields'
import {getUnparsedCameras} from '../../core/records/parseCamera'
import type {RouteName, Routes} from '../../core/routes'
import {parseGoodsEntry} from '../page/goodsEntry'
import {EntryProvider} from '../shared/EntryProvider'
import {toAnalyticsDevice} from '../shared/toAnalyticsDevice'
import {CompareEquityAndSelect} from './CompareEquityAndSelect'

/** Screen that compares the grades of plans. Selecting one opens the shop with that grade. */
export function GradeComparisonScreen() {
  const {name: ownRoute, params = {}} = useRoute() as {name: string; params?: Routes['vipStrategyGoodsEquity']}
  const {initLevel, initTabs, buttonText = 'buy', totalChannelNum, goodsRouteProps, enter_from: enterFrom = ''} = params
  const hasEntryGrade = useStore(({dataCache}) => dataCache.isSupportEntryGoods)
  const devices = getUnparsedCameras(params.selections)
  // When the host app opens the comparison, `routeName` is this screen, not the one to continue to.
  const nextRoute = params.routeName && params.routeName !== ownRoute ? params.routeName : 'vipStrategyGoods'
  const {isWithoutAppStore} = parseGoodsEntry({...goodsRouteProps})
  const defaultGrade = hasEntryGrade ? 'entry' : 'basic'
  return (
    <EntryProvider
      environment="oversea"
      enter_from={enterFrom}
      entryDevice={devices.length === 1 ? toAnalyticsDevice(devices[0]) : undefined}
    >
      <CompareEquityAndSelect
        firstGrade={initLevel || defaultGrade}
        tabs={Array.isArray(initTabs) ? parseStrings(initTabs) : undefined}
        cameraCount={totalChannelNum}
        isWithoutAppStore={isWithoutAppStore}
        isBuying={buttonText === 'buy'}
        nextScreen={{route: nextRoute as RouteName, params: {...goodsRouteProps}}}
      />
    </EntryProvider>
  )
}
