import type {Container, Fields, PhoneSettings} from './types'

/** Returns the props that the host passes to a component when opening it. */
export function buildLaunchProps(container: Container, {dark}: PhoneSettings): Fields {
  const {key, component, params, openedAt} = container
  return {
    moduleName: component,
    enter_from: 'workbench',
    ...params,
    containerKey: key,
    ext_dark_mode: dark ? 'dark' : 'light',
    languagePath: '',
    passName: 'cache',
    downLoadTimeMillis: 0,
    base_start_ms: openedAt,
    base_end_ms: openedAt,
    rnViewStartTime: openedAt,
  }
}

/** Returns a container's launch parameters, with `ext` as a string under both names that hosts use for it. */
export function buildLaunchParams(ext: unknown, fields?: Fields): Fields {
  const text = typeof ext === 'string' ? ext : JSON.stringify(ext)
  if (!text) return {...fields}
  return {...fields, extendParam: text, ext: text}
}
