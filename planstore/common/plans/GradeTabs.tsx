import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {shortGradeName} from '../../core/grades/shortGradeName'
import {getImage} from '../../core/images/getImage'

interface GradeTabsProps {
  grades: readonly string[]
  selected: string | undefined
  onSelect(grade: string): void
  elementId: string
  /** Color of the line under the selected grade. */
  lineColor: string
  /** Grades with descriptive alerts, marked with an AI icon. */
  gradesWithAI?: readonly string[]
}

/** Tab bar for selecting a grade. */
export function GradeTabs({grades, selected, onSelect, elementId, lineColor, gradesWithAI = []}: GradeTabsProps) {
  const {c40, c41} = usePluginTheme().colors
  return (
    <View role="tablist" style={styles.tabs}>
      {grades.map(grade => {
        const isChosen = grade === selected
        return (
          <TouchableView
            key={grade}
            role="tab"
            aria-selected={isChosen}
            elementId={elementId}
            throttle={false}
            style={styles.tab}
            onPress={() => onSelect(grade)}
          >
            <View style={styles.label}>
              <AppText
                size={isChosen ? 20 : 16}
                color={isChosen ? c40 : c41}
                numberOfLines={1}
                style={[styles.name, isChosen && styles.bold]}
              >
                {shortGradeName(grade)}
              </AppText>
              {gradesWithAI.includes(grade) && (
                <FastImage source={getImage('ai_sign')} resizeMode="contain" style={styles.sign} />
              )}
            </View>
            <View style={[styles.line, isChosen && {backgroundColor: lineColor}]} />
          </TouchableView>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  tabs: {flexDirection: 'row', justifyContent: 'center'},
  tab: {
    flexShrink: 1,
    width: 85,
    height: 48,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 2,
  },
  label: {flexDirection: 'row', alignItems: 'center', gap: 2, maxWidth: '100%'},
  name: {flexShrink: 1},
  bold: {fontWeight: 'bold'},
  sign: {width: 14, height: 14},
  line: {width: 16, height: 4, marginTop: 4, borderRadius: 2},
})
