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
import {useStore} from '../core/appModel'
import type {Goods} from '../core/goods/types'
import {fullGradeName} from '../core/grades/fullGradeName'
import {WithTheme} from '../core/grades/WithTheme'
import {findBenefits} from '../core/records/parseBenefits'
import {getHeaderColor} from './getHeaderColor'
import {UpgradePlanCard} from './UpgradePlanCard'
import {AiIcon, UpgradeTabs} from './UpgradeTabs'
import {getTabOffers, getUpgradeTabs} from './upgradeGoods'
import type {PricedOffer} from './usePricedOffer'

interface UpgradeContentProps {
  offers: readonly Goods[]
  choice: PricedOffer
  startedAsTrial: boolean
  inAppStore: boolean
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
export function UpgradeContent(props: UpgradeContentProps) {
  const {offers, choice, startedAsTrial, inAppStore, isShare, isEntry = false, children} = props
  const {c40, c41, c43, c76} = usePluginTheme().colors
  const {isRTL} = usePluginTheme()
  const scaleSize = useScaleSize()
  const {priced, picked, choose} = choice
  const tabs = getUpgradeTabs(offers)
  const tab = tabs.length > 0 ? picked.grade : undefined
  const [scroll, setScroll] = useState({offset: 0, top: 0})
  const alertGrades = useStore(({dataCache}) => dataCache.supportDescriptiveAlertLevels)
  const rights = useStore(({dataCache}) => dataCache.rightsList)
  const theme = WithTheme(tab)
  const hasAlerts = ({grade}: Goods) => alertGrades.includes(grade.toLowerCase())
  const benefits = findBenefits(rights, picked.grade)
  const first = offers[0] ?? picked

  function openTab(next: string) {
    const [offer] = getTabOffers(offers, next)
    if (offer) void choose(offer)
  }
  const priceNote = Number(priced.now) === 0 ? 'service_monthly_plan_upgrade_tips' : 'service_yearly_plan_upgrade_tips'
  const notes = [
    // In `UpgradeScreen`, `AppStoreFooter` already shows the App Store note.
    ...(!inAppStore ? [priceNote] : isEntry ? ['service_upgrade_page_ios_tips'] : []),
    ...(hasAlerts(picked) ? ['service_disclaimer_ai_generated_new'] : []),
  ]
  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: c43}]}>
      <Header bgColor={getHeaderColor(scroll.offset, scroll.top)} backIconColor={c76} />
      {tabs.length > 0 ? (
        <UpgradeTabs
          tabs={tabs}
          active={tab}
          onPress={openTab}
          alertGrades={alertGrades}
          lineColor={isEntry ? theme.goodsEquityTab : theme.upgradeGoodsEquityTab}
        />
      ) : (
        <View style={styles.title}>
          <AppText role="heading" size={23} color={c40} style={styles.bold}>
            {fullGradeName(first.grade)}
          </AppText>
          {!isEntry && hasAlerts(first) && <AiIcon size={20} />}
        </View>
      )}
      <TrackedScrollView
        v_is_shared_device={isShare}
        showsVerticalScrollIndicator={false}
        onLayout={({nativeEvent}) => setScroll({...scroll, top: nativeEvent.layout.y})}
        onScroll={({nativeEvent}) => setScroll({...scroll, offset: nativeEvent.contentOffset.y})}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {getTabOffers(offers, tab).map(goods => (
          <UpgradePlanCard
            key={goods.goodsId}
            goods={goods}
            isSelected={goods.goodsId === picked.goodsId}
            onPress={() => void choose(goods)}
            firstMonthFree={!startedAsTrial && !inAppStore}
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
