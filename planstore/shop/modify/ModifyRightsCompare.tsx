import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button} from '@app/services/ui/Button'
import {FastImage} from '@app/services/ui/FastImage'
import {Popup} from '@app/services/ui/Popup'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {Benefit} from '../../core/records/parseBenefits'
import {useGoodsContext} from '../shared/useGoodsContext'
import {BenefitTable} from './BenefitTable'
import {buildBenefitComparison} from './buildBenefitComparison'

const MAX_HIGHLIGHTS = 4

interface ModifyRightsCompareProps {
  /** Benefits of the current plan and of the selected offer. */
  currentRightsList: readonly Benefit[] | undefined
  newRightsList: readonly Benefit[] | undefined
  /** Whether to offer a comparison. False if both plans have the same grade. */
  isShowCompareButton: boolean
}

/** Highlights of the selected offer, with a popup that compares its benefits to those of the current plan. */
export function ModifyRightsCompare({
  currentRightsList = [],
  newRightsList = [],
  isShowCompareButton,
}: ModifyRightsCompareProps) {
  const {colors} = usePluginTheme()
  const {chargeType} = useGoodsContext()
  const [isOpen, setOpen] = useState(false)
  return (
    <View style={[styles.section, {backgroundColor: colors.c43}]}>
      <AppText role="heading" size={16} color={colors.c40} style={styles.bold}>
        {t('vasGoods:service_modify_plan_feature_highlights')}
      </AppText>
      {newRightsList.slice(0, MAX_HIGHLIGHTS).map(({rightsType, descr, imgUrl}, place) => (
        <View key={rightsType || place} style={styles.row}>
          <FastImage source={{uri: imgUrl}} style={styles.icon} />
          <AppText size={14} color={colors.c40} style={styles.text}>
            {descr}
          </AppText>
        </View>
      ))}
      {isShowCompareButton && (
        <Button
          type="default"
          elementId={`${chargeType}_GradeSpecificationGoodsModify_compareStrategies_d56827`}
          style={{borderColor: colors.c113}}
          customButtonTextStyle={{color: colors.c40, fontSize: 14}}
          onPress={() => setOpen(true)}
        >
          {t('vasGoods:service_modify_plan_compare_to_old_plan')}
        </Button>
      )}
      <Popup
        visible={isOpen}
        title={t('vasGoods:service_benefit_comparison_pop_up_title')}
        onClose={() => setOpen(false)}
        bodyStyle={styles.popup}
      >
        <BenefitTable rows={buildBenefitComparison(currentRightsList, newRightsList)} />
      </Popup>
    </View>
  )
}

const styles = StyleSheet.create({
  section: {paddingVertical: 15, paddingHorizontal: 25, gap: 12},
  bold: {fontWeight: 'bold'},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  icon: {width: 25, height: 25},
  text: {flex: 1, lineHeight: 21},
  popup: {paddingBottom: 24},
})
