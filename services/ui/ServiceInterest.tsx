import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {type ImageSourcePropType, type StyleProp, StyleSheet, type TextStyle, View} from 'react-native'
import {FastImage} from './FastImage'

interface Benefit {
  icon?: ImageSourcePropType
  title?: string
  content?: string
  tips?: string
}

export interface ServiceInterestProps {
  config: {
    title: string | readonly string[]
    dataList?: readonly Benefit[]
  }
  titleStyle?: StyleProp<TextStyle>
}

/** List of a service's benefits, with a title. */
export function ServiceInterest({config: {title, dataList}, titleStyle}: ServiceInterestProps) {
  const {colors} = usePluginTheme()
  const lines = typeof title === 'string' ? [title] : title
  return (
    <View>
      {lines.map(line => (
        <AppText
          key={line}
          size={18}
          numberOfLines={typeof title === 'string' ? 2 : 1}
          color={colors.c274}
          style={[styles.title, titleStyle]}
        >
          {line}
        </AppText>
      ))}
      {dataList && (
        <View style={styles.list}>
          {dataList.map((benefit, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two benefits may have the same text
            <BenefitRow key={index} {...benefit} />
          ))}
        </View>
      )}
    </View>
  )
}

function BenefitRow({icon, title, content, tips}: Benefit) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.row, {borderBottomColor: colors.c113}]}>
      <FastImage source={icon} style={styles.icon} />
      <View style={styles.texts}>
        <AppText size={12} color={colors.c40} style={styles.text}>
          {title ? <AppText color={colors.c10}>{title}</AppText> : null}
          {title ? '  ' : ''}
          {content}
        </AppText>
        {tips ? (
          <AppText size={9} color={colors.c40} style={styles.tip}>
            {tips}
          </AppText>
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  title: {paddingHorizontal: 27, lineHeight: 25, textAlign: 'center'},
  list: {paddingHorizontal: 9},
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: 20, borderBottomWidth: 1},
  icon: {width: 50, height: 50, marginEnd: 25},
  texts: {flex: 1},
  text: {lineHeight: 18},
  tip: {marginTop: 4},
})
