import {text} from '@app/runtime/read/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {useRoute} from '@react-navigation/native'
import {useState} from 'react'
import {RouteInPlace} from '../../common/RouteInPlace'
import {UndecidedPage} from '../../common/UndecidedPage'
import {records} from '../../core/records/fields'
import {isSharedDevice, readDeviceStatus} from '../../core/records/readDeviceStatus'
import type {RouteName, Routes} from '../../core/routes'
import {askDeviceStatus} from '../../core/services/device'
import {fetchFormattedGoods, getCountryRights} from '../../core/services/goods'
import {protectModuleConfig} from '../../core/settings/config'
import {supportFree} from '../../core/settings/editionSwitches'
import type {DeviceRef} from '../../core/types'
import {alertReaders} from './alertReaders'
import {type AlertPage, decideAlertLanding} from './decideAlertLanding'

type Params = Routes['vipStrategyServiceDetailMiddleForDescriptiveAlerts']

async function decide(device: DeviceRef, enterFrom: string, checkProFree: boolean): Promise<AlertPage> {
  const {supportApplePromotion} = protectModuleConfig
  const [status, {goodsList}, {rightsList}] = await Promise.all([
    askDeviceStatus(device, {enterFrom, humanActivity: true}).then(readDeviceStatus),
    fetchFormattedGoods({otherProps: {supportApplePromotion, deviceList: [device]}}),
    getCountryRights(),
  ])
  const withAlerts = rightsList.filter(({attrList}) =>
    records(attrList).some(({rightsType}) => rightsType === 'DescriptiveAlert'),
  )
  const alertLevels = withAlerts.map(({level}) => text(level).toLowerCase())
  const isShare = isSharedDevice(status.deviceInfo, session.userId)
  const facts = {status, goods: goodsList, alertLevels, isShare, supportFree, checkProFree}
  return decideAlertLanding(facts, alertReaders(device, enterFrom))
}

function Landing({checkProFree}: {checkProFree: boolean}) {
  const {params = {}} = useRoute() as {params?: Params}
  const {deviceId = '', channelId, productId, enter_from = ''} = params
  const [startTime] = useState(Date.now)
  const {data, status} = useLoad({load: () => decide({deviceId, channelId, productId}, enter_from, checkProFree)})
  if (!data && status !== 'failed') return <UndecidedPage />
  // If the decision failed, fall back to the camera's service screen, which fetches its own data.
  const {name, ...page} = data ?? {name: 'vipStrategyServiceDetail' as const}
  const own = 'params' in page ? page.params : {}
  return <RouteInPlace<RouteName> name={name} params={{...own, startTime}} />
}

/** Landing screen for entry points that advertise descriptive alerts. */
export const AlertLanding = () => <Landing checkProFree={false} />
/** Like `AlertLanding`, for entry points that offer Pro for free. */
export const ProFreeLanding = () => <Landing checkProFree />
