import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {BottomBar} from './BottomBar'
import {ThemedButton} from './ThemedButton'

interface FooterButtonProps {
  label: string
  elementId?: string
  onPress(): void
  /** Rendered above the button. */
  children?: ReactNode
}

/** Footer with a single button. */
export const FooterButton = ({label, children, ...button}: FooterButtonProps) => (
  <BottomBar shadow needLinear={false} style={styles.foot}>
    {children}
    <ThemedButton {...button}>{label}</ThemedButton>
  </BottomBar>
)

const styles = StyleSheet.create({foot: {paddingTop: 15}})
