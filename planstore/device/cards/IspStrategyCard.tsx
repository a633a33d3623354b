import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {formatPlanDates} from '../../common/plans/formatPlanDates'
import {formatPlanNameByPeriod} from '../../common/plans/periodTexts'
import {pickByGrade} from '../../core/grades/pickByGrade'
import {shortGradeName} from '../../core/grades/shortGradeName'
import {WithTheme} from '../../core/grades/WithTheme'
import {useNavigate} from '../../core/navigation'
import type {StrategyInfo} from '../../core/records/types'
import type {IspInfo} from '../rules/parseIspInfo'
import {PlanRow} from './PlanRow'

const DAY_SECONDS = 86_400

/** Card with the plans from a camera's network operator, both the active one and the one that can be activated. */
export function IspStrategyCard({plan, isp}: {plan: StrategyInfo; isp: IspInfo}) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.card, {backgroundColor: colors.c43}]}>
      <AppText size={16} color={colors.c40} style={styles.title}>
        {t('page.title.common')}
      </AppText>
      {isp.canActivate && <AvailablePlan grade={isp.grade} serviceDays={isp.serviceDays} />}
      {Boolean(plan.serviceTime) && <ActivePlan plan={plan} isIspDev={isp.isIspDev} />}
    </View>
  )
}

function AvailablePlan({grade, serviceDays}: Pick<IspInfo, 'grade' | 'serviceDays'>) {
  const {colors} = usePluginTheme()
  return (
    <PlanRow
      grade={grade}
      icon={getPlanIcon(grade)}
      title={formatPlanNameByPeriod(serviceDays * DAY_SECONDS)}
      label={shortGradeName(grade)}
    >
      <AppText size={12} color={colors.c41}>
        {formatDaysLeft(serviceDays)}
      </AppText>
    </PlanRow>
  )
}

function ActivePlan({plan, isIspDev}: {plan: StrategyInfo; isIspDev: boolean}) {
  const go = useNavigate()
  const {id, grade, serviceTime = 0, startTime = '', endTime = '', remaindDays = 0} = plan
  return (
    <TouchableView
      elementId="vipStrategyServiceDetail_skipPackgelist_d23087"
      onPress={() => go({route: 'vipStrategyStrategyDetail', params: {strategyId: id, isIspDev}})}
    >
      <PlanRow
        grade={grade}
        icon={getPlanIcon(grade)}
        title={formatPlanNameByPeriod(serviceTime)}
        label={getActivePlanLabel(grade)}
      >
        <AppText size={12} color={WithTheme(grade).strategyAutoRenew}>
          {t('service.type.inservice')}
        </AppText>
        <IconTextRow icon="common_icon_youxiaoqi_starter" text={formatPlanDates(startTime, endTime)} />
        <IconTextRow icon="common_icon_remainingdays_starter" text={formatDaysLeft(remaindDays)} />
      </PlanRow>
    </TouchableView>
  )
}

/** Returns the icon of a plan. Only these grades have one here. */
function getPlanIcon(grade: string) {
  const hasIcon = ['basic', 'plus', 'entry'].includes(toGradeKey(grade))
  return hasIcon ? pickByGrade('plan', grade) : undefined
}

/** Returns the name of the active plan's grade. Only these grades are named. */
function getActivePlanLabel(grade: string): string | undefined {
  const hasLabel = ['basic', 'plus', 'entry', 'pro'].includes(toGradeKey(grade))
  return hasLabel ? shortGradeName(grade || 'basic') : undefined
}

/** Converts a grade to lower case. Plans without one are of the grade Basic. */
const toGradeKey = (grade: string) => (grade || 'basic').toLowerCase()

const formatDaysLeft = (days: number) => t('service.available.days', {day: days})

interface IconTextRowProps {
  icon: 'common_icon_youxiaoqi_starter' | 'common_icon_remainingdays_starter'
  text: string
}

function IconTextRow({icon, text}: IconTextRowProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.line}>
      <PlanIcon name={icon} size={14} color={colors.c41} />
      <AppText size={12} color={colors.c41}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {gap: 10, marginHorizontal: 15, padding: 15, borderRadius: 10},
  title: {fontWeight: 'bold'},
  line: {flexDirection: 'row', alignItems: 'center', gap: 5},
})
