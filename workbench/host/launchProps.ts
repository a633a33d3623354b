import type {Container, Fields, Settings} from './types'

/** What the host hands a component when it opens it. */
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
