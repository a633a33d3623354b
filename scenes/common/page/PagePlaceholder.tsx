import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import type {Load} from '@app/runtime/screen/useLoad'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import type {VelariImageName} from '../../core/imageNames'
import {getVelariImageUri} from '../../core/images'

export interface PagePlaceholderProps {
  /** Load of the missing rows. Its status is undefined until the cache has been read. */
  load: {status?: Load<unknown>['status'] | undefined; reload(): Promise<void>}
  emptyText: string
  emptyImage?: VelariImageName
  /** Message after a failed load. Defaults to a general network error. */
  errorMsg?: string | undefined
  /** Content below `emptyText`, such as a button. */
  children?: ReactNode
}

/** Fills a page without rows: with a retry button after a failed load, or with a text if there is nothing to show. */
export function PagePlaceholder({
  load: {status, reload},
  emptyText,
  emptyImage = 'common_pic_smart',
  errorMsg,
  children,
}: PagePlaceholderProps) {
  if (status === 'failed')
    return <NetworkErrorView errorMsg={errorMsg} onRefresh={() => void reload()} style={styles.fill} />
  if (status !== 'ready') return null
  return (
    <EmptyView emptyImage={getVelariImageUri(emptyImage)} content={emptyText} style={styles.fill}>
      {children}
    </EmptyView>
  )
}

const styles = StyleSheet.create({fill: {flexGrow: 1}})
