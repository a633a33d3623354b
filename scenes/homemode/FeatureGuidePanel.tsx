import {Button, Image, Text} from '@app/kits/scene/appKit'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {getVelariImageUri} from '../core/images'

interface FeatureGuidePanelProps {
  /** Animated image shown inside the phone frame. */
  image: RemoteImageSource
  title: string
  text: string
  btnText: string
  elementId: string
  onPress(): void
}

/** Panel that introduces a feature with an animation in a phone frame and an explanation. */
export function FeatureGuidePanel({image, title, text, btnText, elementId, onPress}: FeatureGuidePanelProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <View style={[styles.panel, {backgroundColor: colors.c54}]}>
      <View style={styles.phone}>
        <Image source={getVelariImageUri('phoneBG')} resizeMode="stretch" style={styles.frame} />
        <Image source={image} resizeMode="cover" style={styles.screen} />
      </View>
      <View style={[styles.sheet, {paddingBottom: 20 + bottom, backgroundColor: colors.c43}]}>
        <Text role="heading" size={23} style={styles.title}>
          {title}
        </Text>
        <ScrollView style={styles.text}>
          <Text color={colors.c41} style={styles.lines}>
            {text}
          </Text>
        </ScrollView>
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
    minHeight: '51%',
    maxHeight: '85%',
    padding: 25,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  title: {fontWeight: 'bold'},
  text: {flexGrow: 1, flexShrink: 1, marginVertical: 12},
  lines: {lineHeight: 24},
  button: {height: 45, borderRadius: 22.5},
  label: {fontSize: 16, fontWeight: 'bold'},
})
