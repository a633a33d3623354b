import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SwipeRow} from '@app/ui/SwipeRow'
import {StyleSheet} from 'react-native'
import {SwipeDeleteButton} from '../common/page/SwipeDeleteButton'
import type {Id} from '../core/types'
import {RunCard} from './RunCard'
import type {Run} from './runLog'

interface RunRowProps {
  run: Run
  canDelete: boolean
  isOpen: boolean
  /** Called with the run's ID when the row opens, or with undefined when it closes. */
  setOpen(id: Id | undefined): void
  onStop(run: Run): void
  onDelete(run: Run): void
}

const OPEN = 75

/** Row with a run that can be swiped aside to reveal its delete button. */
export function RunRow({run, canDelete, isOpen, setOpen, onStop, onDelete}: RunRowProps) {
  const {colors, isRTL} = usePluginTheme()
  const open = canDelete ? OPEN : 0
  return (
    <SwipeRow
      leftOpenValue={isRTL ? open : 0}
      rightOpenValue={isRTL ? 0 : -open}
      open={isOpen}
      onOpenChange={isOpen => setOpen(isOpen ? run.id : undefined)}
      hidden={
        canDelete && (
          <SwipeDeleteButton
            elementId="executionLog_onHiddenItemDelete_abc004"
            ground={colors.c30}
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
