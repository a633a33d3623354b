import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import type {Benefit} from '../../core/records/parseBenefits'
import {RightsKey} from '../../core/records/types'

interface ServiceTipsNotesProps {
  /** Benefits of the plan. They determine most notes, unless a flag below overrides them. */
  rightsList?: readonly Benefit[] | undefined
  showSupportCloudStorageForUser?: boolean | undefined
  showSupportContinuousCloudStorageRight?: boolean | undefined
  showSupportDescriptiveAlertRightIntroduce?: boolean | undefined
  /** "EquityList" selects a different note about AI, for use below a list of benefits. */
  from?: string
  wrapperStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** Small print about a plan's benefits. */
export function ServiceTipsNotes({
  rightsList = [],
  showSupportCloudStorageForUser = true,
  showSupportContinuousCloudStorageRight,
  showSupportDescriptiveAlertRightIntroduce,
  from,
  wrapperStyle,
  textStyle,
}: ServiceTipsNotesProps) {
  const {c41} = usePluginTheme().colors
  const types = rightsList.map(({rightsType}) => rightsType.toLowerCase())
  const has = (type: string) => types.includes(type.toLowerCase())
  const showsContinuousStorageNote = showSupportContinuousCloudStorageRight ?? has(RightsKey.continuousStorage)
  const showsAiNote = showSupportDescriptiveAlertRightIntroduce ?? has(RightsKey.descriptiveAlert)

  function getAiNoteKey() {
    if (from === 'EquityList') return 'service_ai_result_inaccuracy_declare'
    if (has(RightsKey.dailyQuickLook)) return 'service_disclaimer_ai_generated_new'
    return 'service_disclaimer_ai_generated'
  }
  const notes: string[] = []
  if (showSupportCloudStorageForUser) notes.push(`* ${t('common.service.tips')}`)
  if (showsContinuousStorageNote) notes.push(t('plan_aor_device_support_notice'))
  if (showsAiNote) notes.push(`* ${t(getAiNoteKey())}`)
  return (
    <View style={[styles.notes, wrapperStyle]}>
      {notes.map(note => (
        <AppText key={note} size={11} color={c41} style={[styles.note, textStyle]}>
          {note}
        </AppText>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({notes: {marginBottom: 20}, note: {lineHeight: 17}})
