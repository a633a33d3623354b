import {track} from '@app/runtime/track'
import {useEffect} from 'react'
import {Image, type ImageProps} from 'react-native'

let isReported = false

/** The platform's picture view, which keeps remote pictures. Its first use in a plug-in is recorded. */
export function CachedImage(props: ImageProps) {
  useEffect(() => {
    if (isReported) return
    isReported = true
    track({
      event_id: 'f_rn_middleware',
      package_name: '@app/kits',
      api_name: 'react-native',
      version: '1.0.0',
      module: '',
    })
  }, [])
  return <Image {...props} />
}
