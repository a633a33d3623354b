import {Toast} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {useLatest} from '@app/ui/useLatest'
import type {RouteProp} from '@react-navigation/native'
import {useReducer, useState} from 'react'
import {timeZoneName} from '../../common/localTime'
import {useCloseLater} from '../../common/useCloseLater'
import {useLeaveGuard} from '../../common/useLeaveGuard'
import {readApp} from '../../core/appModel'
import {canEdit, currentFamily} from '../../core/currentFamily'
import {leave} from '../../core/leave'
import type {SceneNavigation} from '../../core/openScreen'
import type {NameAndPicture} from '../sheets/NameIconModal'
import {type Draft, draftReducer, hasUnsaved} from './draft'
import {leaveSaved} from './leaveSaved'
import {openDraft} from './openDraft'
import {useItemScreens} from './useItemScreens'
import {useSaveScene} from './useSaveScene'
import {useSceneDetail} from './useSceneDetail'
import {useSheet} from './useSheet'
import {whatBlocksSaving} from './whatBlocksSaving'

export interface EditScreenProps {
  navigation: SceneNavigation
  route: RouteProp<Record<string, {selectedSceneInfo?: unknown; showHomepage?: boolean} | undefined>>
}

const agents = ['agent', 'ZUZedoz']

function begin({navigation, route}: EditScreenProps): {isFromAgent: boolean; opened: Draft} {
  const {enterFrom, selectedSceneInfo} = readApp()
  // The host opened this container for it.
  const isFirst = navigation.getState().routes[0]?.key === route.key
  const isFromAgent = isFirst && agents.includes(enterFrom)
  const record = isFirst ? selectedSceneInfo : route.params?.selectedSceneInfo
  const {showHomepage} = route.params ?? {}
  return {isFromAgent, opened: openDraft(record, {isFromAgent, zone: timeZoneName(), showHomepage})}
}

/** A scene in the editor: the draft, what lies over the page, and the ways out. */
export function useEditor(props: EditScreenProps) {
  const {navigation} = props
  const [{isFromAgent, opened}] = useState(() => begin(props))
  const [draft, dispatch] = useReducer(draftReducer, opened)
  const sheet = useSheet()
  const items = useItemScreens({draft, dispatch, navigation})
  const {isLoading} = useSceneDetail(draft, dispatch)

  const latest = useLatest(draft)
  const closeLater = useCloseLater(() => {
    if (navigation.isFocused() && !hasUnsaved(latest.current)) leaveSaved(navigation)
  })
  const {isSaving, save} = useSaveScene(isFromAgent, (id, sent) => {
    dispatch({type: 'saved', id, sent})
    closeLater(1500)
  })
  const {back, dialog} = useLeaveGuard({
    edited: hasUnsaved(draft),
    leave: () => leave(navigation),
    closeSheet: sheet.close,
  })
  const savesAtOnce = draft.id !== undefined || isFromAgent

  return {
    draft,
    dispatch,
    sheet,
    items,
    isFromAgent,
    isBusy: isLoading || isSaving,
    back,
    leaveDialog: dialog,
    /** The agent's page closes without a question as long as its proposal is untouched. */
    close: () => (draft === opened ? leave(navigation) : back()),
    /** OK was pressed: saves, or tells what is missing. */
    pressSave() {
      if (!canEdit(currentFamily(readApp()).role)) return Toast.info(t('smart_scene_member_edit_scene_tips'))
      switch (whatBlocksSaving(draft)) {
        case 'condition':
        case 'place':
          return Toast.info(t('smart_scene_create_fail_add_condition_toast'))
        case 'action':
          return Toast.info(t('smart_scene_create_fail_add_action_toast'))
        case 'unchanged':
          return
        case undefined:
          if (savesAtOnce) return void save(draft)
      }
      sheet.open({name: 'nameIcon', show: 'all'})
    },
    /** A new scene is saved as soon as it has a name and a picture. */
    setName(chosen: NameAndPicture) {
      dispatch({type: 'changed', fields: chosen})
      if (!savesAtOnce) void save({...draft, ...chosen})
    },
  }
}
