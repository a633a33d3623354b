import {RootContext} from '@app/runtime/plugin/useRoot'
import {OverlayContext} from '@app/ui/OverlayContext'
import {OverlayHost} from '@app/ui/OverlayHost'
import {closePage, showPage} from '@app/ui/pages'
import {render, screen} from '@testing-library/react'
import {useContext, useSyncExternalStore} from 'react'
import {expect, test} from 'vitest'
import {hasLoadingOverlay, subscribeToLoadingOverlays} from './loading'
import {useLoadingOverlay} from './useLoadingOverlay'

function Screen() {
  useLoadingOverlay(true)
  const page = useContext(OverlayContext)?.page
  return useSyncExternalStore(subscribeToLoadingOverlays, () => hasLoadingOverlay(page, 'result')) ? 'covered' : 'free'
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
  showPage(payment, true)
  const {rerender} = render(<Below isInFront={false} />)
  expect(screen.getByText('free')).toBeTruthy()
  closePage(payment)
  rerender(<Below isInFront />)
  expect(screen.getByText('covered')).toBeTruthy()
})
