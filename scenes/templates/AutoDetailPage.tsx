import {t} from '@app/runtime/i18n/t'
import {Fragment} from 'react'
import {StyleSheet} from 'react-native'
import {NextArrow} from '../common/page/NextArrow'
import {OptionCard} from '../common/page/OptionCard'
import {OptionRow} from '../common/page/OptionRow'
import {EffectivePeriodRow} from '../common/time/EffectivePeriodRow'
import {formatSchedule} from '../common/time/timingCron'
import {useTimeZone} from '../common/time/useTimeZone'
import {getImageSource} from '../core/images'
import {useSceneMessages} from '../core/useSceneMessages'
import {ActionCards} from './ActionCards'
import {ConditionTypeCard} from './ConditionTypeCard'
import type {TemplateScreenProps} from './getOpenedTemplate'
import {SectionTitle} from './SectionTitle'
import {TemplatePage} from './TemplatePage'
import {SCHEDULE_TYPE} from './templateGroups'
import {shouldShowPeriod} from './templateRules'
import {useTemplate} from './useTemplate'

/** Screen for setting up a recommended automation. */
export function AutoDetailPage({navigation, route}: TemplateScreenProps) {
  const editor = useTemplate('auto', route)
  const zone = useTimeZone()
  const {draft, dispatch} = editor
  const {conditions, condTiming, effectiveTime} = draft
  useSceneMessages({
    // Ignore messages for the scene editor, which have no `properties`.
    selectTimingCondition({properties}) {
      if (properties) dispatch({type: 'set', settings: {condTiming: {cron: properties.cron}}})
    },
    selectEffectiveTime({effectiveTime}) {
      if (effectiveTime) dispatch({type: 'set', settings: {effectiveTime}})
    },
  })

  const editSchedule = () =>
    navigation.push('TimingSchedule', {from: 'AutoDetailPage', smartType: 'auto', properties: condTiming})
  return (
    <TemplatePage route={route} editor={editor}>
      {/* The key updates the displayed times after the time zone has changed. */}
      <Fragment key={zone}>
        {conditions.map(group => (
          <Fragment key={group.type}>
            <SectionTitle>{t('smart_custom_one_condition_meet_title')}</SectionTitle>
            {group.type === SCHEDULE_TYPE ? (
              <ScheduleConditionCard cron={condTiming.cron} iconKey={group.iconKey} onPress={editSchedule} />
            ) : (
              <ConditionTypeCard
                group={group}
                onChoose={device => dispatch({type: 'conditionDeviceChosen', groupType: group.type, device})}
              />
            )}
          </Fragment>
        ))}
        <ActionCards editor={editor} />
        {shouldShowPeriod(draft) && (
          <EffectivePeriodRow
            effectiveTime={effectiveTime}
            onPress={() => navigation.push('EffectiveTime', {effectiveTime, backType: 'pop'})}
            style={styles.row}
            titleStyle={styles.name}
          />
        )}
      </Fragment>
    </TemplatePage>
  )
}

interface ScheduleConditionCardProps {
  cron: string
  iconKey: string
  onPress(): void
}

/** Card with the schedule that starts the automation. */
function ScheduleConditionCard({cron, iconKey, onPress}: ScheduleConditionCardProps) {
  const {title, subtitle} = formatSchedule(cron)
  return (
    <OptionCard>
      <OptionRow
        boldTitle
        item={{title, subTitle: subtitle, icon: getImageSource(iconKey), value: cron}}
        onPress={onPress}
      >
        <NextArrow />
      </OptionRow>
    </OptionCard>
  )
}

const styles = StyleSheet.create({row: {marginHorizontal: 12.5}, name: {fontWeight: 'normal'}})
