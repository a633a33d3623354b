import {Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type ImageSourcePropType, StyleSheet} from 'react-native'
import {useApp} from '../../core/appModel'
import {getVelariImageUri} from '../../core/images'

interface HomeModeEntryProps {
  image?: ImageSourcePropType
  title: string
  elementId: string
  onPress(): void
}

export function HomeModeEntry({image, title, elementId, onPress}: HomeModeEntryProps) {
  const {colors} = usePluginTheme()
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  return (
    <TouchableView elementId={elementId} onPress={onPress} style={[styles.row, {backgroundColor: colors.c54_50}]}>
      {image && <Image source={image} size={35} />}
      <Text style={styles.title}>{title}</Text>
      <Image source={getVelariImageUri('rightIcon')} size={20} style={imageFlipStyle} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 70, paddingHorizontal: 16, gap: 12, borderRadius: 10},
  title: {flex: 1},
})
