import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {KitIcon} from '@app/services/ui/icons/KitIcon'
import {Modal} from '@app/services/ui/Modal'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import type {Trial} from '../../core/goods/parseTrial'
import {getImage} from '../../core/images/getImage'
import {YearlyTrialNote} from './YearlyTrialCard'

export interface RetentionPopupProps {
  visible: boolean
  offer: Trial
  onClose(): void
  onStart(): void
  onDecline(): void
}

interface TrialSheetProps extends RetentionPopupProps {
  declineText: string
  elementIds: {close: string; start: string; decline: string}
  children: ReactNode
}

/** Controlled bottom sheet that offers the yearly trial. */
export function TrialSheet({
  visible,
  offer,
  onClose,
  onStart,
  onDecline,
  declineText,
  elementIds,
  children,
}: TrialSheetProps) {
  const {c32, c40, c41, c43, c117} = usePluginTheme().colors
  return (
    <Modal visible={visible} popup maskClosable onClose={onClose} style={styles.sheet} bodyStyle={styles.body}>
      <FastImage source={getImage('freeModalTopBg')} resizeMode="stretch" style={styles.top} />
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {/* Below the scrollable content, so that the price is always visible. */}
      <View style={styles.note}>
        <YearlyTrialNote offer={offer} />
      </View>
      <TouchableView elementId={elementIds.start} onPress={onStart}>
        <Gradient colors={[c32, c117]} angle={90} style={styles.start}>
          <AppText size={16} color={c43} style={styles.startText}>
            {t('service_exclusive_annual_plan_free_trial_button')}
          </AppText>
        </Gradient>
      </TouchableView>
      <TouchableView elementId={elementIds.decline} onPress={onDecline} style={styles.decline}>
        <AppText size={16} color={c41} style={styles.declineText}>
          {declineText}
        </AppText>
      </TouchableView>
      <TouchableView
        elementId={elementIds.close}
        aria-label={t('services:common_close')}
        hitSlop={10}
        onPress={onClose}
        style={styles.close}
      >
        <KitIcon name="common_icon_popup_close" size={25} color={c40} />
      </TouchableView>
    </Modal>
  )
}

const styles = StyleSheet.create({
  sheet: {marginHorizontal: 12.5, marginBottom: 25, paddingTop: 0, maxHeight: '90%'},
  body: {paddingHorizontal: 0, paddingBottom: 0},
  top: {position: 'absolute', top: 0, start: 0, width: '100%', height: 120},
  content: {alignItems: 'center', paddingHorizontal: 25, paddingTop: 40, paddingBottom: 4},
  // Keeps the note clear of text that is cut off at the end of the scroll view.
  note: {paddingTop: 8},
  start: {minHeight: 45, marginHorizontal: 25, borderRadius: 23, alignItems: 'center', justifyContent: 'center'},
  startText: {fontWeight: '700', textAlign: 'center'},
  decline: {minHeight: 45, marginHorizontal: 25, marginVertical: 5, justifyContent: 'center'},
  declineText: {fontWeight: '500', textAlign: 'center'},
  close: {position: 'absolute', top: 10, end: 10, width: 25, height: 25},
})
