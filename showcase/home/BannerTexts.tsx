import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {DirectedView} from '@app/ui/DirectedView'
import {StyleSheet} from 'react-native'
import type {ProductBanner} from '../core/types'

export interface BannerTextsProps {
  banner: ProductBanner
  isLarge: boolean
  onPress(): void
}

const DARK = '#212121'
const LIGHT = '#FFFFFF'

/** Text and button on a banner. Laid out left to right in every language, because the images are designed for that. */
export function BannerTexts({banner, isLarge, onPress}: BannerTextsProps) {
  const {mainTitle, subTitle, buttonText} = banner
  const hasText = mainTitle !== '' || subTitle !== '' || buttonText !== ''
  if (!hasText) return null
  const isDark = banner.buttonColor === 'dark'
  const color = isDark ? DARK : LIGHT
  const titleSize = isLarge ? 34 : 16
  const subtitleSize = isLarge ? 16 : 12
  const textStyle = [styles.text, isLarge ? styles.centeredText : styles.leftText, !isDark && styles.shadow]
  return (
    <DirectedView
      rtl={false}
      pointerEvents="box-none"
      style={[
        styles.block,
        {top: scaleElementSize(70)},
        isLarge ? styles.centered : {left: scaleElementSize(20), width: scaleElementSize(200)},
      ]}
    >
      {mainTitle !== '' && (
        <Text
          size={scaleElementSize(titleSize)}
          color={color}
          style={[textStyle, isLarge && styles.bold, getLineStyle(titleSize)]}
        >
          {mainTitle}
        </Text>
      )}
      {subTitle !== '' && (
        <Text size={scaleElementSize(subtitleSize)} color={color} style={[textStyle, getLineStyle(subtitleSize)]}>
          {subTitle}
        </Text>
      )}
      {buttonText !== '' && (
        <TouchableView
          elementId="m_orvelHome_bannerbtn_N1S7g"
          activeOpacity={1}
          onPress={onPress}
          style={[
            styles.button,
            {height: scaleElementSize(isLarge ? 40 : 30), minWidth: scaleElementSize(100), backgroundColor: color},
            isLarge ? {alignSelf: 'center', maxWidth: scaleElementSize(325)} : {maxWidth: scaleElementSize(200)},
            !isDark && styles.raised,
          ]}
        >
          <Text size={scaleElementSize(14)} color={isDark ? LIGHT : DARK} numberOfLines={1} style={styles.bold}>
            {buttonText}
          </Text>
        </TouchableView>
      )}
    </DirectedView>
  )
}

const getLineStyle = (size: number) => ({lineHeight: scaleElementSize(size * 1.25)})

const styles = StyleSheet.create({
  block: {position: 'absolute', gap: 8},
  centered: {right: 25, left: 25},
  text: {alignSelf: 'stretch'},
  centeredText: {textAlign: 'center'},
  leftText: {textAlign: 'left'},
  bold: {fontWeight: 'bold'},
  shadow: {textShadowColor: '#00000066', textShadowOffset: {width: 0, height: 1}, textShadowRadius: 3},
  button: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 6,
    paddingHorizontal: 20,
    borderRadius: 40,
  },
  raised: {boxShadow: '0px 2px 6px rgba(0, 0, 0, 0.2)'},
})
