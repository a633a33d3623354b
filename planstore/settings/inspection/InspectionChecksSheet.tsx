import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Popup} from '@app/services/ui/Popup'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {ScrollView, StyleSheet, type TextStyle, useWindowDimensions, View} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {getImage} from '../../core/images/getImage'

/** Numbers of the checks, as in their translation keys. */
const checkNumbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
/** The checks up to this number work without live view access. */
const LAST_CHECK_WITHOUT_LIVE_VIEW = 3

/** Sheet that shows which checks of a camera need access to its live view. */
export function InspectionChecksSheet({visible, onClose}: {visible: boolean; onClose(): void}) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  const line = {borderColor: colors.c54}
  return (
    <Popup
      visible={visible}
      title={t('switch.premission.why.title')}
      closeId="vipStrategySetting_premissionClose_458a46"
      bodyStyle={styles.sheet}
      onClose={onClose}
    >
      <ScrollView style={{maxHeight: height * 0.6}} contentContainerStyle={styles.rows}>
        <AppText size={14} color={colors.c40} style={styles.text}>
          {t('switch.premission.why.tip')}
        </AppText>
        <View style={[styles.row, line]}>
          <ColumnTitle title={t('page.detection.title.left')} style={styles.check} />
          <ColumnTitle title={t('page.detection.title.middle')} style={styles.mark} />
          <ColumnTitle title={t('page.detection.title.rigth')} style={styles.mark} />
        </View>
        {checkNumbers.map(number => (
          <View key={number} style={[styles.row, line]}>
            <AppText size={14} color={colors.c40} style={styles.check}>
              {t(`page.detection.left.status${number}`)}
            </AppText>
            <Mark isDone />
            <Mark isDone={number <= LAST_CHECK_WITHOUT_LIVE_VIEW} />
          </View>
        ))}
      </ScrollView>
      <ThemedButton elementId="vipStrategySetting_premissionConfirm_458a46" onPress={onClose}>
        {t('alert.confirmText')}
      </ThemedButton>
    </Popup>
  )
}

/** Title of a column, in a font that shrinks so that no word is broken. */
function ColumnTitle({title, style}: {title: string; style: TextStyle}) {
  const {colors} = usePluginTheme()
  return (
    <AutoFitText initFontSize={13} numberOfLines={title.split(' ').length} color={colors.c41} style={style}>
      {title}
    </AutoFitText>
  )
}

/** Whether a check is done, in the column for inspections with or without live view access. */
const Mark = ({isDone}: {isDone: boolean}) => (
  <View style={styles.mark}>
    <FastImage source={getImage(isDone ? 'xunjian_set_shouquan' : 'xunjian_set_noshouquan')} style={styles.icon} />
  </View>
)

const styles = StyleSheet.create({
  sheet: {paddingBottom: 20},
  text: {marginBottom: 12, lineHeight: 20},
  rows: {paddingBottom: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12, borderBottomWidth: 1},
  check: {flex: 2},
  mark: {flex: 1, alignItems: 'center', textAlign: 'center'},
  icon: {width: 20, height: 20},
})
