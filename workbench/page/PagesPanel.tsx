import {appPages} from '../host/pages/appPages'
import {installedPlugins} from '../web/installedPlugins'
import {usePhoneState} from './usePhoneState'
import {openWithSamples} from './workbench'

const groups = {...installedPlugins, app: {title: 'Host app pages with embedded views', components: appPages}}

/** Panel for opening the plug-ins' components, and the host app's pages that embed some of them. */
export function PagesPanel() {
  const front = usePhoneState('containers').findLast(({pageKey}) => !pageKey)
  return (
    <div className="scroll">
      {Object.entries(groups).map(([module, {title, components}]) => (
        <div key={module} className="group">
          <h2>
            {title} <code>{module}</code>
          </h2>
          {Object.entries(components).map(([component, {title: label}]) => (
            <button
              key={component}
              type="button"
              className="row"
              aria-current={front?.module === module && front.component === component}
              onClick={() => openWithSamples(module, component)}
            >
              <span>{label}</span>
              <code>{component}</code>
            </button>
          ))}
        </div>
      ))}
    </div>
  )
}
