import type {Container} from '../host/types'
import {JsonView} from './JsonView'
import {phone} from './workbench'

/**
 * Placeholder for a page that isn't part of this project. Shows the page's launch parameters and the choices that the
 * user would have there.
 */
export function PlaceholderPage({container, zIndex}: {container: Container; zIndex: number}) {
  const {key, module, component, params, choices = []} = container
  // Leave out `ext`, because `extendParam` contains the same.
  const {ext, ...shownParams} = params
  const {url} = shownParams
  const link = typeof url === 'string' && /^https?:/.test(url) ? url : undefined
  return (
    <section className="host-page" style={{zIndex}} aria-label={component}>
      <h2>{module ? `${module}/${component}` : component}</h2>
      <p>{module ? 'Placeholder for a page of another plug-in' : 'Placeholder for a page of the host app'}</p>
      {Object.keys(shownParams).length > 0 && <JsonView value={shownParams} />}
      {link && (
        <a href={link} target="_blank" rel="noreferrer">
          Open in a new tab
        </a>
      )}
      {choices.map(({label, choose}) => (
        <button key={label} type="button" className="main" onClick={choose}>
          {label}
        </button>
      ))}
      <button type="button" onClick={() => phone.close(key)}>
        Close
      </button>
    </section>
  )
}
