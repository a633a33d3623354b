import {getAriaLabel} from '@app/ui/ariaLabels'
import {defineGlyph} from '@app/ui/glyph'
import {NavBar} from '@app/ui/NavBar'
import {Spinner} from '@app/ui/Spinner'
import {chevronLeft} from '@app/ui/shapes'
import {Touchable} from '@app/ui/Touchable'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {isRightToLeft} from '../i18n/isRightToLeft'
import {usePluginTheme} from '../theme/usePluginTheme'
import {useRoot} from './useRoot'

const DELAY_MS = 500
const Arrow = defineGlyph({size: 36, parts: [{d: chevronLeft, color: '#000000', stroke: 58}]})

/** Loading view with a back button, shown if a plug-in takes long to start. */
export function WaitingView({isPopup}: {isPopup: boolean}) {
  const {colors} = usePluginTheme()
  const {exit} = useRoot()
  const [isLong, setLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), DELAY_MS)
    return () => clearTimeout(timer)
  }, [])
  if (!isLong) return null
  const ink = isPopup ? colors.c107 : colors.c40
  // Unlike this, the theme's `isRTL` is false until the plug-in has started.
  const isRTL = isRightToLeft()
  return (
    <View style={[styles.page, isPopup && {backgroundColor: colors.c51}]}>
      <NavBar
        background="transparent"
        titleColor={ink}
        rtl={false}
        isMirrored={isRTL}
        left={
          <Touchable aria-label={getAriaLabel('back')} onPress={exit} style={styles.back}>
            <Arrow color={ink} />
          </Touchable>
        }
      />
      <View style={styles.middle}>
        <Spinner size={32} color={colors.c10} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  back: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  middle: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center'},
})
