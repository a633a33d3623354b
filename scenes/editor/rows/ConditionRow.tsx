import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {CheckMark} from '../../common/page/CheckMark'
import {NextArrow} from '../../common/page/NextArrow'
import type {ConditionItem} from '../../core/types'
import {getConditionSummary} from '../rules/getConditionSummary'
import {ChannelChip} from './ChannelChip'

export interface ConditionRowProps {
  index: number
  item: ConditionItem
  type: 'trigger' | 'status'
  /** Prefix of the row's analytics element ID. */
  from: string
  /** Whether rows are being selected and dragged. */
  isEditMode?: boolean
  selected?: boolean
  onPress(item: ConditionItem): void
  onLongPress?: (() => void) | undefined
}

/**
 * Row for one trigger or status condition, rendered from the data stored with it. Memoized, as rendering all rows again
 * after a tap took 0.3 seconds in a list of thirty.
 */
export const ConditionRow = memo(function ConditionRow({
  index,
  item,
  type,
  from,
  isEditMode = false,
  selected = false,
  onPress,
  onLongPress,
}: ConditionRowProps) {
  const {colors} = usePluginTheme()
  const {title, subtitle, isMissing, icon, chip} = getConditionSummary(item, type)
  const isDevice = item.entityType === 'DEVICE' || item.entityType === 'CONTINUOUSEVENT'
  // In edit mode, the list itself adds the gaps between rows.
  const gap = index === 0 || isEditMode ? 0 : 1
  return (
    <Flex
      {...(isEditMode && {role: 'checkbox', 'aria-checked': selected})}
      throttle={!isEditMode}
      elementId={`${from}_sceneConditionItem_7787a7`}
      onPress={() => onPress(item)}
      onLongPress={onLongPress}
      delayLongPress={300}
      style={[styles.row, {marginTop: gap}]}
    >
      {isEditMode && <CheckMark checked={selected} />}
      <Flex style={[styles.card, isEditMode && styles.rounded, {backgroundColor: colors.c43}]}>
        {icon && <Image source={icon} size={isDevice ? 40 : 35} style={!isDevice && styles.symbol} />}
        <View style={styles.texts}>
          <Text>{title}</Text>
          {subtitle ? (
            <Text size={13} color={isMissing ? colors.c30 : colors.c41} style={styles.subtitle}>
              {subtitle}
            </Text>
          ) : null}
          <ChannelChip name={chip} />
        </View>
        {!isEditMode && <NextArrow />}
      </Flex>
    </Flex>
  )
})

const styles = StyleSheet.create({
  row: {gap: 12},
  card: {flex: 1, minHeight: 80, paddingVertical: 12, paddingHorizontal: 15, gap: 12},
  rounded: {borderRadius: 15},
  symbol: {marginHorizontal: 2.5},
  texts: {flex: 1},
  subtitle: {marginTop: 3},
})
