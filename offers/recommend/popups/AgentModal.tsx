import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button} from '@app/services/ui/Button'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {toCamera} from '../../shared/camera'
import {openMinePage} from '../core/bridge'
import {keepUserAction} from '../core/services/offerServices'
import {bodyShapeCards} from './bodyShapes'
import {HostThemeProvider} from './HostThemeProvider'
import {PopupContainer} from './PopupContainer'
import {parsePopupContent} from './parsePopupContent'
import {SampleMessage} from './SampleMessage'

function Popup() {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  const {params, exit} = useRoot()
  const camera = toCamera(params)
  const [popType] = useState(() => {
    const popupContent = parsePopupContent(params)
    return String(popupContent.popType ?? '')
  })
  const content = Object.hasOwn(bodyShapeCards, popType) ? bodyShapeCards[popType] : undefined

  useOnMount(() => {
    const {deviceId, productId} = camera
    if (popType) keepUserAction({deviceId, productId, popType}).catch(reportError)
    // Close a popup with nothing to show, since the user couldn't.
    if (!content) exit()
  })
  if (!content) return null

  const {title, text, hasSampleMessage, confirm, cancel, page} = content
  function handleConfirm() {
    if (page) {
      const {moduleName, enter_from} = page
      // Open the page before closing the popup, since closing may end the JavaScript context.
      openMinePage({moduleName, extendParam: {...camera, enter_from}}).catch(reportError)
    }
    exit()
  }
  return (
    <PopupContainer style={styles.area}>
      <View style={[styles.card, {maxHeight: height * 0.95, backgroundColor: colors.c43}]}>
        <ScrollView style={styles.texts} contentContainerStyle={styles.lines}>
          {hasSampleMessage && <SampleMessage />}
          {title !== undefined && (
            <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
              {t(title)}
            </AppText>
          )}
          <AppText size={16} color={colors.c40} style={styles.text}>
            {t(text)}
          </AppText>
        </ScrollView>
        <Button
          elementId={confirm.elementId}
          width={cancel ? '100%' : '50%'}
          onPress={handleConfirm}
          style={styles.button}
        >
          {t(confirm.label)}
        </Button>
        {cancel && (
          <Button type="transparent" elementId={cancel.elementId} onPress={exit}>
            {t('add_device_free_trail_receive_cancel_button')}
          </Button>
        )}
      </View>
    </PopupContainer>
  )
}

/** Popup that guides the user through collecting images for body shape recognition. */
export const AgentModal = () => (
  <HostThemeProvider>
    <Popup />
  </HostThemeProvider>
)

const styles = StyleSheet.create({
  area: {flex: 1, justifyContent: 'center', paddingHorizontal: 35},
  card: {padding: 20, borderRadius: 20, gap: 12},
  texts: {flexGrow: 0},
  lines: {gap: 12},
  title: {fontWeight: 'bold', textAlign: 'center'},
  text: {textAlign: 'center', lineHeight: 22},
  button: {alignSelf: 'center'},
})
