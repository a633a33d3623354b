import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AutoFitText} from '@app/ui/AutoFitText'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'
import {checkboxGlyphs} from '../../common/look/checkboxGlyphs'
import {picture} from '../../core/pictures/pictures'
import {type AiObject, aiObjects} from './readSwitches'

const {
  icon_checkbox_disabled: Fixed,
  icon_checkbox_selected: Selected,
  icon_checkbox_unselected: Empty,
} = checkboxGlyphs

interface AiTilesProps {
  objects: readonly [AiObject, boolean][]
  off: boolean
  /** Those that are being changed. */
  slow: readonly string[]
  /** `place` is that among all objects, whether the camera has them or not. */
  elementId(place: number): string
  /** The analytics id of an object's picture with its mark. */
  pictureId?: string
  onPress(name: AiObject, on: boolean): void
}

/** The objects that a camera can detect, side by side. Each is a switch. */
export function AiTiles({objects, off, slow, elementId, pictureId, onPress}: AiTilesProps) {
  const {colors} = usePluginTheme()
  return (
    <View testID="aiswitches" style={styles.tiles}>
      {objects.map(([name, on]) => (
        <TouchableView
          key={name}
          role="checkbox"
          aria-label={t(`switch.${name}`)}
          aria-checked={on}
          aria-busy={slow.includes(name)}
          aria-disabled={off}
          disabled={off}
          throttle={false}
          elementId={elementId(aiObjects.indexOf(name))}
          style={styles.tile}
          onPress={() => onPress(name, !on)}
        >
          <View aria-hidden pointerEvents="none" id={pictureId}>
            <FastImage source={picture(name)} style={[styles.picture, off && styles.off]} />
            <View style={styles.badge}>
              {slow.includes(name) ? <Spinner size={18} color={colors.c40} /> : <Mark {...{on, off}} />}
            </View>
          </View>
          <TileName name={t(`switch.${name}`)} color={on && !off ? colors.c40 : colors.c41} />
        </TouchableView>
      ))}
    </View>
  )
}

function Mark({on, off}: {on: boolean; off: boolean}) {
  const {colors} = usePluginTheme()
  if (!on) return <Empty size={18} />
  return off ? <Fixed size={18} colorBg={colors.c52} /> : <Selected size={18} />
}

/** It shrinks rather than break a word. */
const TileName = ({name, color}: {name: string; color: string}) => (
  <AutoFitText initFontSize={13} numberOfLines={name.split(' ').length} color={color} style={styles.label}>
    {name}
  </AutoFitText>
)

const styles = StyleSheet.create({
  // Long names take some of the padding around them.
  tiles: {flexDirection: 'row', justifyContent: 'space-evenly', gap: 4, marginHorizontal: -8},
  tile: {flexShrink: 1, alignItems: 'center', gap: 8, minWidth: 56},
  off: {opacity: 0.5},
  picture: {width: 48, height: 48},
  badge: {position: 'absolute', top: -4, end: -6},
  label: {textAlign: 'center'},
})
