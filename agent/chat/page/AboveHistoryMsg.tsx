import {useTheme} from '@app/kits/agent/theme'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {StyleSheet, View} from 'react-native'
import {CardText} from '../common/CardText'

/** Divider between the current conversation and the earlier ones above it. */
export function AboveHistoryMsg() {
  const {colors} = useTheme()
  const line = <View style={[styles.line, {backgroundColor: colors.c52}]} />
  return (
    <View style={[styles.row, {paddingHorizontal: scaleElementSize(52)}]}>
      {line}
      <CardText size="small" color={colors.c42}>
        {t('above_historical_news')}
      </CardText>
      {line}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12},
  line: {flex: 1, height: 0.5},
})
