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
  /** Opens the sheet for choosing the action's delay. */
  switchDelay(item: ActionItem): void
  /** Removes one setting of the device or of one of its channels. */
  deleteProperty(item: ActionItem, key: string, channelId?: string): void
  onPress(item: ActionItem): void
  onLongPress?: (() => void) | undefined
}

const LONG_PRESS_MS = 300

/** Row for one action and its delay. Memoized, so that a tap doesn't render all other rows again. */
export const ActionRow = memo(function ActionRow(props: ActionRowProps) {
  const {index, item, isEditMode, selected, onPress, onLongPress} = props
  if (!isEditMode)
    return (
      <Flex style={[styles.row, index > 0 && styles.next]}>
        <ActionCard {...props} />
      </Flex>
    )
  // In edit mode, tapping anywhere on the row selects it. As the row contains buttons, only the check mark is a checkbox
  // for screen readers.
  const select = {onPress: () => onPress(item), throttle: false, onLongPress, delayLongPress: LONG_PRESS_MS}
  return (
    <Flex {...select} role="presentation" accessible={false} style={styles.row}>
      <TouchableView {...select} role="checkbox" aria-checked={selected} aria-label={getLabel(item)} hitSlop={10}>
        <CheckMark checked={selected} />
      </TouchableView>
      <ActionCard {...props} />
    </Flex>
  )
})

/** Returns the texts of an action's row for screen readers. */
function getLabel(item: ActionItem): string {
  const {title, subtitle = ''} = isNonDeviceAction(item) ? getActionSummary(item, '') : {title: item.entityName}
  return `${title} ${subtitle}`.trim()
}

/** The action's delay and the action itself. Outside edit mode, each of them opens when it's tapped. */
function ActionCard({
  index,
  item,
  isEditMode,
  isAgentInnerRN,
  switchDelay,
  deleteProperty,
  onPress,
  onLongPress,
}: ActionRowProps) {
  const {colors} = usePluginTheme()
  const arrow = !isEditMode && <NextArrow />
  const longPressProps = {onLongPress, delayLongPress: LONG_PRESS_MS}
  const delayPressProps = isEditMode ? {} : {...longPressProps, onPress: () => switchDelay(item)}
  const actionPressProps = isEditMode ? {} : {...longPressProps, onPress: () => onPress(item)}
  return (
    <View style={[styles.card, isEditMode && styles.rounded, {backgroundColor: colors.c43}]}>
      {isAgentInnerRN ? (
        <View style={styles.noDelay} />
      ) : (
        <Flex {...delayPressProps} elementId="custom_switchActionDelay_26fe19" style={styles.delay}>
          <Image source={getVelariImageUri('smart_icon_yanshi_setting')} size={16} />
          <Text size={13} color={colors.c41} style={styles.delayText}>
            {formatDelay(item.delay, index === 0)}
          </Text>
          {arrow}
        </Flex>
      )}
      {isNonDeviceAction(item) ? (
        <Flex {...actionPressProps} elementId="custom_ActionItemPress_26fe19" style={styles.body}>
          <NonDeviceActionBody item={item} />
          {arrow}
        </Flex>
      ) : (
        <Flex {...actionPressProps} elementId="custom_DeviceActionItemPress_26fe19" style={styles.body}>
          <DeviceActionBody
            item={item}
            deleteProperty={isEditMode ? (key, channelId) => deleteProperty(item, key, channelId) : undefined}
          />
          {arrow}
        </Flex>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {gap: 12},
  next: {marginTop: 2},
  card: {flex: 1},
  rounded: {borderRadius: 15},
  noDelay: {height: 16},
  delay: {minHeight: 40, paddingVertical: 8, paddingHorizontal: 15, gap: 6},
  delayText: {flex: 1},
  body: {paddingBottom: 15, paddingHorizontal: 15, gap: 12},
})
