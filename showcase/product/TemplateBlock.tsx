import {StyleSheet} from 'react-native'
import type {DetailBlock} from '../core/types'
import {BlockTexts} from './BlockTexts'
import {FullWidthImage} from './FullWidthImage'

const textStyles = {
  leftLight: {isCentered: false, isLight: true},
  leftDark: {isCentered: false, isLight: false},
  centerLight: {isCentered: true, isLight: true},
  centerDark: {isCentered: true, isLight: false},
}

const isTextStyle = (style: string): style is keyof typeof textStyles => Object.hasOwn(textStyles, style)

/** Full-width image with text on top of it. */
export function TemplateBlock({data}: {data: DetailBlock}) {
  if (data.pic === '') return null
  const {isCentered, isLight} = textStyles[isTextStyle(data.style) ? data.style : 'centerLight']
  const color = isLight ? '#FFFFFF' : '#333333'
  return (
    <FullWidthImage uri={data.pic}>
      <BlockTexts
        data={data}
        isCentered={isCentered}
        color={color}
        contentColor={color}
        titleStyle={isLight && styles.shadow}
        style={styles.texts}
      />
    </FullWidthImage>
  )
}

const styles = StyleSheet.create({
  texts: {paddingTop: 70},
  shadow: {
    textShadowColor: 'rgba(0, 0, 0, 0.10)',
    textShadowOffset: {width: 0, height: 2},
    textShadowRadius: 5,
  },
})
