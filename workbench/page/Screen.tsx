import type {CSSProperties} from 'react'
import {installedPlugins} from '../web/installedPlugins'
import {type FrameLayout, getFrameLayouts} from './getFrameLayouts'
import {HostPageWithViews} from './HostPageWithViews'
import {PlaceholderPage} from './PlaceholderPage'
import {usePhoneState} from './usePhoneState'
import {openWithSamples} from './workbench'

/** The phone's screen, with all open containers stacked on top of each other. */
export function Screen() {
  const containers = usePhoneState('containers')
  const {dark, system} = usePhoneState('settings')
  return (
    <div className={`screen ${dark ? 'dark' : ''}`}>
      <Home />
      {containers.map((container, index) => {
        if (container.context) return null
        const Page = container.pageWithViews ? HostPageWithViews : PlaceholderPage
        return <Page key={container.key} container={container} zIndex={index + 1} />
      })}
      {getFrameLayouts(containers).map(layout => (
        <Frame key={layout.name} layout={layout} isInFront={layout.level === containers.length} />
      ))}
      <div className={`status-bar ${system}`}>
        <span>9:41</span>
        <span className="battery" />
      </div>
    </div>
  )
}

/** Frame in which a plug-in's JS context runs. */
function Frame({layout, isInFront}: {layout: FrameLayout; isInFront: boolean}) {
  const {name, title, level, isSeeThrough, clip} = layout
  const classNames = [isSeeThrough && 'see-through', clip && 'cut', isInFront && 'front'].filter(Boolean)
  // The style sheet clips the frame to this path while no dialog is open.
  const clipPath = clip ? `path('${clip}')` : undefined
  return (
    <iframe
      name={name}
      title={title}
      src="/frame"
      className={classNames.join(' ')}
      style={{zIndex: level, '--views': clipPath} as CSSProperties}
    />
  )
}

/** Home screen of the phone, visible while no container is open. */
function Home() {
  return (
    <div className="home">
      <p>No page is open.</p>
      {Object.entries(installedPlugins).map(([module, {title, components}]) => (
        <button key={module} type="button" onClick={() => openWithSamples(module, Object.keys(components)[0] ?? '')}>
          {title}
        </button>
      ))}
    </div>
  )
}
