import {Image} from '@app/kits/scene/appKit'
import {StyleSheet, View} from 'react-native'
import type {ActionItem} from '../../core/types'
import {getActionPropertiesList} from '../device/properties'
import {actionPicture} from './scenePicture'

/** What a scene does, in up to six small pictures. */
export function ActionPictures({actionList}: {actionList: readonly ActionItem[]}) {
  const settings = getActionPropertiesList(actionList)
  if (settings.length === 0) return null
  return (
    <View style={[styles.pictures, {width: settings.length * (SIZE + GAP) - GAP}]}>
      {settings.map((setting, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an action is its place
        <Image key={index} source={actionPicture(setting)} size={SIZE} />
      ))}
    </View>
  )
}

const SIZE = 21
const GAP = 6

// They move closer together where a small phone has no room for all.
const styles = StyleSheet.create({
  pictures: {flexDirection: 'row', justifyContent: 'space-between', maxWidth: '100%'},
})
