import {parseTaskMode} from '../../core/links/parseTaskMode'
import {SearchSheet} from '../subjects/SearchSheet'
import {type BasicDevice, deviceLink} from './deviceLink'

export interface DeviceTotalListProps {
  visible?: boolean
  list: readonly BasicDevice[]
  onClose(): void
}

/** All devices of the user; a tap opens the device's page, and the list stays. */
export const DeviceTotalList = ({visible = false, list, onClose}: DeviceTotalListProps) => (
  <SearchSheet
    visible={visible}
    of="device"
    subjects={list}
    tap="jump"
    maskClosable={false}
    onPick={device => void parseTaskMode(deviceLink(device))}
    onClose={onClose}
  />
)
