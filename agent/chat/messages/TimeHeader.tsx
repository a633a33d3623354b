import {useTheme} from '@app/kits/agent/theme'
import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getSystemTime} from '../../core/bridge'
import {CardText} from '../common/CardText'
import {formatTimeHeader, shouldShowYear} from './formatTimeHeader'

/** Time of a message. In the international edition on iOS, the host formats the dates of other years. */
export function TimeHeader({at}: {at: number}) {
  const {colors} = useTheme()
  // The time of a message never changes, so this text is only replaced by the date from the host.
  const [text, setText] = useState(() => formatTimeHeader(at))
  useEffect(() => {
    const usesHostFormat = !isMainland() && !isAndroid() && shouldShowYear(at)
    if (!usesHostFormat) return
    const seconds = Math.floor(at / 1000)
    // If this fails, the default format stays.
    getSystemTime(seconds, 'yyyy-MM-dd')
      .then(date => setText(formatTimeHeader(at, date)))
      .catch(reportError)
  }, [at])
  return (
    <View style={styles.row}>
      <CardText size="small" color={colors.c41} style={[styles.label, {backgroundColor: colors.c76_05}]}>
        {text}
      </CardText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {height: 44, alignItems: 'center', justifyContent: 'center'},
  label: {paddingHorizontal: 8, borderRadius: 9, overflow: 'hidden'},
})
