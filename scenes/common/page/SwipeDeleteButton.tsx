import {Image, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../../core/pictures'

interface SwipeDeleteButtonProps {
  elementId: string
  /** The colour behind its picture. */
  ground?: string
  onPress?(): void
}

/** Lies behind a row, at its end, until a swipe uncovers it. */
export const SwipeDeleteButton = ({elementId, ground, onPress}: SwipeDeleteButtonProps) => (
  <TouchableView
    aria-label={t('common_delete')}
    elementId={elementId}
    onPress={() => onPress?.()}
    style={styles.button}
  >
    <Image
      source={getVelariImageUri('actionlog_btn_delete')}
      size={60}
      style={[styles.picture, {backgroundColor: ground}]}
    />
  </TouchableView>
)

const styles = StyleSheet.create({
  // As wide as a row opens.
  button: {alignSelf: 'flex-end', width: 75, height: '100%', alignItems: 'flex-end', justifyContent: 'center'},
  // As round as the cards: no corner looks out behind a closed row.
  picture: {borderRadius: 15},
})
