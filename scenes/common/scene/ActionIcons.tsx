import {Image} from '@app/kits/scene/appKit'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {StyleSheet, View} from 'react-native'
import type {ActionItem} from '../../core/types'
import {getActionPropertiesList} from '../device/properties'
import {getActionIcon} from './getSceneImage'

/** Up to six small images that show what a scene does. */
export function ActionIcons({actionList}: {actionList: readonly ActionItem[]}) {
  const images = getActionPropertiesList(actionList).map(getActionIcon).filter(isDefined)
  if (images.length === 0) return null
  return (
    <View style={[styles.images, {width: images.length * (SIZE + GAP) - GAP}]}>
      {images.map((image, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: images are identified by their position
        <Image key={index} source={image} size={SIZE} />
      ))}
    </View>
  )
}

const SIZE = 21
const GAP = 6

// The images move closer together if they don't all fit on a small phone.
const styles = StyleSheet.create({
  images: {flexDirection: 'row', justifyContent: 'space-between', maxWidth: '100%'},
})
