import type {Container, Fields, Settings} from './types'

/** Returns the props that the host passes to a component when opening it. */
export function launchProps(container: Container, {dark}: Settings): Fields {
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
  }
}

/** Returns the launch parameters as callers send them, with `ext` under both names that hosts use. */
export function launchFields(ext: unknown, fields?: Fields): Fields {
  const text = typeof ext === 'string' ? ext : JSON.stringify(ext)
  return {...fields, ...(text ? {extendParam: text, ext: text} : {})}
}
