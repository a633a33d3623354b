import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'

/** Label that says whether the card below shows the old or the new plan. */
export function PlanChangeLabel({text}: {text: string}) {
  const {c20, c43} = usePluginTheme().colors
  return (
    <AppText size={12} color={c43} style={[styles.label, {backgroundColor: c20}]}>
      {text}
    </AppText>
  )
}

const styles = StyleSheet.create({
  label: {alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12, overflow: 'hidden'},
})
