import {Image, TouchableView} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getRemoteSourceUri, type ImageName} from '../../core/getRemoteSourceUri'
import {CardText} from '../common/CardText'
import {CardFrame} from './CardFrame'
import {functionsCardConfig} from './cardConfigs'
import {shuffle} from './shuffle'
import {useAskFromCard} from './useAskFromCard'
import type {WelcomeCardProps} from './WelcomeCard'

const PAGE_SIZE = 4
const bullets = (['a', 'b', 'c', 'd'] as const).map(
  (letter): ImageName => `agent_security_guarder_icon_recommended_today_${letter}`,
)

/** Card with questions about the app's features, in two columns. */
export function FunctionsCard({questions}: Omit<WelcomeCardProps, 'card'>) {
  const {colors} = useTheme()
  const {isLocked, ask} = useAskFromCard()
  const [order, setOrder] = useState(questions)
  const [icons, setIcons] = useState(() => shuffle(bullets))
  function refresh() {
    setOrder(shuffle(order))
    setIcons(shuffle(icons))
  }
  return (
    <CardFrame
      {...functionsCardConfig}
      onRefresh={questions.length > PAGE_SIZE ? refresh : undefined}
      refreshId="ZUZedoz_refreshRecom_ggff12pp"
    >
      <View style={styles.items}>
        {order.slice(0, PAGE_SIZE).map((item, at) => (
          <TouchableView
            key={questions.indexOf(item)}
            elementId="ZUZedoz_sendRecommendQuestion_89ffhj90"
            disabled={isLocked}
            onPress={() => ask(item)}
            style={[styles.item, {backgroundColor: colors.c54}, isLocked && styles.dimmed]}
          >
            <View style={styles.head}>
              <Image source={getRemoteSourceUri(icons[at] as ImageName)} size={24} />
              <CardText size="small" color={colors.c41} numberOfLines={1} style={styles.module}>
                {item.module}
              </CardText>
            </View>
            <CardText>{item.question}</CardText>
          </TouchableView>
        ))}
      </View>
    </CardFrame>
  )
}

const styles = StyleSheet.create({
  items: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8},
  item: {width: '48.5%', padding: 12, borderRadius: 12, gap: 6},
  head: {flexDirection: 'row', alignItems: 'center', gap: 6},
  module: {flex: 1},
  dimmed: {opacity: 0.3},
})
