import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {readBenefits} from '../../core/records/readBenefits'
import {RightsKey} from '../../core/records/types'

interface ServiceTipsNotesProps {
  /** Raw list of benefits from the server. It determines which notes are shown, unless a flag below overrides it. */
  rightsList?: unknown
  showSupportCloudStorageForUser?: boolean | undefined
  showSupportContinuousCloudStorageRight?: boolean | undefined
  showSupportDescriptiveAlertRightIntroduce?: boolean | undefined
  /** "EquityList" if shown below a list of benefits, which has a different note about AI. */
  from?: string
  wrapperStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** The small print below a list of benefits. */
export function ServiceTipsNotes({
  rightsList,
  showSupportCloudStorageForUser = true,
  showSupportContinuousCloudStorageRight,
  showSupportDescriptiveAlertRightIntroduce,
  from,
  wrapperStyle,
  textStyle,
}: ServiceTipsNotesProps) {
  const {c41} = usePluginTheme().colors
  const types = readBenefits(rightsList).map(({rightsType}) => rightsType.toLowerCase())
  const has = (type: string) => types.includes(type.toLowerCase())
  const aiNote =
    from === 'EquityList'
      ? 'service_ai_result_inaccuracy_declare'
      : has(RightsKey.dailyQuickLook)
        ? 'service_disclaimer_ai_generated_new'
        : 'service_disclaimer_ai_generated'
  const notes = [
    showSupportCloudStorageForUser && `* ${t('common.service.tips')}`,
    (showSupportContinuousCloudStorageRight ?? has(RightsKey.continuousStorage)) && t('plan_aor_device_support_notice'),
    (showSupportDescriptiveAlertRightIntroduce ?? has(RightsKey.descriptiveAlert)) && `* ${t(aiNote)}`,
  ]
  return (
    <View style={[styles.notes, wrapperStyle]}>
      {notes.map(
        note =>
          note && (
            <AppText key={note} size={11} color={c41} style={[styles.note, textStyle]}>
              {note}
            </AppText>
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({notes: {marginBottom: 20}, note: {lineHeight: 17}})
