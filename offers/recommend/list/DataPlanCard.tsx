import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import type {RowProps} from './rowProps'
import {ServiceCard} from './ServiceCard'

/** Prefix of the analytics IDs. Names the services page even if the card is shown elsewhere. */
const ELEMENT_ID_PREFIX = 'AddSeriviceRecommendListPage_'

interface DataPlanCardProps extends Pick<RowProps, 'offer' | 'open'> {
  /** Whether the offer is from the cache. If so, the remaining data is hidden, since it may have changed. */
  isCached: boolean
}

/** Card that shows how much of a camera's mobile data is left. */
export function DataPlanCard({offer, open, isCached}: DataPlanCardProps) {
  const {colors} = usePluginTheme()
  const {status = '', mobileData, note, noteColor} = offer
  const {left = '', total = '', unlimited = false} = mobileData ?? {}
  const isRunningOut = !unlimited && (status === 'exhausted' || status === 'insufficient')
  const formatAmount = (amount: string) => (unlimited ? t('pc_unlimited') : amount)
  const remainingData = {
    label: t('service_traffic_management_remaining_data'),
    value: formatAmount(isCached ? '' : left),
    color: isRunningOut ? colors.c30 : colors.c80,
  }
  const totalData = {
    label: t('service_traffic_management_total_data'),
    value: formatAmount(total),
    color: colors.c218,
  }
  const amounts = status === 'expired' ? [] : [remainingData, totalData]
  return (
    <ServiceCard
      offer={offer}
      elementId={ELEMENT_ID_PREFIX}
      open={open}
      nameColor={colors.c218}
      note={note}
      noteColor={noteColor ?? colors.c41}
      texts={amounts.map(({label, value}) => `${label} ${value}`)}
      style={[styles.card, {minHeight: amounts.length ? 152 : 98}]}
    >
      <View style={styles.amounts}>
        {amounts.map(({label, value, color}) => (
          <View key={label} style={styles.amount}>
            <AppText size={11} color={colors.c41}>
              {label}
            </AppText>
            <AppText size={18} color={color} style={styles.value}>
              {value}
            </AppText>
          </View>
        ))}
      </View>
    </ServiceCard>
  )
}

const styles = StyleSheet.create({
  card: {justifyContent: 'center'},
  amounts: {flexDirection: 'row'},
  amount: {flex: 1, gap: 2},
  value: {fontWeight: 'bold'},
})
