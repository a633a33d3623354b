import {Flex, Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {CheckMark} from '../../common/page/CheckMark'
import {NextArrow} from '../../common/page/NextArrow'
import {getVelariImageUri} from '../../core/pictures'
import type {ActionItem} from '../../core/types'
import {actionSummary, isSceneAction} from '../rules/actionSummary'
import {delayText} from '../rules/delayText'
import {DeviceActionBody} from './DeviceActionBody'
import {SceneActionBody} from './SceneActionBody'

interface ActionRowProps {
  index: number
  item: ActionItem
  isEditMode: boolean
  selected: boolean
  isAgentInnerRN: boolean
  switchDelay(item: ActionItem): void
  /** Removes one setting of the device or of one of its channels. */
  deleteProperty(item: ActionItem, key: string, channelId?: string): void
  onPress(item: ActionItem): void
  onLongPress?: (() => void) | undefined
}

/** Row for one action and its delay. Memoized for the same reason as `ConditionRow`. */
export const ActionRow = memo(function ActionRow({
  index,
  item,
  isEditMode,
  selected,
  isAgentInnerRN,
  switchDelay,
  deleteProperty,
  onPress,
  onLongPress,
}: ActionRowProps) {
  const {colors} = usePluginTheme()
  const arrow = !isEditMode && <NextArrow />
  const held = {onLongPress, delayLongPress: 300}
  const press = (act: (item: ActionItem) => void) => (isEditMode ? {} : {...held, onPress: () => act(item)})
  const isOfScene = isSceneAction(item)
  const {title, subtitle = ''} = isOfScene ? actionSummary(item, '') : {title: item.entityName}
  const name = `${title} ${subtitle}`.trim()
  const choose = {...held, throttle: false, onPress: () => onPress(item)}
  return (
    // In edit mode, tapping anywhere on the row selects it. As the row contains buttons, only the check mark is a
    // checkbox for screen readers.
    <Flex
      {...(isEditMode && {...choose, role: 'presentation', accessible: false})}
      style={[styles.row, {marginTop: index === 0 || isEditMode ? 0 : 2}]}
    >
      {isEditMode && (
        <TouchableView {...choose} role="checkbox" aria-checked={selected} aria-label={name} hitSlop={10}>
          <CheckMark checked={selected} />
        </TouchableView>
      )}
      <View style={[styles.card, isEditMode && styles.rounded, {backgroundColor: colors.c43}]}>
        {isAgentInnerRN ? (
          <View style={styles.noDelay} />
        ) : (
          <Flex {...press(switchDelay)} elementId="custom_switchActionDelay_26fe19" style={styles.delay}>
            <Image source={getVelariImageUri('smart_icon_yanshi_setting')} size={16} />
            <Text size={13} color={colors.c41} style={styles.delayText}>
              {delayText(item.delay, index === 0)}
            </Text>
            {arrow}
          </Flex>
        )}
        <Flex
          {...press(onPress)}
          elementId={isOfScene ? 'custom_ActionItemPress_26fe19' : 'custom_DeviceActionItemPress_26fe19'}
          style={styles.body}
        >
          {isOfScene ? (
            <SceneActionBody item={item} />
          ) : (
            <DeviceActionBody
              item={item}
              deleteProperty={isEditMode ? (...setting) => deleteProperty(item, ...setting) : undefined}
            />
          )}
          {arrow}
        </Flex>
      </View>
    </Flex>
  )
})

const styles = StyleSheet.create({
  row: {gap: 12},
  card: {flex: 1},
  rounded: {borderRadius: 15},
  noDelay: {height: 16},
  delay: {minHeight: 40, paddingVertical: 8, paddingHorizontal: 15, gap: 6},
  delayText: {flex: 1},
  body: {paddingBottom: 15, paddingHorizontal: 15, gap: 12},
})
