import {Button, Image, Text} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {openInOtherApp} from '@app/runtime/phone/fileSystem'
import {ifAndroid, isAndroid} from '@app/runtime/phone/isAndroid'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import type {ScreenProps} from '@app/runtime/screen/routes'
import {DirectedView} from '@app/ui/DirectedView'
import {Gradient} from '@app/ui/Gradient'
import {withAlpha} from '@app/ui/withAlpha'
import {StyleSheet, View} from 'react-native'
import {toMimeType, typeImageMap} from '../core/fileTypes'
import type {Routes} from '../core/routes'
import {formatFileSize} from './formatFileSize'
import {saveFile} from './saveFile'
import {ViewerFrame} from './ViewerFrame'

/**
 * Screen for a downloaded file. The user can open it in another app and, on Android, save it where other apps find it.
 */
export function OpenFile({route}: ScreenProps<Routes, 'OpenFile'>) {
  const {colors, isRTL} = useTheme()
  const {fileName, fileSize, fileType, localPath, source} = route.params
  // Another part of the app has already stored a file that has a `source`.
  const canSave = isAndroid() && !source

  const open = () => openInOtherApp(localPath, toMimeType(fileType)).catch(reportError)
  return (
    <ViewerFrame
      screenName="OpenFile"
      bgColor={colors.c54}
      iconName="common_nav_back"
      iconColor={colors.c40}
      iconSize={22}
      elementId="ZUZedoz_colseOpenFile_6089fi36"
    >
      <DirectedView rtl={isRTL} style={styles.page}>
        <View style={styles.file}>
          <Image source={typeImageMap(fileType)} size={scaleElementSize(60)} />
          <Text size={16} color={colors.c40} numberOfLines={2} style={styles.name}>
            {fileName}
          </Text>
          <Text size={14} color={colors.c41}>
            {t('support_file_download_file_size')} {formatFileSize(fileSize)}
          </Text>
        </View>
        <Gradient
          colors={[withAlpha(colors.c54, '00'), colors.c54]}
          style={[styles.bottom, {paddingBottom: ifAndroid(47, 64)}]}
        >
          <Text size={14} color={colors.c41}>
            {t('support_file_download_unable_to_open')}
          </Text>
          <Button onPress={() => void open()} elementId="ZUZedoz_openFile_1008fghk" style={styles.button}>
            {t('support_file_download_open_with_other_app')}
          </Button>
          {canSave && (
            <Button
              type="border"
              onPress={() => void saveFile(localPath, fileName)}
              elementId="ZUZedoz_saveFile_3fgh8986"
              style={styles.button}
            >
              {t('common_save')}
            </Button>
          )}
        </Gradient>
      </DirectedView>
    </ViewerFrame>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  file: {flex: 1, alignItems: 'center', paddingTop: 80, paddingHorizontal: 32, gap: 12},
  name: {fontWeight: 'bold', textAlign: 'center'},
  bottom: {alignItems: 'center', paddingHorizontal: 32, gap: 12},
  button: {alignSelf: 'stretch'},
})
