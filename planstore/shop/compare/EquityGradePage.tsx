import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {DirectedView} from '@app/ui/DirectedView'
import {navigationBarHeight} from '@app/ui/metrics'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {EquityList} from '../../common/plans/EquityList'
import {getGoodsImage} from '../../core/goods/getGoodsImage'
import {getGradeLook} from '../../core/grades/getGradeLook'
import {useGoodsContext} from '../shared/useGoodsContext'
import type {ComparedGrade} from './buildGradeComparison'
import {EquityGradeCard} from './EquityGradeCard'
import {EquityTips} from './EquityTips'

/**
 * Prices, notes and benefits of a grade. Its background image is rendered twice: the part behind the header stays in
 * place, while the rest scrolls with the content.
 */
export function EquityGradePage({grade}: {grade: ComparedGrade}) {
  const {isRTL} = usePluginTheme()
  const {top, bottom} = useSafeAreaInsets()
  const {chargeType} = useGoodsContext()
  const headerHeight = top + navigationBarHeight
  return (
    <>
      <View style={[styles.header, {height: headerHeight}]}>
        <GradeBackground grade={grade.value} top={0} />
      </View>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <GradeBackground grade={grade.value} top={-headerHeight} />
        <DirectedView rtl={isRTL} style={[styles.page, {paddingBottom: bottom + 110}]}>
          <EquityGradeCard grade={grade} />
          <EquityTips benefits={grade.benefits} />
          <EquityList
            equityList={grade.benefits}
            type={grade.value}
            elementIds={{
              open: `${chargeType}_RightsItemList_lookBenefitDetail_45eba3`,
              close: `${chargeType}_RightsItemList_closeEquityModal_b04bb6`,
            }}
          />
        </DirectedView>
      </ScrollView>
    </>
  )
}

function GradeBackground({grade, top}: {grade: string; top: number}) {
  const {chargeType} = useGoodsContext()
  const {goodsEquityBkgImage} = getGradeLook(chargeType, grade)
  if (!goodsEquityBkgImage) return null
  return (
    <FastImage source={getGoodsImage(goodsEquityBkgImage)} resizeMode="stretch" style={[styles.background, {top}]} />
  )
}

const styles = StyleSheet.create({
  header: {overflow: 'hidden'},
  page: {gap: 20, paddingTop: 21, paddingHorizontal: 15},
  background: {position: 'absolute', start: 0, width: '100%', aspectRatio: 750 / 474},
})
