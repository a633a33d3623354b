import {toRecord} from '@app/runtime/parse/toRecord'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {PageFrame} from '../../common/look/PageFrame'
import {useApp} from '../../core/appModel'
import {protectModuleConfig} from '../../core/settings/config'

/** Screen for testers, in English only, that lists the subscriptions of the phone's App Store account. */
export function PurchaseInfos() {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  // Read through `useApp`, so that the screen rerenders if the purchases arrive while it's open.
  const purchaseInfos = useApp(() => protectModuleConfig.purchaseInfos)
  const purchases = Array.isArray(purchaseInfos) ? purchaseInfos : undefined
  return (
    <PageFrame background={colors.c54a} header={<Header title="Apple purchase records" />}>
      <View style={[styles.page, {paddingBottom: bottom + 24}]}>
        <PurchaseList purchases={purchases} />
      </View>
    </PageFrame>
  )
}

function PurchaseList({purchases}: {purchases: unknown[] | undefined}) {
  const {colors} = usePluginTheme()
  if (!purchases)
    return <EmptyNotice title="No data" text="Purchase records appear after Apple account verification completes." />
  if (purchases.length === 0)
    return <EmptyNotice title="No purchase records" text="No subscription purchases were found for this account." />
  const unit = purchases.length === 1 ? 'record' : 'records'
  return (
    <>
      {purchases.map((purchase, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a purchase can repeat, so its product ID isn't a unique key
        <Receipt key={index} purchase={purchase} position={index + 1} />
      ))}
      <AppText size={12} color={colors.c41} style={styles.centered}>
        {`${purchases.length} ${unit}. Long-press a field to copy.`}
      </AppText>
    </>
  )
}

function EmptyNotice({title, text}: {title: string; text: string}) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.nothing}>
      <AppText role="heading" size={18} color={colors.c40} style={styles.bold}>
        {title}
      </AppText>
      <AppText size={14} color={colors.c41} style={styles.centered}>
        {text}
      </AppText>
    </View>
  )
}

function Receipt({purchase, position}: {purchase: unknown; position: number}) {
  const {colors} = usePluginTheme()
  const {subscriptionGroupID, productId} = toRecord(purchase) ?? {}
  const rows = [
    ['Subscription group ID', subscriptionGroupID],
    ['Product ID', productId],
  ] as const
  const line = {borderColor: colors.c64}
  return (
    <View style={[styles.card, line, {backgroundColor: colors.c43}]}>
      <View style={[styles.head, line]}>
        <View style={[styles.badge, {backgroundColor: colors.c10_05}]}>
          <AppText size={12} color={colors.c10}>
            {position}
          </AppText>
        </View>
        <AppText size={16} color={colors.c40} style={styles.bold}>
          Receipt
        </AppText>
      </View>
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <AppText size={12} color={colors.c41}>
            {label}
          </AppText>
          <AppText selectable size={14} color={colors.c40}>
            {String(value ?? '-')}
          </AppText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  page: {gap: 12, padding: 15},
  nothing: {alignItems: 'center', gap: 8, paddingTop: 80, paddingHorizontal: 30},
  centered: {textAlign: 'center'},
  bold: {fontWeight: 'bold'},
  card: {borderWidth: StyleSheet.hairlineWidth, borderRadius: 10},
  head: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, borderBottomWidth: StyleSheet.hairlineWidth},
  badge: {minWidth: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12},
  row: {gap: 4, paddingHorizontal: 12, paddingVertical: 10},
})
