import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {DirectedView} from '@app/ui/DirectedView'
import {navigationBarHeight} from '@app/ui/metrics'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {EquityList} from '../../common/plans/EquityList'
import {goodsPicture} from '../../core/goods/goodsPicture'
import {gradeLook} from '../../core/grades/gradeLook'
import {useGoodsEngine} from '../engine/useGoodsEngine'
import {EquityGradeCard} from './EquityGradeCard'
import {EquityTips} from './EquityTips'
import type {EquityGrade} from './equityGrades'

/** Page of a grade with its card, notes and benefits. The background image behind the header doesn't scroll. */
export function EquityGradePage({grade}: {grade: EquityGrade}) {
  const {isRTL} = usePluginTheme()
  const {top, bottom} = useSafeAreaInsets()
  const {chargeType} = useGoodsEngine()
  const {goodsEquityBkgImage} = gradeLook(chargeType, grade.value)
  const header = top + navigationBarHeight
  const ground = (offset: number) =>
    goodsEquityBkgImage && (
      <FastImage
        source={goodsPicture(goodsEquityBkgImage)}
        resizeMode="stretch"
        style={[styles.behind, {top: -offset}]}
      />
    )
  return (
    <>
      <View style={[styles.header, {height: header}]}>{ground(0)}</View>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        {ground(header)}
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
