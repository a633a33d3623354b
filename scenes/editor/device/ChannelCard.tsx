import {Flex, Icon, Text} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {OptionCard} from '../../common/page/OptionCard'

/** Card for one channel of a device with its rows. Tapping the channel name collapses them. */
export function ChannelCard({name, children}: {name: string; children: ReactNode}) {
  const {colors} = usePluginTheme()
  const [isFolded, setFolded] = useState(false)
  return (
    <OptionCard style={styles.card}>
      <Flex
        justify="space-between"
        throttle={false}
        aria-expanded={!isFolded}
        onPress={() => setFolded(!isFolded)}
        style={styles.header}
      >
        <Text numberOfLines={1} color={colors.c10} style={styles.name}>
          {name}
        </Text>
        <Icon name={isFolded ? 'common_homeicon_flod' : 'common_homeicon_unflod'} size={20} />
      </Flex>
      {!isFolded && children}
    </OptionCard>
  )
}

const styles = StyleSheet.create({
  card: {marginBottom: 12},
  header: {height: 50, paddingHorizontal: 15, gap: 12},
  name: {flexShrink: 1, fontWeight: 'bold'},
})
