import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {displayText} from '@app/runtime/utils/textChecks'
import {StyleSheet, View} from 'react-native'
import {useApp} from '../../core/appModel'
import {formatFamilyName, getScreenFamily} from '../../core/screenFamily'
import type {NonDeviceAction} from '../../core/types'
import {getActionSummary} from '../rules/getActionSummary'

/**
 * Content of a row for an action without a device: it changes the home mode or Do Not Disturb, switches an automation
 * on or off, or runs a manual scene.
 */
export function NonDeviceActionBody({item}: {item: NonDeviceAction}) {
  const {colors} = usePluginTheme()
  const familyName = useApp(app => getScreenFamily(app).familyName)
  const homeName = displayText(formatFamilyName(familyName))
  const {icon, title, subIcon, subtitle} = getActionSummary(item, homeName)
  return (
    <Flex style={styles.body}>
      <Image source={icon} size={35} />
      <View style={styles.texts}>
        <Text>{title}</Text>
        {subtitle ? (
          <Flex style={styles.line}>
            <Image source={subIcon} size={20} />
            <Text size={13} color={colors.c41} style={styles.subtitle}>
              {subtitle}
            </Text>
          </Flex>
        ) : null}
      </View>
    </Flex>
  )
}

const styles = StyleSheet.create({
  body: {flex: 1, gap: 12},
  texts: {flex: 1},
  line: {marginTop: 4, gap: 6},
  subtitle: {flexShrink: 1},
})
