import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {Chevron} from '../../common/look/Chevron'
import {getImage} from '../../core/images/getImage'
import {useNavigate} from '../../core/navigation'

/** Row that opens the user's own plans. */
export function MyPlanEntry() {
  const {colors} = usePluginTheme()
  const go = useNavigate()
  return (
    <TouchableView
      elementId="vipStrategyIndex_myplan_29c9a6"
      style={[styles.row, {backgroundColor: colors.c43}]}
      onPress={() => go({route: 'vipStrategyIndex'})}
    >
      <FastImage source={getImage('icon_basicplan')} style={styles.icon} />
      <AppText size={16} color={colors.c40} style={styles.text}>
        {t('service.list.title')}
      </AppText>
      <Chevron />
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 70, paddingHorizontal: 15},
  icon: {width: 28, height: 28},
  text: {flex: 1},
})
