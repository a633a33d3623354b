import {useTheme} from '@app/kits/agent/theme'
import {getRemoteSourceUri, type PictureName} from '../../core/getRemoteSourceUri'

/** A remote picture, in its dark form where there is one. */
export function usePicture(name: PictureName): {uri: string} {
  const {darkMode} = useTheme()
  const pictures = getRemoteSourceUri()
  const dark: {uri: string} | undefined = darkMode ? pictures[`${name}_dark` as PictureName] : undefined
  return dark ?? pictures[name]
}
