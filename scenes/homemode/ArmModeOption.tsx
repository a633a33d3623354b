import {Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../core/pictures'
import {modeLooks} from './modes'
import type {Mode} from './weekPlan'

interface ArmModeOptionProps {
  mode: Mode
  name: string
  selected: boolean
  elementId: string
  onPress(): void
}

/** Text color on the background of the selected mode, which is light in dark mode too. */
const chosenColor = '#2C2C2C'

/** Radio button for one of the two modes that a time range can have. */
export function ArmModeOption({mode, name, selected, elementId, onPress}: ArmModeOptionProps) {
  const {colors} = usePluginTheme()
  const {color, icon} = modeLooks[mode]
  return (
    <TouchableView
      role="radio"
      aria-checked={selected}
      throttle={false}
      elementId={elementId}
      onPress={() => selected || onPress()}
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
