import {startModule} from '../../core/bridge'
import {SCENES_PLUGIN_NAME} from '../../core/config'
import {saveEditorValues} from '../../core/editorStorage'
import type {DeviceRecord} from '../../core/types'
import {parsePluginLink} from './parsePluginLink'

/** Opens a device's own plug-in to configure an action. That plug-in sends the result to the editor. */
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
