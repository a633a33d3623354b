import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {businessText} from '../../core/texts/businessText'
import type {AgentScene} from './parseAgentScene'

/** Card with a camera's AI agent. */
export function AgentCard({scene: {name, image, events}, onView}: {scene: AgentScene; onView(): void}) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.card, {backgroundColor: colors.c43}]}>
      <AppText role="heading" size={16} color={colors.c40} style={styles.title}>
        {businessText('plan_activation_agent_success_notification', {param0: name})}
      </AppText>
      <View style={[styles.scene, {backgroundColor: colors.c54, borderColor: colors.c43_10}]}>
        <FastImage source={image} resizeMode="cover" style={styles.image} />
        <View style={styles.texts}>
          {name !== '' && (
            <AppText size={15} color={colors.c40} style={styles.title}>
              {name}
            </AppText>
          )}
          <AppText size={12} color={colors.c41}>
            {events}
          </AppText>
        </View>
      </View>
      <AppText size={13} color={colors.c41} style={styles.hint}>
        {businessText('plan_activation_agent_care_strategy_description')}
      </AppText>
      <ThemedButton elementId="vas_agentGuideClaimSuccess_viewAgent_37d7h9" onPress={onView}>
        {businessText('common_view')}
      </ThemedButton>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {gap: 16, padding: 20, borderRadius: 12},
  title: {fontWeight: 'bold'},
  scene: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderWidth: 1, borderRadius: 10},
  image: {width: 44, height: 44, borderRadius: 8},
  texts: {flex: 1, gap: 4},
  hint: {lineHeight: 18},
})
