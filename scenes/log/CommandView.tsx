import {Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {getVelariImageUri} from '../core/images'
import {formatCommand, type LogLine} from './formatCommand'
import {RecordingLink} from './RecordingLink'
import type {RunAction, RunCommand} from './runLog'
import {runStates} from './runState'

interface CommandViewProps {
  action: RunAction
  command: RunCommand
}

/** Lines that describe a command. Each of them shows the command's status and links to its recording. */
export const CommandView = ({action, command}: CommandViewProps) =>
  formatCommand(action, command).map((line, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: lines have no ID other than their position
    <CommandLine key={index} line={line} action={action} command={command} />
  ))

function CommandLine({line: {text, image, channelName}, action, command}: CommandViewProps & {line: LogLine}) {
  const {colors} = usePluginTheme()
  const {status} = command
  const state = status === undefined ? undefined : runStates[status]
  return (
    <View style={styles.command}>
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
      {channelName ? (
        <View style={[styles.channel, image && styles.indented, {backgroundColor: colors.c43}]}>
          <Text size={11} color={colors.c41}>
            {channelName}
          </Text>
        </View>
      ) : null}
    </View>
  )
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
