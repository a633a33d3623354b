import {Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {createThrottle} from '@app/ui/createThrottle'
import {navigationBarHeight} from '@app/ui/metrics'
import {useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {formatClock} from '../common/time/effectivePeriod'
import {weekdays} from '../common/time/weekdays'
import {getRemoteSourceUri} from '../core/images'
import type {ScheduleSegment, WeekPlan} from '../core/types'
import {formatSegment} from './formatSegment'
import {modeStyles} from './modeStyles'
import {SegmentHighlight} from './SegmentHighlight'
import {type ArmMode, getArmMode} from './weekPlan'

interface WeekScheduleChartProps {
  planList: WeekPlan
  names: {arm: string; disarm: string}
  /** Whether the schedule can be edited. Otherwise the chart is dimmed. */
  enabled?: boolean
  elementId: string
  onPress(segment: ScheduleSegment): void
  onAdd(): void
}

const AXIS_WIDTH = 65
const MARGIN = 25
const PRESS_INTERVAL_MS = 1000

/** Hours with a label and a grid line. They divide the day into six rows. */
const labeledHours = [0, 4, 8, 12, 16, 20, 24]
const ROW_MINUTES = 240

/** Chart of the armed and disarmed times of a week, with a column for each day. */
export function WeekScheduleChart({
  planList,
  names,
  enabled = false,
  elementId,
  onPress,
  onAdd,
}: WeekScheduleChartProps) {
  const {colors} = usePluginTheme()
  const {columnWidth, rowHeight} = useChartSize()
  const [canPress] = useState(() => createThrottle())
  /** Segment that is highlighted before `onPress` is called with it. */
  const [pressed, setPressed] = useState<ScheduleSegment>()
  const getHeight = (minutes: number) => (minutes / ROW_MINUTES) * rowHeight

  function press(segment: ScheduleSegment) {
    if (canPress(PRESS_INTERVAL_MS)) setPressed(segment)
  }
  return (
    <View style={styles.chart}>
      <ChartHeader names={names} enabled={enabled} onAdd={onAdd} />
      <View style={styles.days}>
        {weekdays.map(({cron, letterKey}) => (
          <Text key={cron} size={12} color={colors.c41} style={[styles.day, {width: columnWidth}]}>
            {t(letterKey)}
          </Text>
        ))}
      </View>
      <View style={[styles.body, {height: 6 * rowHeight}]}>
        {labeledHours.map(hour => (
          <Text key={hour} size={12} color={colors.c41} style={[styles.time, {top: getHeight(60 * hour) - 8}]}>
            {formatClock([hour, 0])}
          </Text>
        ))}
        <View style={styles.grid}>
          {planList.map(segments => (
            <View key={segments[0]?.day}>
              {segments.map(segment => (
                <TouchableView
                  key={segment.beginTime}
                  throttle={false}
                  activeOpacity={1}
                  disabled={!enabled}
                  aria-label={formatSegment(segment, names)}
                  elementId={elementId}
                  onPress={() => press(segment)}
                  style={{
                    width: columnWidth,
                    height: getHeight(segment.endTime - segment.beginTime),
                    backgroundColor: modeStyles[getArmMode(segment)].color,
                  }}
                />
              ))}
            </View>
          ))}
          <GridLines columnWidth={columnWidth} rowHeight={rowHeight} />
        </View>
        {pressed && (
          <SegmentHighlight
            mode={getArmMode(pressed)}
            width={columnWidth}
            height={getHeight(pressed.endTime - pressed.beginTime)}
            start={AXIS_WIDTH + (pressed.day - 1) * columnWidth}
            top={getHeight(pressed.beginTime)}
            onEnd={() => {
              setPressed(undefined)
              onPress(pressed)
            }}
          />
        )}
      </View>
      {!enabled && <View style={[StyleSheet.absoluteFill, {backgroundColor: colors.c54_50}]} />}
    </View>
  )
}

/** Returns the cell size with which the chart fills the rest of the screen. */
function useChartSize() {
  const {width, height} = useWindowDimensions()
  const {top, bottom} = useSafeAreaInsets()
  /** Height of the title, legend, days and margins below the navigation bar. Android has larger margins. */
  const contentHeight = isAndroid() ? 195 : 162
  const gridHeight = height - top - navigationBarHeight - contentHeight - bottom
  return {columnWidth: (width - AXIS_WIDTH - MARGIN) / 7, rowHeight: gridHeight / 6}
}

/** Legend of the two modes, and the button that adds a range. */
function ChartHeader({names, enabled, onAdd}: Pick<WeekScheduleChartProps, 'names' | 'enabled' | 'onAdd'>) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.top}>
      <View style={styles.legends}>
        <Legend mode="arm" name={names.arm} />
        <Legend mode="disarm" name={names.disarm} />
      </View>
      <TouchableView
        disabled={!enabled}
        hitSlop={{top: 12, bottom: 12}}
        elementId="recommend_scheduleConfig_add_000001"
        onPress={onAdd}
        style={styles.add}
      >
        <Image source={getRemoteSourceUri('smart_scene_schedule_btn_add')} size={20} style={{tintColor: colors.c10}} />
        <Text color={colors.c10}>{t('scan_add')}</Text>
      </TouchableView>
    </View>
  )
}

const Legend = ({mode, name}: {mode: ArmMode; name: string}) => (
  <View style={styles.legend}>
    <View style={[styles.swatch, {backgroundColor: modeStyles[mode].color}]} />
    <Text size={12} numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </View>
)

/** Lines between the rows and columns, drawn over the segments. */
function GridLines({columnWidth, rowHeight}: {columnWidth: number; rowHeight: number}) {
  const {colors} = usePluginTheme()
  const color = {backgroundColor: colors.c43_50}
  return (
    <>
      {[1, 2, 3, 4, 5].map(row => (
        <View key={`row ${row}`} style={[styles.row, color, {top: row * rowHeight}]} />
      ))}
      {[1, 2, 3, 4, 5, 6].map(column => (
        <View key={`column ${column}`} style={[styles.column, color, {start: column * columnWidth}]} />
      ))}
    </>
  )
}

const styles = StyleSheet.create({
  chart: {paddingBottom: 14},
  top: {flexDirection: 'row', alignItems: 'center', height: 40, paddingHorizontal: MARGIN, gap: 16},
  // If the mode names are long, each gets its own line.
  legends: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16},
  legend: {flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%'},
  swatch: {width: 12, height: 12, borderRadius: 3},
  name: {flexShrink: 1},
  add: {flexDirection: 'row', alignItems: 'center', gap: 4},
  days: {flexDirection: 'row', height: 28, paddingStart: AXIS_WIDTH},
  day: {lineHeight: 28, textAlign: 'center'},
  body: {paddingStart: AXIS_WIDTH},
  time: {position: 'absolute', start: MARGIN, lineHeight: 16},
  grid: {flexDirection: 'row', alignSelf: 'flex-start', height: '100%', borderRadius: 10, overflow: 'hidden'},
  row: {position: 'absolute', start: 0, end: 0, height: 1, pointerEvents: 'none'},
  column: {position: 'absolute', top: 0, bottom: 0, width: 1, pointerEvents: 'none'},
})
