import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getBenefitIcon} from '../../core/grades/getBenefitIcon'
import {WithTheme} from '../../core/grades/WithTheme'
import {findBenefits, type GradeBenefits} from '../../core/records/parseBenefits'

interface BenefitListProps {
  /** Benefits of all grades. */
  rights: readonly GradeBenefits[]
  grade: string
}

/** List of the benefits that a grade includes. */
export function BenefitList({rights, grade}: BenefitListProps) {
  const {goodsUnselect} = WithTheme(grade)
  return (
    <View style={styles.list}>
      {findBenefits(rights, grade).map(({rightsType, rightsName, imgUrl}) => (
        <View key={`${rightsType} ${rightsName}`} style={styles.row}>
          <FastImage
            source={imgUrl ? {uri: imgUrl} : getBenefitIcon(grade, rightsType)}
            resizeMode="contain"
            style={styles.icon}
          />
          <AppText size={14} color={goodsUnselect} style={styles.name}>
            {rightsName}
          </AppText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {gap: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  icon: {width: 35, height: 35},
  name: {flex: 1},
})
