import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Overlay, type OverlayProps} from './Overlay'

export interface SheetProps extends Omit<OverlayProps, 'placement' | 'style'> {
  color: string
  /** Whether the sheet is attached to the bottom edge, with round corners only at the top. Otherwise it floats. */
  isAtEdge?: boolean | undefined
  /** Bottom safe area inset. */
  insetBottom?: number | undefined
  radius?: number | undefined
  /** Color of a short handle bar at the top. */
  handle?: string | undefined
  style?: StyleProp<ViewStyle>
}

/** A card that slides up from the bottom. */
export function Sheet({
  color,
  isAtEdge = false,
  insetBottom = 0,
  radius = 15,
  handle,
  style,
  children,
  ...overlay
}: SheetProps) {
  const edgeStyle = isAtEdge
    ? {borderTopLeftRadius: radius, borderTopRightRadius: radius, paddingBottom: insetBottom}
    : {borderRadius: radius, marginHorizontal: 12.5, marginBottom: 25 + insetBottom}
  return (
    <Overlay {...overlay} placement="bottom" style={[styles.card, {backgroundColor: color}, edgeStyle, style]}>
      {handle !== undefined && <View style={[styles.handle, {backgroundColor: handle}]} />}
      {children}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  card: {maxHeight: '80%'},
  handle: {alignSelf: 'center', width: 36, height: 4, marginVertical: 8, borderRadius: 2},
})
