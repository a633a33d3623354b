import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {WithTheme} from '../../core/grades/WithTheme'
import type {ServicePage} from '../rules/buildServicePage'

interface ServiceFootnotesProps {
  page: ServicePage
  accompanyDays: number
  openLessRights(): void
}

/** Notes below the benefits: that the camera doesn't support all of them, and how long the service has been used. */
export function ServiceFootnotes({page, accompanyDays, openLessRights}: ServiceFootnotesProps) {
  const {colors} = usePluginTheme()
  // The translation wraps the number in `<0>` tags, so that it can be highlighted.
  const [before = '', , after = ''] = t('device.accompany.day', {days: accompanyDays}).split(/<\/?0>/)
  return (
    <>
      {page.showLessRights && (
        <TouchableView
          elementId="vipStrategyServiceDetail_showLessRights_4b1377"
          style={[styles.line, {backgroundColor: colors.c43}]}
          onPress={openLessRights}
        >
          <AppText size={14} color={colors.c41} style={styles.centered}>
            {`${t('service_unavailable_bottom_pop_up')}\u00A0>`}
          </AppText>
        </TouchableView>
      )}
      <View style={styles.accompany}>
        {accompanyDays > 0 && (
          <AppText size={12} color={colors.c41} style={styles.centered}>
            {before}
            <AppText color={WithTheme(page.pageGrade).strategyAccompany} style={styles.bold}>
              {accompanyDays}
            </AppText>
            {after}
          </AppText>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    marginTop: 15,
    marginHorizontal: 15,
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 10,
  },
  centered: {textAlign: 'center'},
  accompany: {marginTop: 25, marginHorizontal: 25},
  bold: {fontWeight: 'bold'},
})
