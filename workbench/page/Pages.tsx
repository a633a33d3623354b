import {appPages} from '../host/pages/appPages'
import {plugins} from '../web/plugins'
import {usePhone} from './usePhone'
import {openListed} from './workbench'

const groups = {...plugins, app: {title: 'Pages of the app with views', components: appPages}}

/**
 * Panel that lists all components of the plug-ins and the host pages that contain several of them. A tap opens an
 * entry.
 */
export function Pages() {
  const front = usePhone('containers').findLast(({page}) => !page)
  return (
    <div className="scroll">
      {Object.entries(groups).map(([module, {title, components}]) => (
        <div key={module} className="group">
          <h2>
            {title} <code>{module}</code>
          </h2>
          {Object.entries(components).map(([component, {title: opens}]) => (
            <button
              key={component}
              type="button"
              className="row"
              aria-current={front?.module === module && front.component === component}
              onClick={() => openListed(module, component)}
            >
              <span>{opens}</span>
              <code>{component}</code>
            </button>
          ))}
        </div>
      ))}
    </div>
  )
}
