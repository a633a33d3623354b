import {TouchableView} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {t} from '@app/runtime/i18n/t'
import {Animation} from '@app/ui/Animation'
import {StyleSheet, View} from 'react-native'
import {animations} from '../../core/animations'
import {CardText} from '../common/CardText'
import {useChat, useConversation} from '../conversation/useChat'
import {useIsRecording} from '../voice/useVoice'
import {getHistoryFooterState} from './getHistoryFooterState'

/** Line above the oldest message that says whether there are older ones and how to load them. */
export function HistoryFooter() {
  const {loadHistory} = useConversation()
  const isRecording = useIsRecording()
  const state = useChat(({history}) => getHistoryFooterState(history))
  function handlePress() {
    if (!isRecording) loadHistory('footer')
  }
  if (state === 'tapToLoad')
    return (
      <TouchableView elementId="ZUZedoz_loadHistory_4daw41" onPress={handlePress} style={styles.row}>
        <FooterText>{t('click_to_load_history')}</FooterText>
      </TouchableView>
    )
  return (
    <View style={styles.row}>
      {state === 'loading' && <Animation source={animations.pageLoading} style={styles.ring} />}
      {state === 'end' && <FooterText>{t('agent_no_more_history')}</FooterText>}
      {state === 'dragToLoad' && <FooterText>{t('click_to_load_history2')}</FooterText>}
    </View>
  )
}

function FooterText({children}: {children: string}) {
  const {colors} = useTheme()
  return (
    <CardText size="small" color={colors.c41} style={styles.text}>
      {children}
    </CardText>
  )
}

const styles = StyleSheet.create({
  row: {minHeight: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, paddingVertical: 10},
  text: {textAlign: 'center'},
  ring: {width: 16, height: 16},
})
