import {LPopupPicker} from '@app/kits/lkit/LPopupPicker'
import {Flex, Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {OptionCard} from '../common/page/OptionCard'
import {formatClock} from '../common/time/effectivePeriod'
import {useApp} from '../core/appModel'
import {getVelariImageUri} from '../core/images'
import {DayOffsetLabel} from './DayOffsetLabel'
import type {TimeRange} from './weekPlan'

/** Card with the start and end time of a range. A tap opens a picker to change them. */
export function PeriodCard({range, onChange}: {range: TimeRange; onChange(range: TimeRange): void}) {
  const {colors, isRTL} = usePluginTheme()
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  const [isPicking, setPicking] = useState(false)
  const [picked, setPicked] = useState(range)
  function openPicker() {
    setPicked(range)
    setPicking(true)
  }
  function confirm() {
    setPicking(false)
    onChange(picked)
  }
  const [startHour, startMinute, endHour, endMinute] = range
  return (
    <OptionCard>
      <TouchableView elementId="recommend_scheduleAdd_changeTime_000003" onPress={openPicker} style={styles.card}>
        <Flex justify="space-between">
          <Text>{t('smart_scene_settings_period')}</Text>
          <Image source={getVelariImageUri('rightIcon')} size={20} style={imageFlipStyle} />
        </Flex>
        <Flex style={styles.times}>
          <RangeTime time={formatClock([startHour, startMinute])} caption={t('component_start')} />
          <View style={[styles.dash, {backgroundColor: colors.c42}]} />
          <RangeTime time={formatClock([endHour, endMinute])} caption={t('component_end')}>
            <DayOffsetLabel range={range} />
          </RangeTime>
        </Flex>
      </TouchableView>
      <LPopupPicker
        visible={isPicking}
        type="timeRange"
        showClose
        isRTL={isRTL}
        themeColor={colors.c10}
        selectedIndex={picked}
        btnText={t('smart_scene_confirm')}
        startTimeText={t('component_start')}
        endTimeText={t('component_end')}
        endTimeExplainText={<DayOffsetLabel range={picked} />}
        onChange={values => setPicked(toTimeRange(values))}
        onBtnPress={confirm}
        onClose={() => setPicking(false)}
      />
    </OptionCard>
  )
}

const toTimeRange = ([startHour = 0, startMinute = 0, endHour = 0, endMinute = 0]: number[]): TimeRange => [
  startHour,
  startMinute,
  endHour,
  endMinute,
]

function RangeTime({time, caption, children}: {time: string; caption: string; children?: ReactNode}) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.rangeTime}>
      <View style={styles.dayOffset}>{children}</View>
      <Text size={23} style={styles.time}>
        {time}
      </Text>
      <Text size={12} color={colors.c41}>
        {caption}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {padding: 15},
  times: {marginTop: 4},
  rangeTime: {flex: 1, alignItems: 'center'},
  dayOffset: {minHeight: 18, justifyContent: 'flex-end'},
  time: {fontWeight: 'bold'},
  dash: {width: 16, height: 2},
})
