import {noteLibrary} from '@app/runtime/noteLibrary'
import {useEffect} from 'react'
import {Image, type ImageProps} from 'react-native'

/** The platform's picture view, which keeps remote pictures. */
export function CachedImage(props: ImageProps) {
  useEffect(() => noteLibrary('pictures'), [])
  return <Image {...props} />
}
