import {useTheme} from '@app/kits/agent/theme'
import {getRemoteSourceUri, type ImageName} from '../../core/getRemoteSourceUri'

/** Returns the source of a remote image. In dark mode, the dark variant is used if there is one. */
export function useThemedImageSource(name: ImageName): {uri: string} {
  const {darkMode} = useTheme()
  const images = getRemoteSourceUri()
  const dark: {uri: string} | undefined = darkMode ? images[`${name}_dark` as ImageName] : undefined
  return dark ?? images[name]
}
