import {Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../core/images'
import {modeStyles} from './modeStyles'
import type {ArmMode} from './weekPlan'

interface ArmModeOptionProps {
  mode: ArmMode
  name: string
  selected: boolean
  elementId: string
  onPress(): void
}

/** Dark text color for the selected mode, whose background is light even in dark mode. */
const chosenColor = '#2C2C2C'

/** Radio button for selecting the mode of a time range. */
export function ArmModeOption({mode, name, selected, elementId, onPress}: ArmModeOptionProps) {
  const {colors} = usePluginTheme()
  const {color, icon} = modeStyles[mode]
  function select() {
    if (!selected) onPress()
  }
  return (
    <TouchableView
      role="radio"
      aria-checked={selected}
      throttle={false}
      elementId={elementId}
      onPress={select}
      style={[styles.tile, {backgroundColor: selected ? color : colors.c54}]}
    >
      {selected && <Image source={getVelariImageUri(icon)} size={30} />}
      <Text size={14} numberOfLines={2} color={selected ? chosenColor : colors.c41} style={styles.name}>
        {name}
      </Text>
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  tile: {flex: 1, minHeight: 80, padding: 8, gap: 4, borderRadius: 10, alignItems: 'center', justifyContent: 'center'},
  name: {textAlign: 'center'},
})
