import {useTheme} from '@app/kits/agent/theme'
import {findImage, getRemoteSourceUri, type ImageName} from '../../core/getRemoteSourceUri'

/** Returns the source of a remote image. In dark mode, the dark variant is used if there is one. */
export function useThemedImageSource(name: ImageName): {uri: string} {
  const {darkMode} = useTheme()
  const darkImage = darkMode ? findImage(`${name}_dark`) : undefined
  return darkImage ?? getRemoteSourceUri(name)
}
