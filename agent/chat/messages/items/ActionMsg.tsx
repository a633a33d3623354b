import {useTheme} from '@app/kits/agent/theme'
import {StyleSheet, View} from 'react-native'
import {CardText} from '../../common/CardText'
import type {ItemProps} from './itemProps'

/** Result of a command to a device. */
export function ActionMsg({item: {deviceName, content, detail}}: ItemProps<'action'>) {
  const {colors} = useTheme()
  return (
    <View style={styles.column}>
      {deviceName ? <CardText bold>{deviceName}</CardText> : null}
      <CardText>{content}</CardText>
      {detail ? (
        <View style={[styles.detail, {backgroundColor: colors.c54}]}>
          <CardText color={colors.c41}>{detail}</CardText>
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  column: {minWidth: 195, gap: 6},
  detail: {padding: 10, borderRadius: 8},
})
