import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet} from 'react-native'

interface CornerBadgeProps {
  text: string
  color: string
  background: readonly string[]
  top: number
}

/** Badge for the price or a free trial, at the top of a card on the side where its text starts. */
export const CornerBadge = ({text, color, background, top}: CornerBadgeProps) => (
  <Gradient colors={background} angle={90} style={[styles.badge, {top}]}>
    <AppText size={11} color={color} numberOfLines={1} style={styles.text}>
      {text}
    </AppText>
  </Gradient>
)

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    start: 0,
    zIndex: 10,
    height: 16,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  text: {lineHeight: 14},
})
