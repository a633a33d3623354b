import {Image, Text} from '@app/kits/scene/appKit'
import {StyleSheet, View} from 'react-native'
import {ActionIcons} from '../../common/scene/ActionIcons'
import {getSceneImage} from '../../common/scene/getSceneImage'
import type {SceneInfo} from '../../core/types'

/** Image and name of a scene, with up to six small icons for its actions. */
export function SceneCardContent({item}: {item: SceneInfo}) {
  return (
    <View style={styles.face}>
      <Image source={getSceneImage(item.picture)} size={35} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {item.name}
        </Text>
        <ActionIcons actionList={item.actionList} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  face: {flexDirection: 'row', alignItems: 'center', paddingStart: 16, gap: 12},
  texts: {flex: 1, gap: 3},
  // Leaves room for two lines and the action icons, without cutting off accents in any script.
  name: {lineHeight: 22, fontWeight: 'bold'},
})
