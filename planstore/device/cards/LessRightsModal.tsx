import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {ScrollView, StyleSheet, View} from 'react-native'
import {ImageSheet} from '../../common/look/ImageSheet'
import {PlanIcon} from '../../common/look/PlanIcon'
import {ThemedButton} from '../../common/look/ThemedButton'
import {ComparisonMark} from '../../common/plans/ComparisonMark'
import {getImage} from '../../core/images/getImage'
import type {Benefit} from '../../core/records/parseBenefits'

interface LessRightsModalProps {
  visible: boolean
  rightsList: Benefit[]
  /** Keys of the benefits that this camera can use. */
  deviceRights: string[]
  onClose(): void
}

/** Sheet that shows which benefits of its plan a camera can use. */
export function LessRightsModal({visible, rightsList, deviceRights, onClose}: LessRightsModalProps) {
  const {colors} = usePluginTheme()
  return (
    <ImageSheet
      visible={visible}
      backdrop={{source: getImage('lessRightsModalbg'), ratio: 512 / 700}}
      onClose={onClose}
    >
      <AppText role="heading" size={20} color={colors.c40} style={styles.bold}>
        {t('service_benefit_comparison_pop_up_title')}
      </AppText>
      <AppText size={14} color={colors.c41}>
        {t('service_benefit_comparison_pop_up_tip')}
      </AppText>
      <View style={[styles.table, {borderColor: colors.c205_20}]}>
        <View style={styles.row}>
          <AppText size={14} color={colors.c40} style={[styles.name, styles.bold]}>
            {t('service_introduction_compare_benefits')}
          </AppText>
          <Gradient colors={[colors.c205_10, colors.c205_20]} angle={90} style={styles.mark}>
            <AppText size={14} color={colors.c205} style={[styles.centered, styles.bold]}>
              {t('service_benefit_comparison_table_capability')}
            </AppText>
          </Gradient>
        </View>
        <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
          {rightsList.map(({rightsType, rightsName}) => {
            const isAvailable = deviceRights.includes(rightsType)
            return (
              <View key={rightsType} style={[styles.row, styles.below, {borderColor: colors.c205_20}]}>
                <AppText size={14} color={colors.c40} style={styles.name}>
                  {rightsName}
                </AppText>
                <ComparisonMark isIncluded={isAvailable} style={styles.mark}>
                  <PlanIcon
                    name={isAvailable ? 'benefits_basic' : 'benefits_basic2'}
                    size={18}
                    color={isAvailable ? colors.c205 : colors.c41}
                  />
                </ComparisonMark>
              </View>
            )
          })}
        </ScrollView>
      </View>
      <ThemedButton
        elementId="vipStrategyServiceDetail_LessRightsModalConfirm_4b1877"
        style={{backgroundColor: colors.c213}}
        onPress={onClose}
      >
        {t('common_got_it_button')}
      </ThemedButton>
    </ImageSheet>
  )
}

const styles = StyleSheet.create({
  bold: {fontWeight: 'bold'},
  table: {flexShrink: 1, marginVertical: 8, borderWidth: 1, borderRadius: 10, overflow: 'hidden'},
  scroll: {flexShrink: 1, flexGrow: 0},
  row: {flexDirection: 'row', minHeight: 48},
  below: {borderTopWidth: 1},
  name: {flex: 2, alignSelf: 'center', paddingHorizontal: 12, paddingVertical: 6},
  mark: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 6},
  centered: {textAlign: 'center'},
})
