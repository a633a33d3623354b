import {t} from '@app/runtime/i18n/t'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {useState} from 'react'
import {openEmailBinding} from '../../core/bridge'
import type {DialogQuestion} from '../../core/containers'
import {QuestionDialog} from './QuestionDialog'
import {useRegisterDialog} from './useRegisterDialog'

const buildBindEmailQuestion = (): DialogQuestion => ({
  title: t('commont.tip.text'),
  content: t('device.third.content'),
  conFirmText: t('button.bind'),
  cancelText: t('button.cancel'),
  cancelId: 'vipStrategyGlobalNoEmail_cancel_099e53',
  confirmId: 'vipStrategyGlobalNoEmail_confirm_0bcae4',
  onConfirm: () => void openEmailBinding().catch(showOpenFailure),
})

const buildUnusedPlanQuestion = (): DialogQuestion => ({
  title: t('commont.tip.text'),
  content: t('inventory.has.tip'),
  conFirmText: t('button.enabel'),
  cancelText: t('button.buy'),
  cancelId: 'vipStrategyGlobalUnused_cancel_ff7746',
  confirmId: 'vipStrategyGlobalUnused_confirm_e314bd',
})

/**
 * Dialogs that may appear before a purchase: one asks for an email address, the other suggests an existing plan that
 * has room.
 */
export function PreCheckModal() {
  const [questions, setQuestions] = useState<{noEmail?: DialogQuestion; unused?: DialogQuestion}>({})
  const [open, setOpen] = useState({noEmail: false, unused: false})

  function ask(name: keyof typeof open, question: DialogQuestion) {
    setQuestions(questions => ({...questions, [name]: question}))
    setOpen(open => ({...open, [name]: true}))
  }
  useRegisterDialog('preCheck', () => ({
    openThirdAccoundModal: question => ask('noEmail', {...buildBindEmailQuestion(), ...question}),
    openUnusedCheckModal: question => ask('unused', {...buildUnusedPlanQuestion(), ...question}),
  }))

  return (['noEmail', 'unused'] as const).map(name => (
    <QuestionDialog
      key={name}
      question={questions[name]}
      isOpen={open[name]}
      onHide={() => setOpen(open => ({...open, [name]: false}))}
    />
  ))
}
