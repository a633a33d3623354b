import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {formatPlanNameByPeriod} from '../../common/plans/periodTexts'
import {pickByGrade} from '../../core/grades/pickByGrade'
import {shortGradeName} from '../../core/grades/shortGradeName'
import {WithTheme} from '../../core/grades/WithTheme'
import {useNavigate} from '../../core/navigation'
import type {StrategyInfo} from '../../core/records/types'
import type {IspInfo} from '../rules/parseIspInfo'
import {PlanRow} from './PlanRow'

const DAY_SECONDS = 86_400
const gradesWithIcon = ['basic', 'plus', 'entry']
const gradesWithTitle = [...gradesWithIcon, 'pro']
const isGradeIn = (grades: string[], grade: string) => grades.includes((grade || 'basic').toLowerCase())

/** Card with the plans from a camera's mobile contract, both the active one and the one that can be activated. */
export function IspStrategyCard({plan, isp}: {plan: StrategyInfo; isp: IspInfo}) {
  const {colors} = usePluginTheme()
  const go = useNavigate()
  const {id, grade, serviceTime, startTime = '', endTime = '', remaindDays = 0} = plan
  const getIcon = (grade: string) => (isGradeIn(gradesWithIcon, grade) ? pickByGrade('plan', grade) : undefined)
  const formatDaysLeft = (days: number) => t('service.available.days', {day: days})
  return (
    <View style={[styles.card, {backgroundColor: colors.c43}]}>
      <AppText size={16} color={colors.c40} style={styles.title}>
        {t('page.title.common')}
      </AppText>
      {isp.canActivate && (
        <PlanRow
          grade={isp.grade}
          icon={getIcon(isp.grade)}
          title={formatPlanNameByPeriod(isp.serviceDays * DAY_SECONDS)}
          label={shortGradeName(isp.grade)}
        >
          <AppText size={12} color={colors.c41}>
            {formatDaysLeft(isp.serviceDays)}
          </AppText>
        </PlanRow>
      )}
      {Boolean(serviceTime) && (
        <TouchableView
          elementId="vipStrategyServiceDetail_skipPackgelist_d23087"
          onPress={() => go({route: 'vipStrategyStrategyDetail', params: {strategyId: id, isIspDev: isp.isIspDev}})}
        >
          <PlanRow
            grade={grade}
            icon={getIcon(grade)}
            title={formatPlanNameByPeriod(serviceTime ?? 0)}
            {...(isGradeIn(gradesWithTitle, grade) && {label: shortGradeName(grade || 'basic')})}
          >
            <AppText size={12} color={WithTheme(grade).strategyAutoRenew}>
              {t('service.type.inservice')}
            </AppText>
            <IconTextRow icon="common_icon_youxiaoqi_starter" text={`${startTime} - ${endTime}`} />
            <IconTextRow icon="common_icon_remainingdays_starter" text={formatDaysLeft(remaindDays)} />
          </PlanRow>
        </TouchableView>
      )}
    </View>
  )
}

function IconTextRow({
  icon,
  text,
}: {
  icon: 'common_icon_youxiaoqi_starter' | 'common_icon_remainingdays_starter'
  text: string
}) {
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
