import {useTheme} from '@app/kits/agent/theme'
import {t} from '@app/runtime/i18n/t'
import {Animation} from '@app/ui/Animation'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {animations} from '../../core/animations'
import {CardText} from '../common/CardText'

/** Placeholder for an answer that will be streamed. */
export function StreamedAnswerPlaceholder() {
  const {colors} = useTheme()
  const {width} = useWindowDimensions()
  return (
    <View style={styles.row}>
      <View style={[styles.bubble, {backgroundColor: colors.c43, width: width - 60}]}>
        <Animation source={animations.ai_loading} style={styles.ring} />
        <CardText>{t('agent_common_understanding_intent_tips')}</CardText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {alignItems: 'flex-start', paddingHorizontal: 16, paddingBottom: 16},
  bubble: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, borderRadius: 16},
  ring: {width: 16, height: 16},
})
