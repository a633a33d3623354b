import {t} from '@app/runtime/i18n/t'
import {recordOf} from '@app/runtime/read/recordOf'
import {session} from '@app/runtime/session'
import {useContainer} from '../../core/containers'
import {records} from '../../core/records/fields'
import {
  BindDeviceInfosGet,
  fetchDevicesStrategy,
  fetchjurisdictionswitch,
  getFreeStrategyDetail,
} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'
import {type FreeStrategyData, noFreeStrategyData, ofDevice, readBoundRows, readFreePlan} from './freeStrategyData'
import {useMethods} from './useMethods'
import {useTaskPendingState} from './useTaskPendingState'

type OfDevice = Partial<DeviceRef>

const setters = {
  setDeviceState: (_state: FreeStrategyData, change: Partial<FreeStrategyData>) => change,
  setFreePlan({strategies, freeStrategy}: FreeStrategyData, answer: unknown, title: string) {
    const plan = readFreePlan(answer, title)
    return plan ? {freeStrategy: plan, strategies: [plan, ...strategies]} : {freeStrategy}
  },
}

/** What a screen about free plans knows of one camera. It asks nothing by itself; a failed question changes nothing. */
export function useFreeStrategyData() {
  const {launch} = useContainer()
  const [data, {setDeviceState, setFreePlan}] = useMethods(noFreeStrategyData, setters)
  const [getDeviceInfo, pending] = useTaskPendingState(
    (device: OfDevice) => fetchDevicesStrategy({...device, enterFrom: launch.enter_from, humanActivity: '0'}),
    answer => setDeviceState(ofDevice(answer, session.userId)),
  )
  return [
    data,
    {
      pending,
      getDeviceInfo,
      async getFreeStrategy(device: OfDevice) {
        const answer = await getFreeStrategyDetail(device)
        setFreePlan(answer, t('service.title.free'))
        return answer
      },
      async getDevices(query: object) {
        const answer = await BindDeviceInfosGet(query)
        setDeviceState({devices: readBoundRows(answer)})
        return answer
      },
      async getSwitches(device: OfDevice) {
        const answer = await fetchjurisdictionswitch(device)
        const {disable, switchInfo} = recordOf(answer) ?? {}
        setDeviceState({oneKeySet: disable, switches: records(switchInfo)})
        return answer
      },
      setDeviceState,
    },
  ] as const
}
