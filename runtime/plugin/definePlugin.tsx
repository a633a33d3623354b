import type {ComponentType} from 'react'
import {AppRegistry} from 'react-native'
import {setHostScheme} from '../bridge/hostScheme'
import {setRunningPlugin} from '../runningPlugin'
import {PluginRoot} from './PluginRoot'
import type {HostProps, PluginDeclaration} from './types'

export interface Plugin {
  /** Component that the host opens under each registered name. */
  Root: ComponentType<{component: string; hostProps: HostProps}>
}

/** Creates a plug-in from its declaration and registers its components with the host. */
export function definePlugin(declaration: PluginDeclaration): Plugin {
  setHostScheme(declaration.scheme)
  setRunningPlugin(declaration.bundle, declaration.reportMessages)
  const Root: Plugin['Root'] = props => <PluginRoot declaration={declaration} {...props} />
  for (const component of Object.keys(declaration.components)) {
    AppRegistry.registerComponent(component, () => hostProps => <Root component={component} hostProps={hostProps} />)
  }
  return {Root}
}

/** Maps each component to a first route of the same name. */
export const toSameNameRoutes = (names: string[]): Record<string, string> =>
  Object.fromEntries(names.map(name => [name, name]))
