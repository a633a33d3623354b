import {StyleSheet, View} from 'react-native'
import {Spinner} from './Spinner'

/** Spinner on a dark box, which is visible on any page. */
export const SpinnerBox = ({color}: {color: string}) => (
  <View style={styles.box}>
    <Spinner color={color} />
  </View>
)

const styles = StyleSheet.create({
  box: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
})
