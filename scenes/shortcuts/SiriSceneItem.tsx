import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {getSceneImage} from '../common/scene/getSceneImage'
import {ShortcutButton} from './ShortcutButton'
import {getVoicePhrase, type ShortcutScene} from './shortcutStates'
import {VoicePhrase} from './VoicePhrase'

interface SiriSceneItemProps {
  /** Name of the containing screen, used in the card's element ID. */
  from: string
  item: ShortcutScene
  rightActionCallback(scene: ShortcutScene): void
}

/** Card for a manual scene, with its voice phrase and a button that adds or edits its Siri shortcut. */
export function SiriSceneItem({from, item, rightActionCallback}: SiriSceneItemProps) {
  const {colors} = usePluginTheme()
  const phrase = getVoicePhrase(item)
  return (
    <View
      id={`${from}_custom_sceneItem_f75e23`}
      style={[styles.card, {backgroundColor: colors.c43, borderColor: colors.c64}]}
    >
      <Flex style={styles.row}>
        <Image source={getSceneImage(item.picture)} size={35} />
        <Text numberOfLines={2} style={styles.name}>
          {item.name}
        </Text>
        <ShortcutButton shortcut={item} name={item.name} onPress={() => rightActionCallback(item)} />
      </Flex>
      {phrase !== '' && (
        <VoicePhrase>
          <Text size={13} numberOfLines={1}>
            {t('me_siri_shortcuts_voice_phrase', {param0: ''})}
          </Text>
          <Text size={13} numberOfLines={2} color={colors.c41} style={styles.phrase}>
            {phrase}
          </Text>
        </VoicePhrase>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {marginHorizontal: 12.5, marginBottom: 4, borderWidth: 1, borderRadius: 10},
  row: {minHeight: 70, paddingHorizontal: 15, gap: 12},
  name: {flex: 1, fontWeight: 'bold'},
  phrase: {flex: 1},
})
