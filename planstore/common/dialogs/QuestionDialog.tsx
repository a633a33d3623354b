import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Modal} from '@app/services/ui/Modal'
import {type NoticeButton, NoticeCard} from '@app/ui/NoticeCard'
import type {AskedQuestion} from '../../core/containers'

interface QuestionDialogProps {
  /** The last one stays while the dialog fades out. */
  question: AskedQuestion | undefined
  isOpen: boolean
  onHide(): void
}

/** A question that stands over all screens of a container. A button first hides it, since its answer may ask again. */
export function QuestionDialog({question, isOpen, onHide}: QuestionDialogProps) {
  const {colors} = usePluginTheme()
  if (!question) return null
  const {title, content, confirm, cancel, onBack} = question
  const shape = {radius: 22, height: 44, fontSize: 16}
  const button = ({text, elementId, onPress}: AskedQuestion['confirm'], look: NoticeButton['look']): NoticeButton => ({
    label: text,
    look,
    elementId,
    width: cancel ? '47%' : '100%',
    onPress() {
      onHide()
      onPress?.()
    },
  })
  return (
    <Modal
      visible={isOpen}
      onRequestClose={() => {
        onHide()
        onBack?.()
      }}
    >
      <NoticeCard
        title={title}
        content={content}
        textColor={colors.c40}
        buttons={[
          ...(cancel ? [button(cancel, {...shape, fill: colors.c43, border: colors.c41, text: colors.c40})] : []),
          button(confirm, {...shape, fill: colors.c10, text: colors.c43}),
        ]}
      />
    </Modal>
  )
}
