import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {getImage, type ImageName} from '../../core/images/getImage'

interface EmptyViewProps {
  name: ImageName
  text: string
  /** Width and height of the image. */
  size?: number
  /** Rendered below the text, such as a button. */
  children?: ReactNode
}

/** Placeholder for an empty list, with an image and a text. */
export function EmptyView({name, text, size = 100, children}: EmptyViewProps) {
  const {c41} = usePluginTheme().colors
  return (
    <View style={styles.empty}>
      <FastImage source={getImage(name)} resizeMode="contain" style={{width: size, height: size}} />
      <AppText size={14} color={c41} style={styles.text}>
        {text}
      </AppText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  empty: {alignItems: 'center', gap: 12, paddingVertical: 16},
  text: {textAlign: 'center'},
})
