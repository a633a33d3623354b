import {Flex, Image, Text} from '@app/kits/scene/appKit'
import {isSameId} from '@app/runtime/parse/isSameId'
import {useRef, useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import type {Family} from '../core/appModel'
import {getRemoteSourceUri} from '../core/images'
import {useHasHome} from '../core/screenFamily'
import {FamilyPickerModal} from './FamilyPickerModal'
import {SharedIcon} from './SharedIcon'

interface FamilyButtonProps {
  familyId: string
  families: readonly Family[]
  /** Whether to also make the selected home the current one in the host and in this plug-in. */
  needUpdateNative?: boolean
  onChoose(familyId: string): void
}

/** Button with the name of the selected home. A tap opens a menu with the user's homes. */
export function FamilyButton({familyId, families, needUpdateNative, onChoose}: FamilyButtonProps) {
  const {width} = useWindowDimensions()
  const hasHome = useHasHome()
  const button = useRef<View>(null)
  /** Window position of the button while the menu is open below it. */
  const [buttonPosition, setButtonPosition] = useState<{y: number; height: number}>()
  const isOpen = buttonPosition !== undefined
  const family = families.find(one => isSameId(one.familyId, familyId))

  function open() {
    button.current?.measureInWindow((_x, y, _width, height) => setButtonPosition({y, height}))
  }
  function close() {
    setButtonPosition(undefined)
  }
  function choose(chosenId: string) {
    close()
    onChoose(chosenId)
  }
  if (!hasHome || !family?.name) return null
  return (
    <View ref={button} collapsable={false} style={styles.place}>
      <Flex aria-expanded={isOpen} onPress={open} style={styles.button}>
        <Text numberOfLines={1} style={[styles.name, {maxWidth: 0.6 * width - 30}]}>
          {family.name}
        </Text>
        {family.role !== 'owner' && <SharedIcon />}
        <Image source={getRemoteSourceUri(isOpen ? 'common_icon_fold_arrow' : 'common_icon_unfold_arrow')} size={20} />
      </Flex>
      {isOpen && (
        <FamilyPickerModal
          selectedFamilyId={familyId}
          familyList={families}
          needUpdateNative={needUpdateNative}
          familyBtnPosition={buttonPosition}
          selectedCallback={choose}
          onClose={close}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  place: {alignSelf: 'flex-start', marginHorizontal: 25, marginBottom: 8},
  button: {height: 46, gap: 6},
  name: {fontWeight: 'bold'},
})
