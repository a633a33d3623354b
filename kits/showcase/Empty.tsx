import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {TextOrElement} from '@app/ui/TextOrElement'
import type {ReactNode} from 'react'
import {type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Image} from '../common/Image'
import {EmptyIcon, NoNetworkIcon} from './icons'
import {Text} from './Text'
import {TouchableView} from './TouchableView'

export interface EmptyProps {
  /** "network" shows a fixed message for content that failed to load. */
  type?: 'network' | undefined
  image?: ImageSourcePropType | undefined
  /** A string, or an element that is rendered as is. */
  title?: ReactNode
  message?: string | undefined
  /** Called when the user taps anywhere in the view. */
  onPress?: (() => void) | undefined
  style?: StyleProp<ViewStyle>
}

/** Placeholder for content that is empty or failed to load. */
export function Empty({type, image, title, message, onPress, style}: EmptyProps) {
  const {colors} = usePluginTheme()
  if (type === 'network')
    return (
      <TouchableView onPress={onPress} style={[styles.area, style]}>
        <NoNetworkIcon />
        {/* This text is Chinese in every language, so it's always laid out LTR. */}
        <DirectedView rtl={false} style={styles.row}>
          <Text size={15} color={colors.c40}>
            网络不给力，轻触
          </Text>
          <Text size={15} color="#1146ff">
            重新加载
          </Text>
        </DirectedView>
        <Message text={message} />
      </TouchableView>
    )
  return (
    <TouchableView onPress={onPress} style={[styles.area, style]}>
      {image ? <Image source={image} style={styles.image} /> : <EmptyIcon />}
      <TextOrElement as={Text} size={15} color={colors.c40} style={styles.title}>
        {title}
      </TextOrElement>
      <Message text={message} />
    </TouchableView>
  )
}

const Message = ({text}: {text: string | undefined}) =>
  text ? (
    <Text size={13} color="#888">
      {text}
    </Text>
  ) : null

const styles = StyleSheet.create({
  area: {minHeight: 500, alignItems: 'center', justifyContent: 'center'},
  image: {width: 175, height: 168},
  row: {flexDirection: 'row'},
  title: {marginBottom: 7},
})
