import {RootContext} from '@app/runtime/plugin/useRoot'
import {removeContainer, setContainerInFront} from '@app/ui/containers'
import {OverlayContext} from '@app/ui/OverlayContext'
import {OverlayHost} from '@app/ui/OverlayHost'
import {render, screen} from '@testing-library/react'
import {useContext, useSyncExternalStore} from 'react'
import {expect, test} from 'vitest'
import {hasLoadingOverlay, subscribeToLoadingOverlays} from './loading'
import {useLoadingOverlay} from './useLoadingOverlay'

function Screen() {
  useLoadingOverlay(true)
  const container = useContext(OverlayContext)?.container
  return useSyncExternalStore(subscribeToLoadingOverlays, () => hasLoadingOverlay(container, 'result'))
    ? 'covered'
    : 'free'
}
const Below = ({isInFront}: {isInFront: boolean}) => (
  <RootContext value={{key: '', component: '', hostProps: {}, params: {}, isInFront, exit() {}}}>
    <OverlayHost isInFront={isInFront}>
      <Screen />
    </OverlayHost>
  </RootContext>
)

test('shows the loading overlay on a screen that was rendered behind a payment once the payment has closed', () => {
  const payment = Symbol('payment')
  setContainerInFront(payment, true)
  const {rerender} = render(<Below isInFront={false} />)
  expect(screen.getByText('free')).toBeTruthy()
  removeContainer(payment)
  rerender(<Below isInFront />)
  expect(screen.getByText('covered')).toBeTruthy()
})
