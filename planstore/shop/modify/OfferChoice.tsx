import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {choices, durationsOf, type Selection} from '../../core/goods/selection'
import {type SpecName, type SpecValue, specsOf} from '../../core/goods/specs'
import {gradeLook} from '../../core/grades/gradeLook'
import type {Device} from '../../core/types'
import type {CardPlaceProps} from '../choose/CardPlace'
import {GradeChangeTabs} from '../choose/GradeChangeTabs'
import {OfferTerms} from '../choose/OfferTerms'
import {ServiceTimeGoodsCard} from '../choose/ServiceTimeGoodsCard'
import {useGoodsEngine} from '../engine/useGoodsEngine'
import {screenName} from './useGoodsModify'

interface OfferChoiceProps {
  selection: Selection
  onChoose(spec: SpecName, value: SpecValue): void
  onChosenAt: CardPlaceProps['onChosenAt']
  devices: readonly Device[]
  supportDescriptiveAlertLevels: readonly string[]
}

/** Lets the user pick an offer by grade, duration and number of cameras. */
export function OfferChoice(props: OfferChoiceProps) {
  const {selection, onChoose, onChosenAt, devices, supportDescriptiveAlertLevels} = props
  const {colors} = usePluginTheme()
  const {chargeType, environment, enterFrom: enter_from} = useGoodsEngine()
  const specs = specsOf('vipStrategy', environment)
  const {goods} = selection
  if (!goods) return null
  const {theme, lightBkg, disabledTheme, disableBkg} = gradeLook(chargeType, goods.grade).themeColor
  const about = {screenName, enter_from}
  return (
    <>
      <GradeChangeTabs
        tabs={choices(specs, selection, 'grade').map(grade => ({
          label: gradeLook(chargeType, String(grade)).levelText,
          value: String(grade),
        }))}
        selected={goods.grade}
        onChange={({value}) => onChoose('grade', value)}
        style={{isSpecialOneTab: true, indicatorSelectedColor: colors[theme]}}
        extroInfo={{...about, supportDescriptiveAlertLevels}}
      />
      <ServiceTimeGoodsCard
        goodsList={durationsOf(selection, specs)}
        selected={goods}
        onSelect={({serviceTime}) => onChoose('serviceTime', serviceTime)}
        onChosenAt={onChosenAt}
        extroInfo={{...about, chargeType}}
      />
      <OfferTerms
        specs={specs}
        selection={selection}
        onChoose={onChoose}
        about={about}
        style={{
          normal: {color: colors[theme], backgroundColor: colors[lightBkg]},
          disabled: {color: colors[disabledTheme], backgroundColor: colors[disableBkg]},
        }}
      />
      {devices.some(({isMultiCamera}) => String(isMultiCamera) === 'true') && (
        <AppText size={11} color={colors.c41} style={styles.note}>
          {`* ${t('vasGoods:service_dual_lens_cameras_explain')}`}
        </AppText>
      )}
    </>
  )
}

const styles = StyleSheet.create({note: {paddingHorizontal: 24, paddingVertical: 8}})
