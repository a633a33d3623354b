import {Flex, Icon, Image, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {CheckMark} from '../../common/CheckMark'
import {useApp} from '../../core/appModel'
import type {ConditionItem} from '../../core/types'
import {ChannelChip} from './ChannelChip'
import {conditionText} from './conditionText'

export interface ConditionRowProps {
  index: number
  item: ConditionItem
  type: 'trigger' | 'status'
  /** What its analytics element id begins with. */
  from: string
  /** Rows are being chosen and dragged. */
  isEditMode?: boolean
  selected?: boolean
  onPress(): void
  onLongPress?: (() => void) | undefined
  onPressOut?: (() => void) | undefined
}

/** One trigger or status condition, drawn from what is stored with it. */
export function ConditionRow({
  index,
  item,
  type,
  from,
  isEditMode = false,
  selected = false,
  onPress,
  onLongPress,
  onPressOut,
}: ConditionRowProps) {
  const {colors} = usePluginTheme()
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  const {title, subtitle, isMissing, icon, iconSize, chip} = conditionText(item, type)
  // In edit mode the list sets them apart.
  const gap = index === 0 || isEditMode ? 0 : 1
  return (
    <Flex
      {...(isEditMode && {role: 'checkbox', 'aria-checked': selected})}
      throttle={!isEditMode}
      elementId={`${from}_sceneConditionItem_7787a7`}
      onPress={onPress}
      onLongPress={onLongPress}
      onPressOut={onPressOut}
      delayLongPress={300}
      style={[styles.row, {marginTop: gap}]}
    >
      {isEditMode && <CheckMark checked={selected} />}
      <Flex style={[styles.card, isEditMode && styles.rounded, {backgroundColor: colors.c43}]}>
        {icon && <Image source={icon} size={iconSize} />}
        <View style={styles.texts}>
          <Text>{title}</Text>
          {subtitle ? (
            <Text size={13} color={isMissing ? colors.c30 : colors.c41} style={styles.subtitle}>
              {subtitle}
            </Text>
          ) : null}
          <ChannelChip name={chip} />
        </View>
        {!isEditMode && <Icon name="common_icon_next_arrow" size={15} style={imageFlipStyle} />}
      </Flex>
    </Flex>
  )
}

const styles = StyleSheet.create({
  row: {gap: 12},
  card: {flex: 1, minHeight: 80, paddingVertical: 12, paddingHorizontal: 15, gap: 12},
  rounded: {borderRadius: 15},
  texts: {flex: 1},
  subtitle: {marginTop: 3},
})
