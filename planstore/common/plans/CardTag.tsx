import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'

interface CardTagProps {
  color: string
  background: string
  children: string
}

/** How a plan goes on, in the lower corner of its card: beside the last line, or below it where both don't fit. */
export const CardTag = ({color, background, children}: CardTagProps) => (
  <AppText size={11} color={color} style={[styles.tag, {backgroundColor: background}]}>
    {children}
  </AppText>
)

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-end',
    marginStart: 'auto',
    marginTop: 4,
    // It reaches into the card's padding.
    marginEnd: -15,
    marginBottom: -15,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
  },
})
