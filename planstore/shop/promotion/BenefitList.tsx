import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {benefitIcon} from '../../core/grades/benefitIcon'
import {sameGrade} from '../../core/grades/grades'
import {WithTheme} from '../../core/grades/WithTheme'
import type {GradeRights} from '../../core/models/dataCache'
import {readBenefits} from '../../core/records/readBenefits'

interface BenefitListProps {
  /** Benefits of all grades. */
  rights: readonly GradeRights[]
  grade: string
}

/** List of the benefits that a grade includes. */
export function BenefitList({rights, grade}: BenefitListProps) {
  const {goodsUnselect} = WithTheme(grade)
  const benefits = readBenefits(rights.find(({level}) => sameGrade(level, grade))?.attrList)
  return (
    <View style={styles.list}>
      {benefits.map(({rightsType, rightsName, imgUrl}) => (
        <View key={`${rightsType} ${rightsName}`} style={styles.row}>
          <FastImage
            source={imgUrl ? {uri: imgUrl} : benefitIcon(grade, rightsType)}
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
