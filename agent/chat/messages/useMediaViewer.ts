import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useNavigation} from '@react-navigation/native'
import {startModule} from '../../core/bridge'
import {agentBundleConfig, viewerComponentNames} from '../../core/config'
import type {AgentNavigation} from '../../core/routes'
import {showOpenFailure} from '../../core/showOpenFailure'
import type {FileDownloadStatus} from '../../core/types'
import {toFileLaunch, toImageLaunch, toVideoLaunch} from '../../core/viewerParams'

const {moduleKey} = agentBundleConfig

/**
 * Opens images, videos and files in their viewers: on Android as another screen, on iOS in a container of their own.
 */
export function useMediaViewer() {
  const navigation = useNavigation<AgentNavigation>()
  return {
    /** `urls`: all images that the user can swipe through. */
    openImage(url = '', urls?: readonly string[]) {
      const params = {innerImageURL: url, innerImageUrls: urls}
      if (isAndroid()) navigation.navigate('ImagePage', params)
      else openContainer(viewerComponentNames.image, toImageLaunch(params))
    },
    openVideo(url = '') {
      const params = {innerVideoURL: url}
      if (isAndroid()) navigation.navigate('VideoPage', params)
      else openContainer(viewerComponentNames.video, toVideoLaunch(params))
    },
    openFile(file: FileDownloadStatus) {
      if (isAndroid()) navigation.navigate('OpenFile', file)
      else openContainer(viewerComponentNames.file, toFileLaunch(file))
    },
  }
}

function openContainer(component: string, launch: BridgeParams): void {
  startModule({moduleKey, moduleName: component, enter_from: moduleKey, ext: launch}).catch(showOpenFailure)
}
