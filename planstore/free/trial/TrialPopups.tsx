import {NormalFreeActiveModal} from '../popups/NormalFreeActiveModal'
import {RetentionContinuePopup} from '../popups/RetentionContinuePopup'
import {RetentionExitPopupOne} from '../popups/RetentionExitPopupOne'
import {RetentionExitPopupTwo} from '../popups/RetentionExitPopupTwo'
import {PayPopup} from './PayPopup'
import {screen} from './useTrialPage'
import type {useTrialSteps} from './useTrialSteps'

interface TrialPopupsProps {
  steps: ReturnType<typeof useTrialSteps>
  freeDays: number
  /** What the chosen offer's grade gives. */
  rights: readonly unknown[]
  /** Takes the plain free plan. */
  onClaim(): void
}

/** What comes up over the page: the yearly trial, a last offer, or the payment. */
export function TrialPopups({steps, freeDays, rights, onClaim}: TrialPopupsProps) {
  const {popup, offer, yearly, close, leave, startYear} = steps
  return (
    <>
      {yearly && (
        <>
          <RetentionContinuePopup
            visible={popup === 'year'}
            offer={yearly}
            onClose={close}
            onStart={startYear}
            onDecline={steps.keepChoice}
          />
          <RetentionExitPopupOne
            visible={popup === 'exitWithBenefits'}
            offer={yearly}
            onClose={leave}
            onStart={startYear}
            onDecline={leave}
          />
        </>
      )}
      <RetentionExitPopupTwo
        visible={popup === 'exitWithTimeline'}
        onClose={leave}
        onStart={startYear}
        onDecline={leave}
      />
      <NormalFreeActiveModal
        visible={popup === 'plainFree'}
        freeDays={freeDays}
        onClose={close}
        onActivate={onClaim}
        onSkip={steps.giveUp}
      />
      {offer && (
        <PayPopup
          visible={popup === 'pay'}
          offer={offer}
          rights={rights}
          screen={screen}
          onClose={close}
          onPress={payAppId => steps.recordPress(offer, payAppId)}
          confirmPay={(payAppId, extras) => void steps.pay(offer, payAppId, extras)}
          {...steps.termsCallbacks}
        />
      )}
    </>
  )
}
