import {Image, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../core/pictures'

interface SwipeDeleteButtonProps {
  elementId: string
  onPress?(): void
}

/** Lies behind a row, at its end, until a swipe uncovers it. */
export const SwipeDeleteButton = ({elementId, onPress}: SwipeDeleteButtonProps) => (
  <TouchableView
    aria-label={t('common_delete')}
    elementId={elementId}
    onPress={() => onPress?.()}
    style={styles.button}
  >
    <Image source={getVelariImageUri('actionlog_btn_delete')} size={60} />
  </TouchableView>
)

const styles = StyleSheet.create({
  button: {flex: 1, alignItems: 'flex-end', justifyContent: 'center'},
})
