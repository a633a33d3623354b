import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {DirectedView} from '@app/ui/DirectedView'
import {useScaleSize} from '@app/ui/useScaleSize'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {TrackedScrollView} from '../common/look/TrackedScrollView'
import {EquityList} from '../common/plans/EquityList'
import {ServiceTipsNotes} from '../common/plans/ServiceTipsNotes'
import {isFirstMonthFree} from '../common/prices/residual'
import {useStore} from '../core/appModel'
import {fullGradeName} from '../core/grades/fullGradeName'
import {WithTheme} from '../core/grades/WithTheme'
import {findBenefits} from '../core/records/parseBenefits'
import {AiIcon} from './AiIcon'
import type {Upgrades} from './fetchUpgrades'
import {getFirstPaymentNote} from './getFirstPaymentNote'
import {getHeaderColor} from './getHeaderColor'
import {UpgradePlanCard} from './UpgradePlanCard'
import {UpgradeTabs} from './UpgradeTabs'
import {getTabOffers, getUpgradeTabs} from './upgradeGoods'
import type {PricedOffer} from './usePricedOffer'

interface UpgradeContentProps {
  upgrades: Upgrades
  choice: PricedOffer
  isShare?: boolean | undefined
  /** Whether the content belongs to `UpgradeEntryScreen`, whose notes and colors differ slightly. */
  isEntry?: boolean
  /** Footer of the screen. */
  children: ReactNode
}

/**
 * Content of the upgrade screens: the plans that the current one can be upgraded to, and the benefits of the selected
 * one.
 */
export function UpgradeContent({
  upgrades: {offers, startedAsTrial, inAppStore},
  choice: {selected, priced, select},
  isShare,
  isEntry = false,
  children,
}: UpgradeContentProps) {
  const {colors, isRTL} = usePluginTheme()
  const {c40, c41, c43, c76} = colors
  const scaleSize = useScaleSize()
  const [scrollOffset, setScrollOffset] = useState(0)
  const [scrollViewTop, setScrollViewTop] = useState(0)
  const alertGrades = useStore(({dataCache}) => dataCache.supportDescriptiveAlertLevels)
  const rights = useStore(({dataCache}) => dataCache.rightsList)

  const {grade} = selected
  const tabs = getUpgradeTabs(offers)
  const {goodsEquityTab, upgradeGoodsEquityTab} = WithTheme(grade)
  const benefits = findBenefits(rights, grade)
  const hasAlerts = alertGrades.includes(grade.toLowerCase())

  const notes: string[] = []
  // The other screen, `UpgradeScreen`, shows the note about the App Store in its footer.
  if (!inAppStore) notes.push(getFirstPaymentNote(priced.now))
  else if (isEntry) notes.push('service_upgrade_page_ios_tips')
  if (hasAlerts) notes.push('service_disclaimer_ai_generated_new')

  function openTab(tab: string) {
    const [firstOffer] = getTabOffers(offers, tab)
    if (firstOffer) void select(firstOffer)
  }
  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: c43}]}>
      <Header bgColor={getHeaderColor(scrollOffset, scrollViewTop)} backIconColor={c76} />
      {tabs.length > 0 ? (
        <UpgradeTabs
          tabs={tabs}
          activeTab={grade}
          onPress={openTab}
          alertGrades={alertGrades}
          lineColor={isEntry ? goodsEquityTab : upgradeGoodsEquityTab}
        />
      ) : (
        <View style={styles.title}>
          <AppText role="heading" size={23} color={c40} style={styles.bold}>
            {fullGradeName(grade)}
          </AppText>
          {!isEntry && hasAlerts && <AiIcon size={20} />}
        </View>
      )}
      <TrackedScrollView
        v_is_shared_device={isShare}
        showsVerticalScrollIndicator={false}
        onLayout={({nativeEvent}) => setScrollViewTop(nativeEvent.layout.y)}
        onScroll={({nativeEvent}) => setScrollOffset(nativeEvent.contentOffset.y)}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {getTabOffers(offers, grade).map(goods => (
          <UpgradePlanCard
            key={goods.goodsId}
            goods={goods}
            isSelected={goods.goodsId === selected.goodsId}
            onPress={() => void select(goods)}
            firstMonthFree={!inAppStore && isFirstMonthFree(goods, startedAsTrial)}
          />
        ))}
        {notes.map(key => (
          <AppText key={key} size={scaleSize(11)} color={c41} style={[styles.note, {lineHeight: scaleSize(17)}]}>
            {`* ${t(key)}`}
          </AppText>
        ))}
        <AppText role="heading" size={scaleSize(16)} color={c40} style={[styles.bold, styles.heading]}>
          {t('equity.equityTips')}
        </AppText>
        <ServiceTipsNotes rightsList={benefits} showSupportDescriptiveAlertRightIntroduce={false} />
        <EquityList equityList={benefits} type={priced.goods.grade} />
      </TrackedScrollView>
      {children}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  title: {flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 15, paddingVertical: 8},
  bold: {fontWeight: 'bold'},
  content: {paddingHorizontal: 15, paddingTop: 12, paddingBottom: 30},
  note: {marginBottom: 6},
  heading: {marginTop: 15, marginBottom: 10},
})
