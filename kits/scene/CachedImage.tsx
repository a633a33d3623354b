import {trackLibraryUse} from '@app/runtime/trackLibraryUse'
import {useEffect} from 'react'
import {Image, type ImageProps} from 'react-native'

/** React Native's own `Image`, which already caches remote images. Its first use is reported to analytics. */
export function CachedImage(props: ImageProps) {
  useEffect(() => trackLibraryUse('images'), [])
  return <Image {...props} />
}
