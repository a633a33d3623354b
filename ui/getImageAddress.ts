import type {ImageSourcePropType} from 'react-native'

/** Returns the URL of a remote image or the ID of a bundled one, to recognize it in another source object. */
export const getImageAddress = (source: ImageSourcePropType | undefined): unknown =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : source
