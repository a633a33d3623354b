import {LPopupPicker} from '@app/kits/lkit/LPopupPicker'
import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {OptionCard} from '../../common/page/OptionCard'
import {OptionRow} from '../../common/page/OptionRow'
import {TitledPage} from '../../common/page/TitledPage'
import {endsNextDay, formatTimeRange} from '../../common/time/effectivePeriod'
import {PeriodType} from '../../common/time/periodType'
import {WeekdayPicker} from '../../common/time/WeekdayPicker'
import {goBackToEditor, sendResult} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import {usePeriodDraft} from './usePeriodDraft'

/** Screen for choosing the days and hours in which an automation may start. */
export function EffectiveTime({navigation, route}: SceneScreenProps<'EffectiveTime'>) {
  const {colors, isRTL} = usePluginTheme()
  const {effectiveTime, backType} = route.params ?? {}
  const period = usePeriodDraft(effectiveTime)
  const {timeType, days, customTimes, picker} = period
  const {begin: pickerBegin, end: pickerEnd} = picker.times
  const endDayText = endsNextDay(pickerBegin, pickerEnd)
    ? t('smart_scene_settings_period_1day')
    : t('smart_scene_settings_period_0day')

  function confirm() {
    sendResult(navigation, {messageType: 'selectEffectiveTime', effectiveTime: period.getStoredPeriod()})
    if (backType === 'pop') navigation.goBack()
    else goBackToEditor(navigation)
  }

  return (
    <TitledPage
      title={t('smart_scene_settings_period')}
      confirm={{elementId: 'custom_effectiveTimeSave_1be190', onPress: confirm}}
    >
      <OptionCard role="radiogroup">
        <OptionRow
          item={{
            title: t('smart_scene_settings_period_whole_day'),
            subTitle: formatTimeRange([0, 0], [23, 59]),
            value: PeriodType.WholeDay,
          }}
          checked={timeType === PeriodType.WholeDay}
          contentDivider
          elementId="custom_selectTimeType_9a3b60"
          onPress={period.chooseWholeDay}
        />
        <OptionRow
          item={{
            title: t('smart_custom_tab'),
            subTitle: customTimes
              ? formatTimeRange(customTimes.begin, customTimes.end)
              : t('smart_scene_settings_period_customize'),
            value: PeriodType.Custom,
          }}
          checked={timeType === PeriodType.Custom}
          elementId="custom_selectTimeType_9a3b60"
          onPress={period.openPicker}
        />
      </OptionCard>
      <OptionCard style={styles.days}>
        <Text style={styles.title}>{t('sweeper_clean_appoint_add_repeat_date')}</Text>
        <WeekdayPicker
          data={[0, 1, 2, 3, 4, 5, 6]}
          selectedWeek={days}
          elementId="custom_selectWeek_cb51a9"
          onPress={period.toggleWeekday}
        />
      </OptionCard>
      <LPopupPicker
        type="timeRange"
        visible={picker.isOpen}
        selectedIndex={[...pickerBegin, ...pickerEnd]}
        startTimeText={t('component_start')}
        endTimeText={t('component_end')}
        endTimeExplainText={endDayText}
        isRTL={isRTL}
        showClose
        closeId="close_effectiveTime_9c0c91"
        btnText={t('common_confirm')}
        btnId="confirm_effectiveTime_9971f6"
        themeColor={colors.c10}
        onChange={([beginHour = 0, beginMinute = 0, endHour = 0, endMinute = 0]) =>
          period.setPickerTimes({begin: [beginHour, beginMinute], end: [endHour, endMinute]})
        }
        onBtnPress={period.confirmPicker}
        onClose={period.closePicker}
      />
    </TitledPage>
  )
}

const styles = StyleSheet.create({
  days: {marginTop: 12, paddingTop: 15},
  title: {marginHorizontal: 15, fontWeight: 'bold'},
})
