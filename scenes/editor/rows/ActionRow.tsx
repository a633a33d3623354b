import {Flex, Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {CheckMark} from '../../common/page/CheckMark'
import {NextArrow} from '../../common/page/NextArrow'
import {getVelariImageUri} from '../../core/images'
import type {ActionItem} from '../../core/types'
import {formatDelay} from '../rules/formatDelay'
import {getActionSummary, isNonDeviceAction} from '../rules/getActionSummary'
import {DeviceActionBody} from './DeviceActionBody'
import {NonDeviceActionBody} from './NonDeviceActionBody'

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

/** Row for one action and its delay. Memoized, so that a tap doesn't render all other rows again. */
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
  const longPressProps = {onLongPress, delayLongPress: 300}
  const press = (act: (item: ActionItem) => void) => (isEditMode ? {} : {...longPressProps, onPress: () => act(item)})
  const hasNoDevice = isNonDeviceAction(item)
  const {title, subtitle = ''} = hasNoDevice ? getActionSummary(item, '') : {title: item.entityName}
  const name = `${title} ${subtitle}`.trim()
  const choose = {...longPressProps, throttle: false, onPress: () => onPress(item)}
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
              {formatDelay(item.delay, index === 0)}
            </Text>
            {arrow}
          </Flex>
        )}
        <Flex
          {...press(onPress)}
          elementId={hasNoDevice ? 'custom_ActionItemPress_26fe19' : 'custom_DeviceActionItemPress_26fe19'}
          style={styles.body}
        >
          {hasNoDevice ? (
            <NonDeviceActionBody item={item} />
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
