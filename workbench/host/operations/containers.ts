import {parseNestedJson} from '../parseHostCall'
import type {Operation, OperationContext} from './types'

/**
 * Module keys that the host swaps in the mainland edition, where the smart scenes open under `VADavidivoriv` instead of
 * their usual key.
 */
const mainlandModuleKeys: Record<string, string> = {
  VADavidivoriv: 'ZadudidarazUrede',
  ZadudidarazUrede: 'VADavidivoriv',
}

/** Opens a container. Callers may use either of two names for the module, the component and the launch parameters. */
function openContainer(params: Record<string, string>, {phone}: OperationContext, {popup = false} = {}) {
  const {mk, moduleKey, mn, moduleName, ext, extendParam, ...fields} = params
  const requestedModule = moduleKey ?? mk ?? ''
  const isMainland = phone.state.settings.edition === 'mainland'
  const mainlandModule = isMainland ? mainlandModuleKeys[requestedModule] : undefined
  phone.open({
    module: mainlandModule ?? requestedModule,
    component: moduleName ?? mn ?? '',
    ext: extendParam ?? ext,
    fields,
    popup,
  })
}

const closeContainer: Operation = ({containerKey}, {phone, caller}) => phone.close(containerKey || caller?.key)

export const containers: Record<string, Operation> = {
  'common/startModule': openContainer,
  'common/pushRNContainer': openContainer,
  'common/showRNPopView': (params, context) => openContainer(params, context, {popup: true}),
  'common/exitRnContainer': closeContainer,
  'rn/exitApp': closeContainer,
  'agent/dismiss': closeContainer,
  'go/home': (_params, {phone}) => phone.closeAll(),
  'common/APPGoHome': (_params, {phone}) => phone.closeAll(),
  'rn/notice': ({eventType = '', data}, {phone}) => phone.send(eventType, parseNestedJson(data)),
}
