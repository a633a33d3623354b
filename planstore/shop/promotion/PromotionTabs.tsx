import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet} from 'react-native'
import {shortGradeName} from '../../core/grades/shortGradeName'
import {WithTheme} from '../../core/grades/WithTheme'

interface PromotionTabsProps {
  grades: readonly string[]
  chosen: string
  onChoose(grade: string): void
}

/** Tabs for the grades that a promotion sells. */
export function PromotionTabs({grades, chosen, onChoose}: PromotionTabsProps) {
  const {c41, c43} = usePluginTheme().colors
  const {goodsUnselect, promotionEquityTabBg} = WithTheme(chosen)
  return (
    <Gradient role="tablist" colors={promotionEquityTabBg} angle={90} style={styles.tabs}>
      {grades.map(grade => {
        const isChosen = grade === chosen
        return (
          <TouchableView
            key={grade}
            role="tab"
            aria-selected={isChosen}
            elementId="vipStrategyPromotion_promotionLevelSelect_4skb81"
            throttle={false}
            style={[styles.tab, isChosen && [styles.raised, {backgroundColor: c43}]]}
            onPress={() => onChoose(grade)}
          >
            <AppText size={16} color={isChosen ? goodsUnselect : c41} numberOfLines={1} style={isChosen && styles.bold}>
              {shortGradeName(grade)}
            </AppText>
          </TouchableView>
        )
      })}
    </Gradient>
  )
}

const styles = StyleSheet.create({
  tabs: {flexDirection: 'row', alignItems: 'flex-end'},
  tab: {flex: 1, height: 44, alignItems: 'center', justifyContent: 'center'},
  raised: {height: 50, borderTopLeftRadius: 12, borderTopRightRadius: 12},
  bold: {fontWeight: 'bold'},
})
