import {Image, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../../core/images'

const WIDTH = 75

/** Returns how far a row can be swiped to reveal its delete button. Without `canDelete`, the row doesn't move. */
export function useDeleteSwipe(canDelete: boolean) {
  const {isRTL} = usePluginTheme()
  const width = canDelete ? WIDTH : 0
  return {leftOpenValue: isRTL ? width : 0, rightOpenValue: isRTL ? 0 : -width}
}

interface SwipeDeleteButtonProps {
  elementId: string
  /** Background color of the icon. */
  iconBackground?: string
  onPress(): void
}

/** Delete button behind the end of a row, revealed by a swipe. */
export const SwipeDeleteButton = ({elementId, iconBackground, onPress}: SwipeDeleteButtonProps) => (
  <TouchableView aria-label={t('common_delete')} elementId={elementId} onPress={() => onPress()} style={styles.button}>
    <Image
      source={getVelariImageUri('actionlog_btn_delete')}
      size={60}
      style={[styles.image, {backgroundColor: iconBackground}]}
    />
  </TouchableView>
)

const styles = StyleSheet.create({
  button: {alignSelf: 'flex-end', width: WIDTH, height: '100%', alignItems: 'flex-end', justifyContent: 'center'},
  // Same radius as the cards, so that no corner shows behind a closed row.
  image: {borderRadius: 15},
})
