import {plugins} from '../web/plugins'
import {usePhone} from './usePhone'
import {phone} from './workbench'

/** Every page that a plug-in registers, to open with a tap. */
export function Pages() {
  const front = usePhone('containers').at(-1)
  return (
    <div className="scroll">
      {Object.entries(plugins).map(([module, {title, components}]) => (
        <div key={module} className="group">
          <h2>
            {title} <code>{module}</code>
          </h2>
          {Object.entries(components).map(([component, {title: opens, ext}]) => (
            <button
              key={component}
              type="button"
              className="row"
              aria-current={front?.module === module && front.component === component}
              onClick={() => phone.open({module, component, ext})}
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
