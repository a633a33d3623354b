import {Image, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {useApp} from '../core/appModel'
import {formatFamilyName, getScreenFamily} from '../core/screenFamily'
import {CommandView} from './CommandView'
import {getRunActionSummary} from './getRunActionSummary'
import type {RunAction} from './runLog'

/** Box with one action of a run and the commands that it sent. */
export function ActionBox({action}: {action: RunAction}) {
  const {colors} = usePluginTheme()
  const homeName = useApp(app => formatFamilyName(getScreenFamily(app).familyName))
  const {title, image} = getRunActionSummary(action, homeName)
  return (
    <View style={styles.action}>
      {action.delayTime ? (
        <Text size={12} color={colors.c41}>
          {action.delayTime}
        </Text>
      ) : null}
      <View style={[styles.box, {backgroundColor: colors.c54a}]}>
        <Image source={image} size={40} />
        <View style={styles.texts}>
          <Text size={14} numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {action.cmdProperties.map((command, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: commands have no ID other than their position
            <CommandView key={index} action={action} command={command} />
          ))}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  action: {gap: 6},
  box: {flexDirection: 'row', gap: 10, padding: 12, borderRadius: 10},
  texts: {flex: 1, gap: 6, justifyContent: 'center'},
  title: {fontWeight: 'bold'},
})
