import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getBenefitIcon} from '../../core/grades/getBenefitIcon'
import type {Benefit} from '../../core/records/parseBenefits'
import {PlanIcon} from '../look/PlanIcon'
import {BenefitPopup} from './BenefitPopup'

interface EquityListProps {
  equityList?: readonly Benefit[] | undefined
  /** Grade whose icons are used for benefits without an icon of their own. */
  type?: string | undefined
  /** Called when a description is closed. */
  onClose?: () => void
  /** Whether the descriptions can be opened. */
  touchable?: boolean
  /** Analytics IDs of the buttons that open and close a description. */
  elementIds?: {open: string; close: string}
}

const defaultIds = {open: 'EquityList_click_746a9e', close: 'EquityList_close_e606c6'}

/** List of a plan's benefits, each with a button that opens its description. */
export function EquityList({
  equityList = [],
  type,
  onClose,
  touchable = true,
  elementIds = defaultIds,
}: EquityListProps) {
  const {c40, c42} = usePluginTheme().colors
  const [openIndex, setOpenIndex] = useState<number>()
  const infoIcon = <PlanIcon name="common_icon_benefitlook" size={18} color={touchable ? c42 : undefined} />
  return (
    <View style={styles.list}>
      {equityList.map(({rightsType, rightsName, imgUrl}, index) => (
        <View key={`${rightsType} ${rightsName}`} style={styles.row}>
          <FastImage
            source={imgUrl ? {uri: imgUrl} : getBenefitIcon(type || 'basic', rightsType)}
            resizeMode="contain"
            style={styles.icon}
          />
          <AppText size={14} color={c40} style={styles.name}>
            {rightsName}
          </AppText>
          {touchable ? (
            <TouchableView
              testID={`${rightsType}_benefitLook`}
              elementId={elementIds.open}
              aria-label={rightsName}
              hitSlop={8}
              style={styles.button}
              onPress={() => setOpenIndex(index)}
            >
              {infoIcon}
            </TouchableView>
          ) : (
            <View style={styles.button}>{infoIcon}</View>
          )}
        </View>
      ))}
      <BenefitPopup
        benefits={equityList}
        openIndex={openIndex}
        elementId={elementIds.close}
        onClose={() => {
          onClose?.()
          setOpenIndex(undefined)
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  list: {gap: 20},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  icon: {width: 35, height: 35},
  name: {flex: 1},
  button: {width: 30, height: 30, alignItems: 'center', justifyContent: 'center'},
})
