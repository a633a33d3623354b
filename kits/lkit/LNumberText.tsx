import type {AppTextProps} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {LText} from './LText'

/** Text in the font for numbers. */
export const LNumberText = ({style, ...rest}: AppTextProps) => <LText {...rest} style={[styles.figures, style]} />

const styles = StyleSheet.create({figures: {fontFamily: 'HarmonyOS Sans'}})
