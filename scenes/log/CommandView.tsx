import {Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {getVelariImageUri} from '../core/images'
import {formatCommand} from './formatCommand'
import {RecordingLink} from './RecordingLink'
import type {RunAction, RunCommand} from './runLog'
import {runStates} from './runState'

/** Lines that describe a command, with its status and a link to its recording. */
export function CommandView({action, command}: {action: RunAction; command: RunCommand}) {
  const {colors} = usePluginTheme()
  const {status} = command
  const state = status === undefined ? undefined : runStates[status]
  const lines = formatCommand(action, command)
  return lines.map(({text, image}, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: lines have no ID other than their position
    <View key={index} style={styles.command}>
      <View style={styles.line}>
        {image && <Image source={image} size={ICON_SIZE} />}
        <Text size={13} numberOfLines={2} color={colors.c41} style={styles.text}>
          {text}
        </Text>
        {state && <Image source={getVelariImageUri(state.dot)} size={8} role="img" aria-label={t(state.text)} />}
      </View>
      {command.token ? (
        <View style={image && styles.indented}>
          <RecordingLink action={action} token={command.token} />
        </View>
      ) : null}
      {command.actionName && command.channelName ? (
        <View style={[styles.channel, image && styles.indented, {backgroundColor: colors.c43}]}>
          <Text size={11} color={colors.c41}>
            {command.channelName}
          </Text>
        </View>
      ) : null}
    </View>
  ))
}

const ICON_SIZE = 15
const GAP = 6

const styles = StyleSheet.create({
  command: {alignItems: 'flex-start', gap: 4},
  line: {flexDirection: 'row', alignItems: 'center', gap: GAP},
  text: {flexShrink: 1},
  indented: {marginStart: ICON_SIZE + GAP},
  channel: {alignSelf: 'flex-start', paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4},
})
