import {Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {ExecuteStatus, isInProgress} from '../core/executeStatus'
import {getVelariImageUri} from '../core/images'
import {ActionBox} from './ActionBox'
import {formatExecutedAt} from './logDates'
import type {Run} from './runLog'
import {runStates} from './runState'

interface RunCardProps {
  run: Run
  onStop(run: Run): void
}

/** Card with the name, time and result of a run. Expands to show the actions. */
export function RunCard({run, onStop}: RunCardProps) {
  const {colors} = usePluginTheme()
  const [isOpen, setOpen] = useState(false)
  const {sceneName, executeTime, executeStatus, executePlatform, executeDetails} = run
  const state = executeStatus === undefined ? undefined : runStates[executeStatus]
  return (
    <View style={styles.run}>
      <View style={styles.icon}>{state && <Image source={getVelariImageUri(state.icon)} size={20} />}</View>
      <View style={[styles.card, {backgroundColor: colors.c43}]}>
        <View style={styles.head}>
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.name}>
              {sceneName}
            </Text>
            <Text size={12} color={colors.c41}>
              {formatExecutedAt(executeTime)}
              {'  |  '}
              <Text size={12} color={executeStatus === ExecuteStatus.Failed ? colors.c30 : colors.c41}>
                {state && t(state.text)}
              </Text>
            </Text>
            {isInProgress(executeStatus) && (
              <TouchableView
                hitSlop={{top: 9, bottom: 9}}
                elementId="executionLog_stopSmartScene_abc002"
                onPress={() => onStop(run)}
                style={[styles.stop, {backgroundColor: colors.c30_10}]}
              >
                <Text size={12} color={colors.c30}>
                  {t('terminate_task_button')}
                </Text>
              </TouchableView>
            )}
          </View>
          {executeDetails.length > 0 && (
            <TouchableView
              aria-label={sceneName}
              aria-expanded={isOpen}
              hitSlop={15}
              elementId="executionLog_onClickCollapseToggle_abc003"
              throttle={false}
              onPress={() => setOpen(!isOpen)}
            >
              <Image source={getVelariImageUri(isOpen ? 'actionlog_btn_packup' : 'actionlog_btn_dropdown')} size={20} />
            </TouchableView>
          )}
        </View>
        {isOpen &&
          executeDetails.map((action, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: actions have no ID other than their position
            <ActionBox key={index} action={action} />
          ))}
        {executePlatform === 'local' && (
          <Text size={10} color={colors.c80} style={[styles.local, {backgroundColor: colors.c80_10}]}>
            {t('device_common_lable_local')}
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  run: {flexDirection: 'row', gap: 10},
  icon: {width: 20, marginTop: 16},
  card: {flex: 1, gap: 10, padding: 15, borderRadius: 15, overflow: 'hidden'},
  head: {flexDirection: 'row', alignItems: 'center', gap: 10},
  texts: {flex: 1, gap: 4},
  name: {fontWeight: 'bold'},
  stop: {alignSelf: 'flex-start', marginTop: 4, paddingHorizontal: 12, paddingVertical: 6, borderRadius: 14},
  local: {position: 'absolute', top: 0, end: 0, paddingHorizontal: 8, paddingVertical: 2, borderBottomStartRadius: 10},
})
