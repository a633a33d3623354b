import {Text} from '@app/kits/scene/appKit'
import type {HeaderProps} from '@app/kits/scene/Header'
import {t} from '@app/runtime/i18n/t'
import type {Dispatch} from 'react'
import {StyleSheet, View} from 'react-native'
import {HeaderButton} from './HeaderButton'

interface EditModeHeaderOptions {
  /** Title next to the close button. Empty until the page is scrolled. */
  title: string
  elementIds: {discard: string; apply: string}
  dispatch: Dispatch<{type: 'discard' | 'apply'}>
}

/** Returns the header for edit mode. Its close button discards the changes to the rows, its check mark applies them. */
export const getEditModeHeaderProps = ({title, elementIds, dispatch}: EditModeHeaderOptions): HeaderProps => ({
  noBack: true,
  left: (
    <>
      <View style={styles.cross}>
        <HeaderButton
          icon="common_popover_cancel"
          label={t('common_cancel')}
          elementId={elementIds.discard}
          onPress={() => dispatch({type: 'discard'})}
        />
      </View>
      <Text size={17} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </>
  ),
  right: (
    <HeaderButton
      icon="common_nav_save_h"
      label={t('common_confirm')}
      elementId={elementIds.apply}
      onPress={() => dispatch({type: 'apply'})}
    />
  ),
})

const styles = StyleSheet.create({
  // Same distance from the edge as the check mark.
  cross: {marginStart: 12},
  title: {flexShrink: 1, fontWeight: 'bold'},
})
