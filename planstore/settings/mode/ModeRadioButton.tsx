import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {businessText} from '../../core/texts/businessText'
import {type CloudMode, cloudModeOptions} from './cloudModes'

interface ModeRadioButtonProps {
  mode: CloudMode
  isChosen: boolean
  disabled: boolean
  onPress(mode: CloudMode): void
}

export function ModeRadioButton({mode, isChosen, disabled, onPress}: ModeRadioButtonProps) {
  const {colors} = usePluginTheme()
  const {title, note} = cloudModeOptions[mode]
  return (
    <TouchableView
      role="radio"
      aria-checked={isChosen}
      disabled={disabled}
      throttle={false}
      style={[styles.choice, {backgroundColor: colors.c54, borderColor: isChosen ? colors.c10 : colors.c54}]}
      onPress={() => onPress(mode)}
    >
      <View style={styles.texts}>
        <AppText size={16} color={isChosen ? colors.c10 : colors.c40} style={styles.title}>
          {businessText(title)}
        </AppText>
        {note && (
          <AppText size={12} color={colors.c41}>
            {businessText(note)}
          </AppText>
        )}
      </View>
      <PlanIcon name={isChosen ? 'icon_checkbox_selected' : 'icon_checkbox_unselected'} size={22} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  choice: {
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
