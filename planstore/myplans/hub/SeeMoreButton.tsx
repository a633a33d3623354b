import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'

interface SeeMoreButtonProps {
  elementId: string
  busy: boolean
  onPress(): void
}

/** "See more" button at the end of a hub section, replaced by a spinner while more is loading. */
export function SeeMoreButton({elementId, busy, onPress}: SeeMoreButtonProps) {
  const {c10, c41} = usePluginTheme().colors
  if (busy)
    return (
      <View style={styles.more}>
        <Spinner color={c10} size={20} />
      </View>
    )
  return (
    <TouchableView elementId={elementId} style={styles.more} onPress={onPress}>
      <AppText size={14} color={c41}>
        {t('home_see_more_button_text')}
      </AppText>
      <PlanIcon name="xunjianbaogao_icon_qiehuan_l" size={14} color={c41} style={styles.down} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  more: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 44},
  down: {transform: [{rotate: '-90deg'}]},
})
