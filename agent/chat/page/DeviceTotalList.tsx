import {parseTaskMode} from '../../core/links/parseTaskMode'
import type {Subject} from '../../core/types'
import {SearchSheet} from '../subjects/SearchSheet'

export interface DeviceTotalListProps {
  visible?: boolean
  list: readonly Subject[]
  onClose(): void
}

/** Sheet that lists all devices of the user. Tapping a device opens its page and leaves the sheet open. */
export const DeviceTotalList = ({visible = false, list, onClose}: DeviceTotalListProps) => (
  <SearchSheet
    visible={visible}
    subjectKind="device"
    subjects={list}
    tapAction="jump"
    maskClosable={false}
    onPick={device => void parseTaskMode(device.link)}
    onClose={onClose}
  />
)
