import {type CSSProperties, useState, useSyncExternalStore} from 'react'
import {FaultsPanel} from './FaultsPanel'
import {LogPanel} from './LogPanel'
import {MessagesPanel} from './MessagesPanel'
import {PagesPanel} from './PagesPanel'
import {PaymentsPanel} from './PaymentsPanel'
import {Screen} from './Screen'
import {SettingsPanel} from './SettingsPanel'
import {phone} from './workbench'

const panels = {
  Pages: PagesPanel,
  Settings: SettingsPanel,
  Messages: MessagesPanel,
  Faults: FaultsPanel,
  Payments: PaymentsPanel,
}

const SCREEN_HEIGHT = 844
/** Height of the phone's frame, the back button and the margins. */
const HEIGHT_AROUND_SCREEN = 110

/** Page with the simulated phone, its control panels and its log. */
export function WorkbenchPage() {
  const [shown, setShown] = useState<keyof typeof panels>('Pages')
  const Panel = panels[shown]
  const height = useSyncExternalStore(subscribeToResize, () => innerHeight)
  const scale = Math.min(1, (height - HEIGHT_AROUND_SCREEN) / SCREEN_HEIGHT)
  return (
    <main style={{'--scale': scale} as CSSProperties}>
      <section className="device" aria-label="Phone">
        <div className="body">
          <Screen />
        </div>
        <button type="button" onClick={phone.back}>
          Back
        </button>
      </section>
      <section className="panel">
        <nav>
          {Object.keys(panels).map(name => (
            <button
              key={name}
              type="button"
              aria-pressed={name === shown}
              onClick={() => setShown(name as keyof typeof panels)}
            >
              {name}
            </button>
          ))}
        </nav>
        <Panel />
      </section>
      <LogPanel />
    </main>
  )
}

function subscribeToResize(changed: () => void) {
  addEventListener('resize', changed)
  return () => removeEventListener('resize', changed)
}
