import {noteLibrary} from '@app/runtime/noteLibrary'
import {useEffect} from 'react'
import {Image, type ImageProps} from 'react-native'

/** React Native's own `Image`, which caches remote images. */
export function CachedImage(props: ImageProps) {
  useEffect(() => noteLibrary('pictures'), [])
  return <Image {...props} />
}
