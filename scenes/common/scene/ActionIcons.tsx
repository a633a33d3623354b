import {Image} from '@app/kits/scene/appKit'
import {StyleSheet, View} from 'react-native'
import type {ActionItem} from '../../core/types'
import {getActionPropertiesList} from '../device/properties'
import {getActionIcon} from './getSceneImage'

/** Up to six small images that show what a scene does. */
export function ActionIcons({actionList}: {actionList: readonly ActionItem[]}) {
  const pictures = getActionPropertiesList(actionList).flatMap(setting => getActionIcon(setting) ?? [])
  if (pictures.length === 0) return null
  return (
    <View style={[styles.pictures, {width: pictures.length * (SIZE + GAP) - GAP}]}>
      {pictures.map((picture, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: images are identified by their position
        <Image key={index} source={picture} size={SIZE} />
      ))}
    </View>
  )
}

const SIZE = 21
const GAP = 6

// The images move closer together if they don't all fit on a small phone.
const styles = StyleSheet.create({
  pictures: {flexDirection: 'row', justifyContent: 'space-between', maxWidth: '100%'},
})
