import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Popup} from '@app/services/ui/Popup'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {getImage} from '../../core/images/getImage'

const items = Array.from({length: 11}, (_item, place) => place + 1)
/** Number of checks at the top of the list that work without live view access. */
const CHECKS_WITHOUT_LIVE_VIEW = 3

/** Sheet that shows which checks of a camera need access to its live view. */
export function InspectionChecksSheet({visible, onClose}: {visible: boolean; onClose(): void}) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  const heads = ['left', 'middle', 'rigth'].map(column => t(`page.detection.title.${column}`))
  const line = {borderColor: colors.c54}
  const mark = (isChecked: boolean) => (
    <View style={styles.cell}>
      <FastImage source={getImage(isChecked ? 'xunjian_set_shouquan' : 'xunjian_set_noshouquan')} style={styles.mark} />
    </View>
  )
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
          {heads.map((head, place) => (
            <AutoFitText
              key={head}
              initFontSize={13}
              numberOfLines={head.split(' ').length}
              color={colors.c41}
              style={place ? styles.cell : styles.item}
            >
              {head}
            </AutoFitText>
          ))}
        </View>
        {items.map(item => (
          <View key={item} style={[styles.row, line]}>
            <AppText size={14} color={colors.c40} style={styles.item}>
              {t(`page.detection.left.status${item}`)}
            </AppText>
            {mark(true)}
            {mark(item <= CHECKS_WITHOUT_LIVE_VIEW)}
          </View>
        ))}
      </ScrollView>
      <ThemedButton elementId="vipStrategySetting_premissionConfirm_458a46" onPress={onClose}>
        {t('alert.confirmText')}
      </ThemedButton>
    </Popup>
  )
}

const styles = StyleSheet.create({
  sheet: {paddingBottom: 20},
  text: {marginBottom: 12, lineHeight: 20},
  rows: {paddingBottom: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12, borderBottomWidth: 1},
  item: {flex: 2},
  cell: {flex: 1, alignItems: 'center', textAlign: 'center'},
  mark: {width: 20, height: 20},
})
