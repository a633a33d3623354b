import type {TouchableProps} from '@app/ui/createTouchable'
import {StyleSheet} from 'react-native'
import {TouchableView} from './TouchableView'

export interface CardProps extends TouchableProps {
  padding?: number
}

/** Stays white in dark mode. */
export const Card = ({padding = 15, style, ...rest}: CardProps) => (
  <TouchableView {...rest} style={[styles.card, {padding}, style]} />
)

const styles = StyleSheet.create({card: {margin: 15, borderRadius: 10, backgroundColor: 'white'}})
