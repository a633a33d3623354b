import {isMainland} from '@app/runtime/edition/edition'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {AppTextProps} from '@app/ui/AppText'
import {DirectedView} from '@app/ui/DirectedView'
import {Touchable, type TouchableProps} from '@app/ui/Touchable'
import type {ReactNode} from 'react'
import {type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet, View} from 'react-native'
import {Image} from '../common/Image'
import {Avatar} from './Avatar'
import {getChildrenText} from './getChildrenText'
import {inlineImages} from './inlineImages'
import {Text} from './Text'

export interface ListItemProps extends TouchableProps {
  /** Shown at the end of the row: a string or number on a single line, or an element that is rendered as is. */
  extra?: ReactNode
  /** If truthy, `extra` isn't shown. Despite its name, this value is never shown either. */
  multiExtra?: unknown
  /** Image before the title. */
  source?: ImageSourcePropType | undefined
  avatarStyle?: StyleProp<ImageStyle>
  /** Element at the start of the row. */
  iconNode?: ReactNode
  arrow?: 'right' | 'none' | undefined
  noDivider?: boolean | undefined
}

/** List row that shows text children as its title. It isn't mirrored for RTL languages. */
export function ListItem({
  children,
  extra,
  multiExtra: hidesExtra,
  source,
  avatarStyle,
  iconNode,
  arrow = 'right',
  noDivider,
  style,
  ...rest
}: ListItemProps) {
  const {colors} = usePluginTheme()
  return (
    <Touchable {...rest} style={[{height: isMainland() ? 80 : 70, backgroundColor: colors.c43}, style]}>
      <DirectedView rtl={false} style={styles.row}>
        {iconNode}
        {source && <Avatar source={source} size={45} style={[styles.avatar, avatarStyle]} />}
        <View style={[styles.body, !noDivider && {borderBottomWidth: 0.5, borderColor: colors.c113}]}>
          <TextOrOther style={styles.title}>{children}</TextOrOther>
          {!hidesExtra && (
            <TextOrOther numberOfLines={1} size={14} color={colors.c41} style={styles.extra}>
              {extra}
            </TextOrOther>
          )}
          {arrow === 'right' && (
            <Image
              source={isMainland() ? inlineImages.arrRightMainLand : inlineImages.arrRight}
              style={[styles.arrow, isMainland() && styles.mainlandArrow]}
            />
          )}
        </View>
      </DirectedView>
    </Touchable>
  )
}

/** Shows strings and numbers as one text in the given style, and any other children as they are. */
function TextOrOther({children, ...textProps}: AppTextProps) {
  const text = getChildrenText(children)
  if (text === undefined) return children
  return <Text {...textProps}>{text}</Text>
}

const styles = StyleSheet.create({
  row: {flex: 1, flexDirection: 'row', alignItems: 'center'},
  avatar: {marginLeft: 15, marginRight: 10, marginVertical: 16},
  body: {flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center'},
  title: {flex: 1, marginLeft: 15, textAlign: 'left'},
  extra: {maxWidth: 200, marginRight: 15, textAlign: 'right'},
  arrow: {width: 4, height: 8, marginRight: 20},
  mainlandArrow: {width: 20, height: 20},
})
