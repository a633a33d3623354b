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

/** Prices, notes and benefits of a grade. The background image behind the header doesn't scroll with them. */
export function EquityGradePage({grade}: {grade: ComparedGrade}) {
  const {isRTL} = usePluginTheme()
  const {top, bottom} = useSafeAreaInsets()
  const {chargeType} = useGoodsContext()
  const {goodsEquityBkgImage} = getGradeLook(chargeType, grade.value)
  const header = top + navigationBarHeight
  const renderBackground = (offset: number) =>
    goodsEquityBkgImage && (
      <FastImage
        source={getGoodsImage(goodsEquityBkgImage)}
        resizeMode="stretch"
        style={[styles.behind, {top: -offset}]}
      />
    )
  return (
    <>
      <View style={[styles.header, {height: header}]}>{renderBackground(0)}</View>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        {renderBackground(header)}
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

const styles = StyleSheet.create({
  header: {overflow: 'hidden'},
  page: {gap: 20, paddingTop: 21, paddingHorizontal: 15},
  behind: {position: 'absolute', start: 0, width: '100%', aspectRatio: 750 / 474},
})
