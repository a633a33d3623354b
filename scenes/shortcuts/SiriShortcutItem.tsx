import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {ShortcutButton} from './ShortcutButton'
import type {WidgetSiriShortcut} from './shortcutRecords'
import {getVoicePhrase, isShortcutAdded} from './shortcutStates'
import {VoicePhrase} from './VoicePhrase'

/** Predefined shortcut with its icon and, if known, its state in Siri. */
export type ShortcutRow = Partial<WidgetSiriShortcut> &
  Pick<WidgetSiriShortcut, 'type' | 'name'> & {icon: RemoteImageSource}

interface SiriShortcutItemProps {
  item: ShortcutRow
  callback(row: ShortcutRow): void
}

export function SiriShortcutItem({item, callback}: SiriShortcutItemProps) {
  const {colors} = usePluginTheme()
  const {name, icon} = item
  const targetName = getTargetName(item)
  const phrase = getVoicePhrase(item)
  return (
    <View>
      <Flex id="siriShortcutList_custom_sceneItem_f75e23" style={styles.row}>
        <Image source={icon} size={35} />
        <View style={styles.texts}>
          <Text>{name}</Text>
          {targetName ? (
            <Text size={13} numberOfLines={2} color={colors.c41}>
              {targetName}
            </Text>
          ) : null}
        </View>
        <ShortcutButton shortcut={item} name={name} onPress={() => callback(item)} />
      </Flex>
      {phrase !== '' && (
        <VoicePhrase>
          <Text size={13} numberOfLines={2} color={colors.c41} style={styles.phrase}>
            {t('me_siri_shortcuts_voice_phrase', {param0: phrase})}
          </Text>
        </VoicePhrase>
      )}
    </View>
  )
}

/** Returns the name of the home or device that an added shortcut applies to. */
function getTargetName(shortcut: ShortcutRow): string | undefined {
  if (!isShortcutAdded(shortcut)) return undefined
  const {type, ext} = shortcut
  return type === 'openDevice' ? ext?.deviceName : ext?.familyName
}

const styles = StyleSheet.create({
  row: {minHeight: 70, paddingHorizontal: 15, gap: 12},
  texts: {flex: 1, gap: 3},
  phrase: {flex: 1},
})
