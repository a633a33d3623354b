import type {Container} from '../host/types'
import {plugins} from '../web/plugins'
import {HostPage} from './HostPage'
import {usePhone} from './usePhone'
import {phone} from './workbench'

/** The phone's own screen: its pages lie on top of each other, the one in front last. */
export function Screen() {
  const containers = usePhone('containers')
  const {dark, system} = usePhone('settings')
  const frames = new Map<string, {place: number; container: Container}>()
  containers.forEach((container, place) => {
    if (container.context) frames.set(container.context, {place, container})
  })
  // A frame that is moved among its neighbours loads anew: they stand by name, and the z-index brings them forward.
  const inOrder = [...frames].sort(([one], [other]) => one.localeCompare(other))
  return (
    <div className={`screen ${dark ? 'dark' : ''}`}>
      <Home />
      {containers.map((container, place) =>
        container.context ? null : <HostPage key={container.key} container={container} place={place + 1} />,
      )}
      {inOrder.map(([name, {place, container}]) => (
        <iframe
          key={name}
          name={name}
          title={`${container.module} ${container.component}`}
          src="/frame"
          className={container.popup ? 'popup' : ''}
          style={{zIndex: place + 1}}
        />
      ))}
      <div className={`status-bar ${system}`}>
        <span>9:41</span>
        <span className="battery" />
      </div>
    </div>
  )
}

/** What the phone shows while no page is open. */
function Home() {
  return (
    <div className="home">
      <p>No page is open.</p>
      {Object.entries(plugins).map(([module, {title, components}]) => (
        <button
          key={module}
          type="button"
          onClick={() => phone.open({module, component: Object.keys(components)[0] ?? ''})}
        >
          {title}
        </button>
      ))}
    </div>
  )
}
