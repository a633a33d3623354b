import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {WithTheme} from '../../core/grades/WithTheme'

interface PlanRowProps {
  /** Grade of the plan, which determines the row's colors. */
  grade: string
  /** If undefined, the space for the icon stays empty. */
  icon?: RemoteImageSource | undefined
  title: string
  /** Name of the grade. If undefined, there is no label. */
  label?: string | undefined
  children?: ReactNode
}

/** Row with the icon and title of a plan, and any details below the title. */
export function PlanRow({grade, icon, title, label, children}: PlanRowProps) {
  const {colors} = usePluginTheme()
  const theme = WithTheme(grade)
  return (
    <View style={[styles.row, {backgroundColor: theme.strategyListBg}]}>
      <FastImage source={icon} resizeMode="contain" style={styles.icon} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <AppText size={16} color={colors.c40} style={styles.name}>
            {title}
          </AppText>
          {label && (
            <Gradient colors={theme.strategyLabelColors} angle={90} style={styles.label}>
              <AppText size={11} color={theme.strategyLabelFont}>
                {label}
              </AppText>
            </Gradient>
          )}
        </View>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 10},
  icon: {width: 40, height: 40},
  texts: {flex: 1, gap: 4},
  title: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8},
  name: {flexShrink: 1, fontWeight: 'bold'},
  label: {paddingHorizontal: 8, paddingVertical: 2, borderRadius: 8},
})
