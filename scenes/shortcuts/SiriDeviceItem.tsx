import {Divider, Flex, Text} from '@app/kits/scene/appKit'
import {CachedImage} from '@app/kits/scene/CachedImage'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {CheckMark} from '../common/page/CheckMark'
import {useApp} from '../core/appModel'
import {getDeviceImage} from '../core/images'
import {SharedIcon} from './SharedIcon'
import type {ShortcutDevice} from './shortcutRecords'

interface SiriDeviceItemProps {
  item: ShortcutDevice
  selected: boolean
  contentDivider?: boolean
  onPress(device: ShortcutDevice): void
}

const onlineStatuses = ['online', 'sleeping', 'sleep']

/** Row with a device that a shortcut can open. */
export function SiriDeviceItem({item, selected, contentDivider = false, onPress}: SiriDeviceItemProps) {
  const {colors} = usePluginTheme()
  const userId = useApp(app => app.userId)
  const {catalogIcon, icon, name, ownerId, status = '', groupControlFlg} = item
  const isOwnerKnown = Boolean(userId && ownerId)
  const isShared = isOwnerKnown && String(userId) !== String(ownerId)
  const notes: string[] = []
  if (!onlineStatuses.includes(status)) notes.push(t('common_offline'))
  if (String(groupControlFlg) === '1') notes.push(t('smart_rules_group_control'))
  return (
    <>
      <Flex
        role="radio"
        aria-checked={selected}
        throttle={false}
        elementId="custom_siriDeviceItem_883b66"
        onPress={() => onPress(item)}
        style={styles.row}
      >
        <CheckMark checked={selected} />
        <CachedImage source={getDeviceImage(catalogIcon || icon)} style={styles.image} />
        <View style={styles.texts}>
          <Flex style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {isShared && <SharedIcon />}
          </Flex>
          {notes.length > 0 && (
            <Text size={12} color={colors.c41}>
              {notes.join('  ')}
            </Text>
          )}
        </View>
      </Flex>
      {contentDivider && <Divider style={styles.divider} />}
    </>
  )
}

const styles = StyleSheet.create({
  row: {height: 70, paddingHorizontal: 15, gap: 12},
  image: {width: 40, height: 40},
  texts: {flex: 1, gap: 2},
  line: {gap: 6},
  name: {flexShrink: 1},
  divider: {marginHorizontal: 15},
})
