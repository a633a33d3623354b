import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {periodName} from '../../common/plans/periodTexts'
import {useGo} from '../../core/go'
import {pickByGrade} from '../../core/grades/pickByGrade'
import {shortGradeName} from '../../core/grades/shortGradeName'
import {WithTheme} from '../../core/grades/WithTheme'
import type {StrategyInfo} from '../../core/records/types'
import type {IspInfo} from '../rules/readIspInfo'
import {PlanRow} from './PlanRow'

const DAY = 86_400
const withIcon = ['basic', 'plus', 'entry']
const withTitle = [...withIcon, 'pro']
const isIn = (grades: string[], grade: string) => grades.includes((grade || 'basic').toLowerCase())

/** Plans of a camera that came with a mobile contract: the one that can be activated, and the active one. */
export function IspStrategyCard({plan, isp}: {plan: StrategyInfo; isp: IspInfo}) {
  const {colors} = usePluginTheme()
  const go = useGo()
  const {id, grade, serviceTime, startTime = '', endTime = '', remaindDays = 0} = plan
  const iconOf = (grade: string) => (isIn(withIcon, grade) ? pickByGrade('plan', grade) : undefined)
  const left = (days: number) => t('service.available.days', {day: days})
  return (
    <View style={[styles.card, {backgroundColor: colors.c43}]}>
      <AppText size={16} color={colors.c40} style={styles.title}>
        {t('page.title.common')}
      </AppText>
      {isp.canActivate && (
        <PlanRow
          grade={isp.grade}
          icon={iconOf(isp.grade)}
          title={periodName(isp.serviceDays * DAY)}
          label={shortGradeName(isp.grade)}
        >
          <AppText size={12} color={colors.c41}>
            {left(isp.serviceDays)}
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
            icon={iconOf(grade)}
            title={periodName(serviceTime ?? 0)}
            {...(isIn(withTitle, grade) && {label: shortGradeName(grade || 'basic')})}
          >
            <AppText size={12} color={WithTheme(grade).strategyAutoRenew}>
              {t('service.type.inservice')}
            </AppText>
            <Line icon="common_icon_youxiaoqi_starter" text={`${startTime} - ${endTime}`} />
            <Line icon="common_icon_remainingdays_starter" text={left(remaindDays)} />
          </PlanRow>
        </TouchableView>
      )}
    </View>
  )
}

function Line({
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
