import {Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'

/** Section title above the condition and action cards of a template. */
export function SectionTitle({children}: {children: string}) {
  const {colors} = usePluginTheme()
  return (
    <Text size={14} color={colors.c41} style={styles.title}>
      {children}
    </Text>
  )
}

const styles = StyleSheet.create({title: {marginTop: 8, marginHorizontal: 25}})
