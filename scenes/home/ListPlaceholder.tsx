import {LLoading} from '@app/kits/lkit/LLoading'
import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import type {FamilyData} from '../common/scene/useFamilyData'
import {getVelariImageUri} from '../core/images'

interface ListPlaceholderProps {
  list: Pick<FamilyData<unknown>, 'value' | 'status' | 'errorMsg'>
  height: number
  /** Analytics ID of the button that reloads the list after an error. */
  refreshId?: string
  onRefresh(): void
}

/** Placeholder for a list without entries: it's still loading, it failed to load, or there are none. */
export function ListPlaceholder({list, height, refreshId, onRefresh}: ListPlaceholderProps) {
  const {value, status, errorMsg} = list
  // Without a home there is no request, so `status` is `ready` while `value` is undefined.
  const isEmpty = value !== undefined || status === 'ready'
  if (isEmpty)
    return (
      <EmptyView
        height={height}
        emptyImage={getVelariImageUri('common_pic_smart')}
        content={t('smart_scene_main_scene_empty')}
      />
    )
  if (status === 'failed')
    return <NetworkErrorView height={height} errorMsg={errorMsg} elementId={refreshId} onRefresh={onRefresh} />
  if (status === 'loading') return <ListSpinner height={height} />
  // The cache hasn't been read yet.
  return null
}

/** Loading indicator in the list's own area, so that the rest of the screen remains usable. */
function ListSpinner({height}: {height: number}) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.spinner, {height}]}>
      <LLoading.Spin color={colors.c10} />
    </View>
  )
}

const styles = StyleSheet.create({spinner: {alignItems: 'center', justifyContent: 'center'}})
