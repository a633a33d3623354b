import {reportError} from '@app/runtime/errors/reportError'
import {isAndroid} from '@app/runtime/isAndroid'
import {type NavigationProp, type ParamListBase, useNavigation} from '@react-navigation/native'
import {agentBundleConfig, viewers} from '../core/agentBundleConfig'
import {startModule} from '../core/bridge'

const {moduleKey} = agentBundleConfig
const encodeAll = (texts: readonly string[] | undefined) => texts?.map(encodeURIComponent)

/** A file of an answer, as far as it has come. */
export interface FileDownloadStatus {
  status: 'unknow' | 'loading' | 'success' | 'fail'
  /** Its address. */
  filePath: string
  fileName: string
  /** A MIME type or an extension. */
  fileType: string
  /** In bytes. */
  fileSize: number
  /** Where it is stored; empty before. */
  localPath: string
}

/** Opens pictures, videos and files large: Android shows a further screen, iOS a page of the host's. */
export function useViewer() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()

  function open(route: string, params: object, component: string, ext: object) {
    if (isAndroid()) return navigation.navigate(route, params)
    startModule({moduleKey, moduleName: component, enter_from: moduleKey, ext}).catch(reportError)
  }

  return {
    /** With `urls` the user can go on to the other pictures. */
    openImage(url = '', urls?: readonly string[]) {
      const ext = {outerImageURL: encodeURIComponent(url), ...(urls && {outerImageUrls: encodeAll(urls)})}
      open('ImagePage', {innerImageURL: url, ...(urls && {innerImageUrls: urls})}, viewers.image, ext)
    },
    openVideo(url = '') {
      open('VideoPage', {innerVideoURL: url}, viewers.video, {outerVideoURL: encodeURIComponent(url)})
    },
    openFile(file: FileDownloadStatus) {
      const [fileName, filePath, localPath] = [file.fileName, file.filePath, file.localPath].map(encodeURIComponent)
      open('OpenFile', file, viewers.file, {openFileParams: {...file, fileName, filePath, localPath}})
    },
  }
}
