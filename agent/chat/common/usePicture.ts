import {useTheme} from '@app/kits/agent/theme'
import {getRemoteSourceUri, type PictureName} from '../../core/getRemoteSourceUri'

/** Returns the source of a remote image, in dark mode that of its dark variant if there is one. */
export function usePicture(name: PictureName): {uri: string} {
  const {darkMode} = useTheme()
  const pictures = getRemoteSourceUri()
  const dark: {uri: string} | undefined = darkMode ? pictures[`${name}_dark` as PictureName] : undefined
  return dark ?? pictures[name]
}
