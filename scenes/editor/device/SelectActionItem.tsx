import {Divider, Flex, Icon, Text, TouchableView} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {getValidKeys} from '../../common/device/properties'
import {ShowType} from '../../common/device/showType'
import {CheckMark} from '../../common/page/CheckMark'
import {useApp} from '../../core/appModel'
import type {Capability, Properties} from '../../core/types'
import {formatStoredNumber, getValueDescription} from '../rules/capabilities'
import {ActionValueRows} from './ActionValueRows'
import type {ActionChange} from './chosenActions'

export interface SelectActionItemProps {
  actionInfo: Capability
  /** ID of the channel that the row belongs to. Undefined for the device itself. */
  channelId?: string | undefined
  /** Properties chosen for this channel or device. */
  properties: Properties
  deviceProperties: Properties
  hasPreset: boolean
  contentDivider: boolean
  onChange(change: ActionChange): void
  /** Called when the user taps an action that needs a value. */
  onChooseValue(): void
  onViewAngle(key: string): void
}

const typesWithValueRows: readonly number[] = [ShowType.AppValues, ShowType.Values, ShowType.DescribedValues]
const typesWithValueSheet: readonly number[] = [ShowType.List, ShowType.Slider, ShowType.Wheel]

/** Action that a device supports, with one row per value or a single row. */
export function SelectActionItem(props: SelectActionItemProps) {
  const hasValueRows = typesWithValueRows.includes(props.actionInfo.showType)
  return hasValueRows ? <ActionValueRows {...props} /> : <SingleActionRow {...props} />
}

/** Row for an action without a value, or with one that is set in a sheet. */
function SingleActionRow(props: SelectActionItemProps) {
  const {actionInfo, channelId, properties, contentDivider, onChange, onChooseValue} = props
  const {colors} = usePluginTheme()
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  const {key, title, showType} = actionInfo
  const isChosen = getValidKeys(properties).includes(key)
  const hasValue = typesWithValueSheet.includes(showType)
  // An action of any other type can only be removed.
  const canChoose = hasValue || showType === ShowType.NoValue
  const isDisabled = !canChoose && !isChosen
  const valueText = isChosen && hasValue ? formatValue(actionInfo, properties[key]) : ''

  function choose() {
    if (hasValue) onChooseValue()
    else onChange({type: 'set', values: {[key]: ''}, channelId})
  }

  function toggle() {
    if (isChosen) onChange({type: 'remove', keys: [key], channelId})
    else choose()
  }

  return (
    <>
      <Flex style={[styles.row, isDisabled && styles.dimmed]}>
        <Flex
          direction="column"
          align="stretch"
          justify="center"
          elementId="custom_deviceActionItem_9e7979"
          onPress={canChoose ? choose : undefined}
          style={styles.texts}
        >
          <Text numberOfLines={2}>{title}</Text>
          {valueText ? (
            <Flex style={styles.value}>
              <Text size={13} numberOfLines={1} color={colors.c10} style={styles.valueText}>
                {valueText}
              </Text>
              <Icon name="common_icon_next_arrow" size={10} color={colors.c10} style={imageFlipStyle} />
            </Flex>
          ) : null}
        </Flex>
        <TouchableView
          role="checkbox"
          aria-checked={isChosen}
          aria-label={title}
          disabled={isDisabled}
          throttle={false}
          elementId="custom_switch_slide_76d9c3"
          onPress={toggle}
          style={styles.tick}
        >
          <CheckMark checked={isChosen} />
        </TouchableView>
      </Flex>
      {contentDivider && <Divider style={styles.divider} />}
    </>
  )
}

function formatValue(action: Capability, value: unknown): string {
  if (action.showType === ShowType.Slider) return formatStoredNumber(value, action)
  return getValueDescription(action, value)?.title ?? ''
}

const styles = StyleSheet.create({
  row: {minHeight: 70, alignItems: 'stretch'},
  dimmed: {opacity: 0.4},
  texts: {flex: 1, paddingVertical: 10, paddingStart: 15},
  value: {marginTop: 3, gap: 4},
  valueText: {flexShrink: 1},
  tick: {justifyContent: 'center', paddingHorizontal: 15},
  divider: {marginHorizontal: 15},
})
