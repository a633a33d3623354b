import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {ScenePage} from '../../common/page/ScenePage'
import type {SceneNavigation} from '../../core/routes'
import {SceneList} from './SceneList'

/** Screen with the list of the home's scenes, without the tabs of the home screen. */
export function SceneListScreen({navigation}: {navigation: SceneNavigation}) {
  const [isBusy, setBusy] = useState(false)
  return (
    <ScenePage loading={isBusy} headerProps={{title: t('smart_scene')}}>
      <View style={styles.list}>
        <SceneList navigation={navigation} autoHeight showLoadingFunc={setBusy} />
      </View>
    </ScenePage>
  )
}

const styles = StyleSheet.create({list: {padding: 15}})
