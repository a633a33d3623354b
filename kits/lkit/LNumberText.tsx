import type {AppTextProps} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {LText} from './LText'

/** Text for numbers, which use a different font. */
export const LNumberText = ({style, ...rest}: AppTextProps) => <LText {...rest} style={[styles.numbers, style]} />

const styles = StyleSheet.create({numbers: {fontFamily: 'HarmonyOS Sans'}})
