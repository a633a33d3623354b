import {t} from '@app/runtime/i18n/t'
import {TouchableView} from '@app/services/ui/TouchableView'
import {StyleSheet} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'

/** The cross at the upper corner of a sheet. */
export const SheetClose = ({elementId, onPress}: {elementId: string; onPress(): void}) => (
  <TouchableView
    elementId={elementId}
    aria-label={t('services:common_close')}
    hitSlop={10}
    style={styles.place}
    onPress={onPress}
  >
    <PlanIcon name="icon_popup_close" size={30} />
  </TouchableView>
)

const styles = StyleSheet.create({place: {position: 'absolute', top: 10, end: 10, zIndex: 1}})
