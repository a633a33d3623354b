import {useState} from 'react'
import {readPages} from '../../common/readPages'
import {useLoad} from '../../common/useLoad'
import {readApp} from '../../core/appModel'
import {currentFamily} from '../../core/currentFamily'
import {getSmartDevicePage, getStatusDevice} from '../../core/services/sceneServices'
import type {DeviceRecord} from '../../core/types'

/** What a device is chosen for. */
export const DeviceUse = {Trigger: 1, Action: 2, Status: 3} as const
export type DeviceUse = (typeof DeviceUse)[keyof typeof DeviceUse]

const PAGE = 32

/** The family's devices that can serve; they show page by page. */
export function useDevices(type: DeviceUse) {
  const [devices, setDevices] = useState<readonly DeviceRecord[]>([])

  const {status, reload} = useLoad(async () => {
    const {familyId} = currentFamily(readApp())
    const found: DeviceRecord[] = []
    await readPages(
      transferStr => {
        const page = {familyId, transferStr, limit: PAGE}
        return type === DeviceUse.Status
          ? getStatusDevice({...page, smartType: type})
          : getSmartDevicePage({...page, smartType: type})
      },
      page => page.transferStr,
      page => {
        found.push(...(page?.item ?? []))
        setDevices([...found])
      },
    )
  })

  return {
    devices,
    status,
    reload() {
      if (type === DeviceUse.Status) setDevices([])
      return reload()
    },
  }
}
