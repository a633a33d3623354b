/*
 * Registers two questions under the name `preCheck`, each with its own state from `useQuestion`,
 * so opening one leaves the other's content alone. A caller passes only what differs from the
 * default question.
 */
import {t} from '@app/runtime/i18n/t'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {openEmailBinding} from '../../core/bridge'
import type {DialogQuestion} from '../../core/containers'
import {QuestionDialog} from './QuestionDialog'
import {useQuestion} from './useQuestion'
import {useRegisterDialog} from './useRegisterDialog'

/**
 * A function rather than a constant, so `t` runs each time the dialog opens, not when the module
 * loads.
 */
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
  const emailQuestion = useQuestion()
  const unusedPlanQuestion = useQuestion()
  useRegisterDialog('preCheck', () => ({
    // The caller's fields are spread last and win: passing just `onConfirm` replaces the email
    // binding but keeps the texts and ids.
    openThirdAccoundModal: question => emailQuestion.ask({...buildBindEmailQuestion(), ...question}),
    openUnusedCheckModal: question => unusedPlanQuestion.ask({...buildUnusedPlanQuestion(), ...question}),
  }))
  return (
    <>
      <QuestionDialog {...emailQuestion.dialogProps} />
      <QuestionDialog {...unusedPlanQuestion.dialogProps} />
    </>
  )
}
