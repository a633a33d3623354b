import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {SelectionState} from '../../core/goods/selection'
import {getSpecs, type SpecName, type SpecValue} from '../../core/goods/specs'
import {getGradeLook} from '../../core/grades/getGradeLook'
import type {Device} from '../../core/types'
import {GradeChangeTabs} from '../choose/GradeChangeTabs'
import {GradeOffers, getGradeTabs} from '../choose/GradeOffers'
import type {MeasuredCardProps} from '../choose/MeasuredCard'
import {useGoodsContext} from '../shared/useGoodsContext'
import {screenName} from './useModifyPlanPage'

interface OfferPickerProps {
  selection: SelectionState
  onChoose(spec: SpecName, value: SpecValue): void
  onSelectedLayout: MeasuredCardProps['onSelectedLayout']
  devices: readonly Device[]
  supportDescriptiveAlertLevels: readonly string[]
}

/** Controls for selecting an offer by grade, duration and number of cameras. */
export function OfferPicker({supportDescriptiveAlertLevels, ...offersProps}: OfferPickerProps) {
  const {colors} = usePluginTheme()
  const {environment, enterFrom: enter_from} = useGoodsContext()
  const {selection, onChoose} = offersProps
  const {goods} = selection
  if (!goods) return null
  const specs = getSpecs('vipStrategy', environment)
  const screenInfo = {screenName, enter_from}
  return (
    <>
      <GradeChangeTabs
        tabs={getGradeTabs(specs, selection)}
        selected={goods.grade}
        onChange={({value}) => onChoose('grade', value)}
        style={{
          isSpecialOneTab: true,
          indicatorSelectedColor: colors[getGradeLook('vipStrategy', goods.grade).themeColor.theme],
        }}
        extroInfo={{...screenInfo, supportDescriptiveAlertLevels}}
      />
      <GradeOffers {...offersProps} specs={specs} screenInfo={screenInfo} />
    </>
  )
}
