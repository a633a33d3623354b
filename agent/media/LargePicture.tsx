import {navigationBarHeight} from '@app/ui/metrics'
import {named} from '@app/ui/named'
import {Spinner} from '@app/ui/Spinner'
import {spoken} from '@app/ui/spoken'
import {Image, useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {fitContainer, useImageResolution} from 'react-native-zoom-toolkit'
import {getRemoteSourceUri} from '../core/getRemoteSourceUri'

/** A picture as large as the page below its header allows. */
export function LargePicture({uri}: {uri: string}) {
  const {width, height} = useWindowDimensions()
  const {top} = useSafeAreaInsets()
  const {isFetching, resolution} = useImageResolution({uri})
  if (isFetching) return <Spinner color="white" size={26} />
  const ratio = resolution ? resolution.width / resolution.height : 1
  const size = fitContainer(ratio, {width, height: height - top - navigationBarHeight})
  return (
    <Image
      source={resolution ? {uri} : getRemoteSourceUri().mobile_common_defaultpic}
      {...named(spoken('picture'))}
      style={size}
    />
  )
}
