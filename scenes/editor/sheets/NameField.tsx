import {LInput} from '@app/kits/lkit/LInput'
import {Flex, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useEffect, useState} from 'react'
import {Keyboard, StyleSheet, View} from 'react-native'
import {useApp} from '../../core/appModel'

interface NameFieldProps {
  name: string
  /** Whether the sheet only asks for the name. The presets are then hidden while the keyboard is open. */
  isOnlyField: boolean
  onChange(name: string): void
}

const presets = [
  'smart_scene_home',
  'mobile_common_leave_home',
  'smart_scene_goodnight',
  'smart_scene_holiday',
  'smart_scene_visitor',
  'smart_scene_let_out',
]

/** Input for a scene's name, with presets to choose from. */
export function NameField({name, isOnlyField, onChange}: NameFieldProps) {
  const {colors, isRTL} = usePluginTheme()
  const isRTLOfKeyboardLanguage = useApp(app => app.isRTLOfKeyboardLanguage)
  const [isFocused, setFocused] = useState(false)
  // On Android, the back key hides the keyboard but leaves the field focused, and the next tap shows the keyboard
  // without a focus event. So listen to the keyboard as well.
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidHide', () => setFocused(false)),
      Keyboard.addListener('keyboardDidShow', () => setFocused(true)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  const showsPresets = !isOnlyField || !isFocused
  return (
    <View style={styles.section}>
      <Text role="heading" size={20} style={styles.title}>
        {t('smart_scene_my_scenes_add_name')}
      </Text>
      <LInput
        value={name}
        placeholder={t('smart_scene_please_enter_scene_name')}
        maxLength={32}
        isRTL={isRTL}
        // Follow the keyboard's language only while the user types, because preset names are in the app's language.
        isRTLOfKeyboardLanguage={isFocused ? isRTLOfKeyboardLanguage : isRTL}
        onChangeText={onChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
      {showsPresets && (
        <Flex wrap="wrap" justify="space-between" style={styles.presets}>
          {presets.map(preset => (
            <Flex
              key={preset}
              justify="center"
              throttle={false}
              elementId="custom_selectSceneName_c7806d"
              onPress={() => onChange(t(preset))}
              style={[styles.preset, {borderColor: colors.c52}]}
            >
              <Text size={14} numberOfLines={2} style={styles.presetName}>
                {t(preset)}
              </Text>
            </Flex>
          ))}
        </Flex>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  section: {paddingHorizontal: 25, paddingBottom: 20},
  title: {marginBottom: 15, lineHeight: 28, fontWeight: 'bold'},
  presets: {marginTop: 15, rowGap: 12},
  preset: {
    width: '48%',
    minHeight: 40,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 20,
  },
  presetName: {flexShrink: 1, textAlign: 'center'},
})
