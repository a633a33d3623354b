import {StyleSheet} from 'react-native'
import {BottomBar} from './BottomBar'
import {ThemedButton} from './ThemedButton'

interface FootButtonProps {
  label: string
  elementId?: string
  onPress(): void
  shadow?: boolean
}

/** The foot of a page with one way on. */
export const FootButton = ({label, shadow = false, ...button}: FootButtonProps) => (
  <BottomBar shadow={shadow} needLinear={false} style={styles.foot}>
    <ThemedButton {...button}>{label}</ThemedButton>
  </BottomBar>
)

const styles = StyleSheet.create({foot: {paddingTop: 15}})
