import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AutoFitText} from '@app/ui/AutoFitText'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'
import {checkboxGlyphs} from '../../common/look/checkboxGlyphs'
import {getImage} from '../../core/images/getImage'
import type {DetectionSwitch} from './buildSettingRows'
import {type DetectableObject, detectableObjects} from './parseDeviceSwitches'

const {
  icon_checkbox_disabled: DisabledIcon,
  icon_checkbox_selected: Selected,
  icon_checkbox_unselected: Empty,
} = checkboxGlyphs

interface DetectionTilesProps {
  objects: readonly DetectionSwitch[]
  disabled: boolean
  /** Objects whose change is taking a while to save, shown with a spinner. */
  busyNames: readonly string[]
  /** `index` is that of the object in `detectableObjects`, which includes objects that the camera can't detect. */
  elementId(index: number): string
  /** Analytics ID of an object's image and checkmark. */
  imageId?: string
  onPress(name: DetectableObject, on: boolean): void
}

/** Row of tiles with the objects that a camera can detect. Tapping a tile turns its detection on or off. */
export function DetectionTiles({objects, disabled, busyNames, elementId, imageId, onPress}: DetectionTilesProps) {
  const {colors} = usePluginTheme()
  return (
    <View testID="aiswitches" style={styles.tiles}>
      {objects.map(([name, on]) => (
        <TouchableView
          key={name}
          role="checkbox"
          aria-label={t(`switch.${name}`)}
          aria-checked={on}
          aria-busy={busyNames.includes(name)}
          aria-disabled={disabled}
          disabled={disabled}
          throttle={false}
          elementId={elementId(detectableObjects.indexOf(name))}
          style={styles.tile}
          onPress={() => onPress(name, !on)}
        >
          <View aria-hidden pointerEvents="none" id={imageId}>
            <FastImage source={getImage(name)} style={[styles.image, disabled && styles.off]} />
            <View style={styles.badge}>
              {busyNames.includes(name) ? (
                <Spinner size={18} color={colors.c40} />
              ) : (
                <Checkmark on={on} disabled={disabled} />
              )}
            </View>
          </View>
          <TileName name={t(`switch.${name}`)} color={on && !disabled ? colors.c40 : colors.c41} />
        </TouchableView>
      ))}
    </View>
  )
}

function Checkmark({on, disabled}: {on: boolean; disabled: boolean}) {
  const {colors} = usePluginTheme()
  if (!on) return <Empty size={18} />
  return disabled ? <DisabledIcon size={18} colorBg={colors.c52} /> : <Selected size={18} />
}

/** Label of a tile, in a font that shrinks so that no word is broken. */
const TileName = ({name, color}: {name: string; color: string}) => (
  <AutoFitText initFontSize={13} numberOfLines={name.split(' ').length} color={color} style={styles.label}>
    {name}
  </AutoFitText>
)

const styles = StyleSheet.create({
  // The negative margin gives long names some of the surrounding padding.
  tiles: {flexDirection: 'row', justifyContent: 'space-evenly', gap: 4, marginHorizontal: -8},
  tile: {flexShrink: 1, alignItems: 'center', gap: 8, minWidth: 56},
  off: {opacity: 0.5},
  image: {width: 48, height: 48},
  badge: {position: 'absolute', top: -4, end: -6},
  label: {textAlign: 'center'},
})
