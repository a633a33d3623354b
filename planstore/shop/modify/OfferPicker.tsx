import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {choices, getDurationVariants, type SelectionState} from '../../core/goods/selection'
import {getSpecs, type SpecName, type SpecValue} from '../../core/goods/specs'
import {getGradeLook} from '../../core/grades/getGradeLook'
import type {Device} from '../../core/types'
import {GradeChangeTabs} from '../choose/GradeChangeTabs'
import {LensNote} from '../choose/LensNote'
import type {MeasuredCardProps} from '../choose/MeasuredCard'
import {OfferOptions} from '../choose/OfferOptions'
import {ServiceTimeGoodsCard} from '../choose/ServiceTimeGoodsCard'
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
export function OfferPicker(props: OfferPickerProps) {
  const {selection, onChoose, onSelectedLayout, devices, supportDescriptiveAlertLevels} = props
  const {colors} = usePluginTheme()
  const {chargeType, environment, enterFrom: enter_from} = useGoodsContext()
  const specs = getSpecs('vipStrategy', environment)
  const {goods} = selection
  if (!goods) return null
  const {theme, lightBkg, disabledTheme, disableBkg} = getGradeLook(chargeType, goods.grade).themeColor
  const screenInfo = {screenName, enter_from}
  const grades = choices(specs, selection, 'grade').map(String)
  const gradeTabs = grades.map(grade => ({label: getGradeLook(chargeType, grade).levelText, value: grade}))
  return (
    <>
      <GradeChangeTabs
        tabs={gradeTabs}
        selected={goods.grade}
        onChange={({value}) => onChoose('grade', value)}
        style={{isSpecialOneTab: true, indicatorSelectedColor: colors[theme]}}
        extroInfo={{...screenInfo, supportDescriptiveAlertLevels}}
      />
      <ServiceTimeGoodsCard
        goodsList={getDurationVariants(selection, specs)}
        selected={goods}
        onSelect={({serviceTime}) => onChoose('serviceTime', serviceTime)}
        onSelectedLayout={onSelectedLayout}
        extroInfo={{...screenInfo, chargeType}}
      />
      <OfferOptions
        specs={specs}
        selection={selection}
        onChoose={onChoose}
        screenInfo={screenInfo}
        style={{
          normal: {color: colors[theme], backgroundColor: colors[lightBkg]},
          disabled: {color: colors[disabledTheme], backgroundColor: colors[disableBkg]},
        }}
      />
      <LensNote devices={devices} />
    </>
  )
}
