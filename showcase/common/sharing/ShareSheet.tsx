import {Popup} from '@app/kits/showcase/Popup'
import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {GlyphProps} from '@app/ui/glyph'
import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'
import {DownloadIcon, LinkIcon} from '../icons'

export interface ShareSheetProps {
  visible: boolean
  /** Analytics element IDs of the buttons. */
  ids: {copy: string; download: string; cancel: string}
  onCopy(): void
  onDownload(): void
  /** Called when the user taps the cancel button or outside the sheet, or presses the back button. */
  onClose(): void
}

/** Sheet to copy a product's link or download its video. It stays open until `visible` is false. */
export function ShareSheet({visible, ids, onCopy, onDownload, onClose}: ShareSheetProps) {
  const {colors} = usePluginTheme()
  return (
    <Popup visible={visible} title={t('share_devices')} maskClosable onClose={onClose}>
      <View style={styles.row}>
        <Choice elementId={ids.copy} icon={LinkIcon} label={t('home_details_home_member_copy_link')} onPress={onCopy} />
        <Choice elementId={ids.download} icon={DownloadIcon} label={t('common_download')} onPress={onDownload} />
      </View>
      <TouchableView elementId={ids.cancel} onPress={onClose} style={[styles.cancel, {borderTopColor: colors.c53}]}>
        <Text color={colors.c40} style={styles.centered}>
          {t('common_cancel')}
        </Text>
      </TouchableView>
    </Popup>
  )
}

interface ChoiceProps {
  elementId: string
  icon: ComponentType<GlyphProps>
  label: string
  onPress(): void
}

function Choice({elementId, icon: Icon, label, onPress}: ChoiceProps) {
  const {colors} = usePluginTheme()
  return (
    <TouchableView elementId={elementId} onPress={onPress} style={styles.choice}>
      <View style={[styles.tile, {backgroundColor: colors.c54a}]}>
        <Icon size={50} color={colors.c40} />
      </View>
      <Text size={14} color={colors.c40} style={styles.centered}>
        {label}
      </Text>
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'center', gap: 40, paddingHorizontal: 20, paddingBottom: 25},
  choice: {flexShrink: 1, width: 100, alignItems: 'center', gap: 10},
  tile: {width: 80, height: 80, borderRadius: 40, alignItems: 'center', justifyContent: 'center'},
  cancel: {height: 56, justifyContent: 'center', borderTopWidth: StyleSheet.hairlineWidth},
  centered: {textAlign: 'center'},
})
