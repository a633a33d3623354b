import {FastImage} from '@app/services/ui/FastImage'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStore} from '../../core/appModel'
import {findByGrade, type Grade} from '../../core/grades/grades'
import {WithTheme} from '../../core/grades/WithTheme'
import {getImage, type ImageName} from '../../core/images/getImage'
import {findBenefits} from '../../core/records/parseBenefits'
import {EquityList} from '../plans/EquityList'
import {GradeTabs} from '../plans/GradeTabs'
import {ServiceTipsNotes} from '../plans/ServiceTipsNotes'
import {sortGrades} from './sortGrades'

const backgrounds: Record<Grade, ImageName> = {
  starter: 'bg_basic_noRadius',
  basic: 'bg_basic_noRadius',
  plus: 'bg_plus_noRadius',
  entry: 'bg_entry_noRadius',
  pro: 'bg_pro_noRadius',
}

/** Tabs that list the benefits of each grade on sale. `onGrade` is called with the selected grade. */
export function LevelEquityTabs({onGrade}: {onGrade(grade: string): void}) {
  const {rightsList, LevelListHasGoods, supportDescriptiveAlertLevels} = useStore(({dataCache}) => dataCache)
  const grades = sortGrades(LevelListHasGoods)
  const [chosenGrade, setChosenGrade] = useState('')
  // The first grade is selected until the user chooses one, and again if the chosen one is no longer on sale.
  const grade = grades.includes(chosenGrade) ? chosenGrade : grades[0]
  const benefits = grade ? findBenefits(rightsList, grade) : []
  const theme = WithTheme(grade)

  return (
    <View style={styles.block}>
      {grade && (
        <FastImage
          source={getImage(findByGrade(backgrounds, grade) ?? 'bg_basic_noRadius')}
          resizeMode="stretch"
          style={styles.behind}
        />
      )}
      <GradeTabs
        grades={grades}
        selected={grade}
        onSelect={newGrade => {
          setChosenGrade(newGrade)
          onGrade(newGrade)
        }}
        elementId="vipStrategyIntroduce_levelTab_fd3d76"
        lineColor={theme.goodsEquityTab}
        gradesWithAI={supportDescriptiveAlertLevels}
      />
      <View style={styles.benefits}>
        <EquityList equityList={benefits} type={grade} />
        <ServiceTipsNotes rightsList={benefits} from="EquityList" />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {marginTop: 15},
  behind: {position: 'absolute', top: 0, start: 0, width: '100%', aspectRatio: 375 / 280},
  benefits: {gap: 20, paddingHorizontal: 25, paddingTop: 20},
})
