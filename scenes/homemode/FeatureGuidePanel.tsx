import {Button, Image, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {getVelariImageUri, type PictureSource} from '../core/pictures'

interface FeatureGuidePanelProps {
  /** Plays on the screen of the phone at the top. */
  picture: PictureSource
  title: string
  text: string
  btnText: string
  elementId: string
  onPress(): void
}

/** Introduces a feature: a phone that shows it, and under it what it is good for. */
export function FeatureGuidePanel({picture, title, text, btnText, elementId, onPress}: FeatureGuidePanelProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <View style={[styles.panel, {backgroundColor: colors.c54}]}>
      <View style={styles.phone}>
        <Image source={getVelariImageUri('phoneBG')} resizeMode="stretch" style={styles.frame} />
        <Image source={picture} resizeMode="cover" style={styles.screen} />
      </View>
      <View style={[styles.sheet, {paddingBottom: 20 + bottom, backgroundColor: colors.c43}]}>
        <Text role="heading" size={23} style={styles.title}>
          {title}
        </Text>
        <Text color={colors.c41} style={styles.text}>
          {text}
        </Text>
        <Button elementId={elementId} onPress={onPress} style={styles.button} textStyle={styles.label}>
          {btnText}
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {flex: 1, overflow: 'hidden'},
  phone: {alignSelf: 'center', width: 240, height: 480, marginTop: 20},
  frame: {width: '100%', height: '100%'},
  screen: {position: 'absolute', top: 12, left: 12, width: 216, height: 456, borderRadius: 24},
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: '51%',
    padding: 25,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  title: {fontWeight: 'bold'},
  text: {flex: 1, marginTop: 12, lineHeight: 24},
  button: {height: 45, borderRadius: 22.5},
  label: {fontSize: 16, fontWeight: 'bold'},
})
