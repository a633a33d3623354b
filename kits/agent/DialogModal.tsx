import {isMainland} from '@app/runtime/edition'
import {t} from '@app/runtime/i18n/t'
import {type NoticeButton, NoticeCard} from '@app/ui/NoticeCard'
import {Overlay} from '@app/ui/Overlay'
import {useOwnVisibility} from '@app/ui/useOwnVisibility'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {TouchableView} from './TouchableView'
import {useTheme} from './theme'

export interface DialogProps {
  /** A text or an element; an empty one shows the default title. */
  title?: ReactNode
  content?: ReactNode
  cancelText?: string
  confirmText?: string
  onCancel?: () => void
  onConfirm?: () => void
  /** Only the confirm button. */
  noCancel?: boolean
}

export interface DialogModalProps extends DialogProps {
  isVisible?: boolean
  cancelElementId?: string
  confirmElementId?: string
  /** Called with the visible flag when a show or hide animation has ended. */
  onAnimationEnd?: (visible: boolean) => void
}

/** A question with two buttons. Each calls its handler and then hides the dialog; the back key only hides it. */
export function DialogModal({
  isVisible,
  title,
  content,
  cancelText = t('common_cancel'),
  confirmText = t('common_confirm'),
  onCancel,
  onConfirm,
  noCancel,
  cancelElementId,
  confirmElementId,
  onAnimationEnd,
}: DialogModalProps) {
  const {colors} = useTheme()
  const [shown, hide] = useOwnVisibility(isVisible)
  const shape = {height: 45, radius: 22.5, fontSize: 15, borderWidth: 0.5}
  const button = (
    label: string,
    look: {fill: string; text: string; border?: string},
    act?: () => void,
  ): NoticeButton => ({
    label,
    look: {...shape, ...look},
    width: 120,
    onPress() {
      act?.()
      hide()
    },
  })
  const cancel = button(cancelText, {fill: colors.c43, border: colors.c41, text: colors.c40}, onCancel)
  const confirm = button(confirmText, {fill: colors.c10, text: colors.c107}, onConfirm)
  return (
    <Overlay
      visible={shown}
      onRequestClose={hide}
      onAnimationEnd={onAnimationEnd}
      style={{backgroundColor: colors.c43, borderRadius: isMainland() ? 10 : 15}}
    >
      <NoticeCard
        title={title || t('common_notice')}
        content={content}
        textColor={colors.c40}
        touchable={TouchableView}
        buttons={[
          ...(noCancel ? [] : [{...cancel, elementId: cancelElementId}]),
          {...confirm, elementId: confirmElementId},
        ]}
        style={styles.card}
      />
    </Overlay>
  )
}

const styles = StyleSheet.create({card: {paddingHorizontal: 15, paddingBottom: 10}})
