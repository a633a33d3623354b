import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Pager} from '@app/ui/Pager'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

/** Looping carousel of benefit images. Restarts at the first image when the images change. */
export function FreeBenefitCarousel({images}: {images: RemoteImageSource[]}) {
  const {c10} = usePluginTheme().colors
  const width = useWindowDimensions().width - 40
  const height = (width * 198) / 335
  return (
    <Pager
      key={images.map(({uri}) => uri).join()}
      data={images}
      width={width}
      loop
      style={styles.pager}
      renderItem={source => <FastImage source={source} resizeMode="stretch" style={{width, height}} />}
      renderDots={currentIndex => (
        <View style={styles.dots}>
          {images.map(({uri}, index) => (
            <View
              key={uri}
              style={[styles.dot, {backgroundColor: c10}, index === currentIndex ? styles.current : styles.other]}
            />
          ))}
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  pager: {alignSelf: 'center'},
  dots: {flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: 10},
  dot: {height: 4, borderRadius: 2},
  current: {width: 14},
  other: {width: 4, opacity: 0.5},
})
