import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getGiftCardIcon} from '../../core/grades/getBenefitIcon'
import type {Benefit} from '../../core/records/parseBenefits'

interface GiftCardEquityListProps {
  equityList: readonly Benefit[]
  /** Grade whose icons are used for benefits without an icon of their own. */
  type: string
}

/** List of the benefits that a gift card's plan includes. Its rows have an ID for click tracking, but no action. */
export function GiftCardEquityList({equityList, type}: GiftCardEquityListProps) {
  const {c40} = usePluginTheme().colors
  return (
    <View style={styles.list}>
      {equityList.map(({rightsType, rightsName, imgUrl}) => (
        <TouchableView key={`${rightsType} ${rightsName}`} elementId="GiftCard_equitylist_e343db" style={styles.row}>
          <FastImage
            source={imgUrl ? {uri: imgUrl} : getGiftCardIcon(type, rightsType)}
            resizeMode="contain"
            style={styles.icon}
          />
          <AppText size={14} color={c40} style={styles.name}>
            {rightsName}
          </AppText>
        </TouchableView>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {gap: 15},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  icon: {width: 35, height: 35},
  name: {flex: 1},
})
