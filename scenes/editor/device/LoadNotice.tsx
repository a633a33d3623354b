import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../../core/pictures'
import type {DeviceLoad} from './useDeviceLoad'

interface LoadNoticeProps {
  load: Pick<DeviceLoad<unknown>, 'status' | 'reload' | 'errorMsg'>
  isEmpty: boolean
  emptyText?: string
  /** A way on where there is nothing. */
  children?: ReactNode
}

/** Fills the page where a device's data could not be loaded, or where there is none. */
export function LoadNotice({
  load: {status, reload, errorMsg},
  isEmpty,
  emptyText = t('smart_scene_device_nothing_to_choose'),
  children,
}: LoadNoticeProps) {
  if (status === 'failed')
    return <NetworkErrorView errorMsg={errorMsg} onRefresh={() => void reload()} style={styles.fill} />
  if (status === 'loading' || !isEmpty) return null
  return (
    <EmptyView emptyImage={getVelariImageUri('emptyDevice')} content={emptyText} style={styles.fill}>
      {children}
    </EmptyView>
  )
}

const styles = StyleSheet.create({fill: {flexGrow: 1}})
