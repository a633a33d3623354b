import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import type {Load} from '../../common/useLoad'
import {getVelariImageUri} from '../../core/pictures'

interface LoadNoticeProps {
  load: Pick<Load<unknown>, 'status' | 'reload'>
  isEmpty: boolean
  emptyText?: string
}

/** Fills the page where a device's data could not be loaded, or where there is none. */
export function LoadNotice({
  load: {status, reload},
  isEmpty,
  emptyText = t('smart_scene_device_nothing_to_choose'),
}: LoadNoticeProps) {
  if (status === 'failed') return <NetworkErrorView onRefresh={() => void reload()} style={styles.fill} />
  if (status === 'loading' || !isEmpty) return null
  return <EmptyView emptyImage={getVelariImageUri('emptyDevice')} content={emptyText} style={styles.fill} />
}

const styles = StyleSheet.create({fill: {flexGrow: 1}})
