import {naturalSize} from '@app/ui/naturalSize'
import {type ReactNode, useEffect, useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {LogoPicture} from '../common/LogoPicture'

/** As wide as the window, and as high as the picture's own proportions ask; without height until they are known. */
export function WidePicture({uri, children}: {uri: string; children?: ReactNode}) {
  const {width} = useWindowDimensions()
  const [measured, setMeasured] = useState({uri: '', ratio: 0})
  useEffect(() => {
    naturalSize({uri}, (width, height) => setMeasured({uri, ratio: width > 0 ? height / width : 0}))
  }, [uri])
  return (
    <View style={[styles.place, {height: measured.uri === uri ? width * measured.ratio : 0}]}>
      <LogoPicture uri={uri} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({place: {width: '100%', overflow: 'hidden'}})
