import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../../core/images'
import type {DeviceOptionsLoad} from './useDeviceOptions'

interface LoadStatusViewProps {
  load: Pick<DeviceOptionsLoad<unknown>, 'status' | 'reload' | 'errorMsg'>
  isEmpty: boolean
  emptyText?: string
  /** Content below the message that there is nothing to choose from, such as a button for choosing another device. */
  children?: ReactNode
}

/** Message that fills the screen if loading has failed or if there is nothing to choose from. */
export function LoadStatusView({
  load: {status, reload, errorMsg},
  isEmpty,
  emptyText = t('smart_scene_device_nothing_to_choose'),
  children,
}: LoadStatusViewProps) {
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
