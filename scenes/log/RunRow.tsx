import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SwipeRow} from '@app/ui/SwipeRow'
import {StyleSheet} from 'react-native'
import {SwipeDeleteButton, useDeleteSwipe} from '../common/page/SwipeDeleteButton'
import type {Id} from '../core/types'
import {RunCard} from './RunCard'
import type {Run} from './runLog'

interface RunRowProps {
  run: Run
  canDelete: boolean
  isOpen: boolean
  /** Called with the run's ID when the row is swiped open, or with undefined when it closes. */
  onOpenRunChange(id: Id | undefined): void
  onStop(run: Run): void
  onDelete(run: Run): void
}

/** Row with a run that can be swiped aside to reveal its delete button. */
export function RunRow({run, canDelete, isOpen, onOpenRunChange, onStop, onDelete}: RunRowProps) {
  const {colors} = usePluginTheme()
  const swipe = useDeleteSwipe(canDelete)
  return (
    <SwipeRow
      {...swipe}
      open={isOpen}
      onOpenChange={isOpen => onOpenRunChange(isOpen ? run.id : undefined)}
      hidden={
        canDelete && (
          <SwipeDeleteButton
            elementId="executionLog_onHiddenItemDelete_abc004"
            iconBackground={colors.c30}
            onPress={() => onDelete(run)}
          />
        )
      }
      actions={canDelete ? [{label: t('common_delete'), onPress: () => onDelete(run)}] : []}
      style={styles.row}
    >
      <RunCard run={run} onStop={onStop} />
    </SwipeRow>
  )
}

const styles = StyleSheet.create({row: {marginBottom: 12}})
