import {useImageHeightRatio} from '@app/ui/useImageHeightRatio'
import {type ReactNode, use} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {RefreshContext} from '../common/RefreshContext'
import {RemoteImage} from '../common/RemoteImage'

/** Image as wide as the window, in its original aspect ratio. Its height is 0 until the ratio is known. */
export function FullWidthImage({uri, children}: {uri: string; children?: ReactNode}) {
  const {width} = useWindowDimensions()
  const refresh = use(RefreshContext)
  const heightRatio = useImageHeightRatio({uri}, refresh)
  return (
    <View style={[styles.place, {height: width * heightRatio}]}>
      <RemoteImage uri={uri} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({place: {width: '100%', overflow: 'hidden'}})
