import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {businessText} from '../../core/texts/businessText'

/** "Done" button that closes a guide. */
export function DoneButton({elementId, onPress}: {elementId: string; onPress(): void}) {
  const {c40, c41} = usePluginTheme().colors
  return (
    <ThemedButton
      type="ghost"
      elementId={elementId}
      style={[styles.button, {borderColor: c41}]}
      customButtonTextStyle={{color: c40}}
      onPress={onPress}
    >
      {businessText('common_complete')}
    </ThemedButton>
  )
}

const styles = StyleSheet.create({button: {alignSelf: 'center', width: 160}})
