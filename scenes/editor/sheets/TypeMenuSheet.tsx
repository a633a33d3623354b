import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {BottomModal} from '@app/kits/scene/BottomModal'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {NextArrow} from '../../common/page/NextArrow'
import type {RemoteImageName} from '../../core/imageNames'
import {getRemoteSourceUri} from '../../core/images'
import type {ItemKind} from './itemKind'

/** Menu entry for a type of condition or action. */
export type MenuEntry<Kind extends ItemKind = ItemKind> = Kind & {
  elementId: string
  icon: RemoteImageName
  title: string
  subTitle: string
}

export interface TypeMenuSheetProps<Kind extends ItemKind = ItemKind> {
  /** Analytics name of the sheet. */
  from: string
  visible: boolean
  title: string
  list: readonly MenuEntry<Kind>[]
  /** Called when the user selects an entry. The handler must hide the sheet. */
  onPress(kind: Kind): void
  onClose(): void
}

/** Sheet that lists the types of conditions or actions that can be added. */
export function TypeMenuSheet<Kind extends ItemKind>({
  from,
  visible,
  title,
  list,
  onPress,
  onClose,
}: TypeMenuSheetProps<Kind>) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  return (
    <BottomModal visible={visible} from={from} title={title} onClose={onClose}>
      <ScrollView style={{maxHeight: height * 0.6}}>
        {list.map(entry => (
          <Flex key={entry.route} elementId={entry.elementId} onPress={() => onPress(entry)} style={styles.entry}>
            <Image source={getRemoteSourceUri(entry.icon)} size={35} />
            <View style={styles.texts}>
              <Text>{entry.title}</Text>
              <Text size={13} color={colors.c41} style={styles.subTitle}>
                {entry.subTitle}
              </Text>
            </View>
            <NextArrow />
          </Flex>
        ))}
      </ScrollView>
    </BottomModal>
  )
}

const styles = StyleSheet.create({
  entry: {minHeight: 70, paddingVertical: 10, paddingHorizontal: 25, gap: 12},
  texts: {flex: 1},
  subTitle: {marginTop: 3},
})
