import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {businessText} from '../../core/texts/businessText'
import {type CloudMode, cloudModeOptions} from './cloudModes'

interface ModeRadioButtonProps {
  mode: CloudMode
  isSelected: boolean
  disabled: boolean
  onPress(mode: CloudMode): void
}

export function ModeRadioButton({mode, isSelected, disabled, onPress}: ModeRadioButtonProps) {
  const {colors} = usePluginTheme()
  const {title, note} = cloudModeOptions[mode]
  return (
    <TouchableView
      role="radio"
      aria-checked={isSelected}
      disabled={disabled}
      throttle={false}
      style={[styles.option, {backgroundColor: colors.c54, borderColor: isSelected ? colors.c10 : colors.c54}]}
      onPress={() => onPress(mode)}
    >
      <View style={styles.texts}>
        <AppText size={16} color={isSelected ? colors.c10 : colors.c40} style={styles.title}>
          {businessText(title)}
        </AppText>
        {note && (
          <AppText size={12} color={colors.c41}>
            {businessText(note)}
          </AppText>
        )}
      </View>
      <PlanIcon name={isSelected ? 'icon_checkbox_selected' : 'icon_checkbox_unselected'} size={22} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
  },
  texts: {flex: 1, gap: 4},
  title: {fontWeight: '500'},
})
