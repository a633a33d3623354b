import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useNavigation} from '@react-navigation/native'
import {startModule} from '../../core/bridge'
import {agentBundleConfig, viewerComponentNames} from '../../core/config'
import type {AgentNavigation, Routes} from '../../core/routes'
import {showOpenFailure} from '../../core/showOpenFailure'
import type {FileDownloadStatus} from '../../core/types'

const {moduleKey} = agentBundleConfig
const encodeAll = (texts: readonly string[] | undefined) => texts?.map(encodeURIComponent)

/**
 * Opens images, videos and files in their viewers: on Android as another screen, on iOS in a container of their own.
 */
export function useMediaViewer() {
  const navigation = useNavigation<AgentNavigation>()

  function open<Name extends keyof Routes>(route: Name, params: Routes[Name], component: string, ext: object) {
    if (isAndroid()) return navigation.navigate(route, params)
    startModule({moduleKey, moduleName: component, enter_from: moduleKey, ext}).catch(showOpenFailure)
  }

  return {
    /** `urls`: all images that the user can swipe through. */
    openImage(url = '', urls?: readonly string[]) {
      const ext = {outerImageURL: encodeURIComponent(url), ...(urls && {outerImageUrls: encodeAll(urls)})}
      open('ImagePage', {innerImageURL: url, ...(urls && {innerImageUrls: urls})}, viewerComponentNames.image, ext)
    },
    openVideo(url = '') {
      open('VideoPage', {innerVideoURL: url}, viewerComponentNames.video, {outerVideoURL: encodeURIComponent(url)})
    },
    openFile(file: FileDownloadStatus) {
      const [fileName, filePath, localPath] = [file.fileName, file.filePath, file.localPath].map(encodeURIComponent)
      open('OpenFile', file, viewerComponentNames.file, {openFileParams: {...file, fileName, filePath, localPath}})
    },
  }
}
