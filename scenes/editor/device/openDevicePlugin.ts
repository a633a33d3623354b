import {startModule} from '../../core/bridge'
import {SCENES_PLUGIN_NAME} from '../../core/config'
import {saveEditorValues} from '../../core/editorStorage'
import type {DeviceAction, DeviceRecord} from '../../core/types'
import {parsePluginLink} from './parsePluginLink'

/** Opens a device's own plug-in to configure a new action. That plug-in sends the result to the editor. */
export async function openDevicePlugin(device: DeviceRecord, link: string): Promise<void> {
  await saveEditorValues({selectedPanelInfo: device})
  const plugin = parsePluginLink(link)
  if (!plugin) throw new Error('The device link has no plug-in')
  const {productId, deviceId} = device
  await startModule({
    ...plugin,
    ext: {
      productId,
      deviceId,
      intelligenceOperationType: 'action',
      intelligencEditType: 'add',
      intelligenceType: 'autoCo',
      intelligenceFrom: SCENES_PLUGIN_NAME,
    },
  })
}

/** Edits an existing action in the device's own plug-in, which sends the result to the editor. */
export async function editInDevicePlugin(action: DeviceAction): Promise<void> {
  const {productId, entityId, entityName, icon, properties} = action
  // The plug-in doesn't return the name and icon, so `useItemResults` reads them from storage.
  await saveEditorValues({selectedPanelInfo: {name: entityName, icon}})
  await startModule({
    mk: `${productId}-Middle`,
    mn: String(productId),
    ext: {
      productId,
      deviceId: entityId,
      cmd: properties.command,
      intelligenceOperationType: 'action',
      intelligencEditType: 'edit',
      intelligenceType: 'oneEx',
      intelligenceFrom: SCENES_PLUGIN_NAME,
    },
  })
}
