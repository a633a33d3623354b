import {t} from '@app/runtime/i18n/t'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {StyleSheet} from 'react-native'
import {FaqItem} from '../../common/introduce/FaqItem'
import {fetchFaqEntries} from '../../common/introduce/fetchFaqEntries'
import {PageFrame} from '../../common/look/PageFrame'
import {TrackedScrollView} from '../../common/look/TrackedScrollView'
import {NoNetwork} from '../../common/NoNetwork'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {useRetryOnReturn} from '../../core/useRetryOnReturn'

/** Screen with the frequently asked questions about plans. */
export function FaqScreen() {
  const {colors} = usePluginTheme()
  const report = useLoadReport({screen: 'vFAQ'})
  const {data: questions = [], status, reload} = useLoad({load: fetchFaqEntries})
  useRetryOnReturn(status === 'failed', reload)
  useOnMount(() => {
    report.viewed()
    // Analytics counts the screen as loaded before the questions arrive.
    report.contentShown('network')
  })
  useLoadingOverlay(!questions.length && status === 'loading')
  return (
    <PageFrame
      background={colors.c43}
      header={<Header title={t('service.introduce.faq')} />}
      replacement={status === 'failed' && !questions.length && <NoNetwork onRefresh={() => void reload()} />}
      scroll={false}
    >
      <TrackedScrollView
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        contentContainerStyle={styles.list}
      >
        {questions.map((question, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a question can repeat, so its text isn't a unique key
          <FaqItem key={index} faq={question} elementId="vipStrategyFAQ_expandItem_995505" />
        ))}
      </TrackedScrollView>
    </PageFrame>
  )
}

const styles = StyleSheet.create({list: {paddingHorizontal: 20, paddingBottom: 80}})
