import {Button} from '@app/kits/showcase/Button'
import {Text} from '@app/kits/showcase/Text'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Animation} from '@app/ui/Animation'
import {Overlay} from '@app/ui/Overlay'
import {StyleSheet} from 'react-native'
import {downloadAnimation} from '../animations'
import {formatMegabytes} from './formatMegabytes'

export interface DownloadDialogProps {
  visible: boolean
  /** Downloaded and total size in bytes. The total is 0 if unknown. */
  received?: number | undefined
  total?: number | undefined
  /** Analytics element ID of the cancel button. */
  cancelElementId: string
  /** Called when the user taps the cancel button or outside the dialog, or presses the back button. */
  onCancel(): void
}

/** Dialog that shows the progress of a video download. */
export function DownloadDialog({visible, received, total, cancelElementId, onCancel}: DownloadDialogProps) {
  const {colors} = usePluginTheme()
  return (
    <Overlay
      visible={visible}
      maskClosable
      onClose={onCancel}
      style={[styles.card, {backgroundColor: colors.c43}]}
      bodyStyle={styles.body}
    >
      <Animation source={downloadAnimation} renderMode="HARDWARE" style={styles.animation} />
      <Text color={colors.c40} style={styles.bytes}>
        <Text color="#F18D00">{formatMegabytes(received)}</Text>
        {`MB/${formatMegabytes(total)}MB`}
      </Text>
      <Text size={14} color={colors.c41} style={styles.tip}>
        {t('common_download_videos_save_photo_library_tips')}
      </Text>
      <Button elementId={cancelElementId} onPress={onCancel} style={styles.button}>
        {t('common_cancel')}
      </Button>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  card: {width: 305, borderRadius: 15},
  body: {alignItems: 'center', gap: 15, padding: 25},
  animation: {width: 80, height: 80},
  // Keeps numbers and units in order in RTL languages, too.
  bytes: {textAlign: 'center', writingDirection: 'ltr', fontWeight: '500'},
  tip: {textAlign: 'center', lineHeight: 20},
  button: {minWidth: 160, borderRadius: 22},
})
