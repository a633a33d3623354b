import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import type {ReactNode} from 'react'
import {type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Image} from '../common/Image'
import {EmptyIcon, NoNetworkIcon} from './icons'
import {Text} from './Text'
import {TouchableView} from './TouchableView'

export interface EmptyProps {
  /** A page that failed to load, with words of its own. */
  type?: 'network' | undefined
  image?: ImageSourcePropType | undefined
  /** A text, or an element that is drawn unchanged. */
  title?: ReactNode
  message?: string | undefined
  /** On any place of it. */
  onPress?: (() => void) | undefined
  style?: StyleProp<ViewStyle>
}

/** Stands in place of content that is missing. */
export function Empty({type, image, title, message, onPress, style}: EmptyProps) {
  const {colors} = usePluginTheme()
  if (type === 'network')
    return (
      <TouchableView onPress={onPress} style={[styles.area, style]}>
        <NoNetworkIcon />
        {/* Chinese on every phone, so it never runs from right to left. */}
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
      {image ? <Image source={image} style={styles.picture} /> : <EmptyIcon />}
      {typeof title === 'string' ? (
        <Text size={15} color={colors.c40} style={styles.title}>
          {title}
        </Text>
      ) : (
        title
      )}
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
  picture: {width: 175, height: 168},
  row: {flexDirection: 'row'},
  title: {marginBottom: 7},
})
