import {Touchable, type TouchableProps} from '@app/ui/Touchable'
import {StyleSheet} from 'react-native'

export interface CardProps extends TouchableProps {
  padding?: number
}

/** Card that stays white in dark mode. */
export const Card = ({padding = 15, style, ...rest}: CardProps) => (
  <Touchable {...rest} style={[styles.card, {padding}, style]} />
)

const styles = StyleSheet.create({card: {margin: 15, borderRadius: 10, backgroundColor: 'white'}})
