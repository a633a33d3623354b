import {Toast} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {useDelayedCall} from '@app/runtime/screen/useDelayedCall'
import {useLeaveGuard} from '@app/runtime/screen/useLeaveGuard'
import {useLatest} from '@app/ui/useLatest'
import {useReducer, useState} from 'react'
import {getTimeZoneName} from '../../common/time/localTime'
import {readApp} from '../../core/appModel'
import {checkCanEdit} from '../../core/checkCanEdit'
import {isOpenedByAgent} from '../../core/isOpenedByAgent'
import type {SceneScreenProps} from '../../core/routes'
import {readScreenFamily} from '../../core/screenFamily'
import {getConditionSummary} from '../rules/getConditionSummary'
import type {NameAndImage} from '../sheets/NameIconModal'
import {createSceneDraft} from './createSceneDraft'
import {findConditionWithoutPlace, getSaveBlocker} from './getSaveBlocker'
import {removeCreationScreens} from './removeCreationScreens'
import {type SceneDraft, sceneDraftReducer} from './sceneDraft'
import {useItemScreens} from './useItemScreens'
import {useSaveScene} from './useSaveScene'
import {useSceneDetail} from './useSceneDetail'
import {useSheet} from './useSheet'

export type EditScreenProps = SceneScreenProps<'EditScene'>

function createInitialDraft({navigation, route}: EditScreenProps): {isFromAgent: boolean; initialDraft: SceneDraft} {
  const app = readApp()
  // If the editor is the container's first screen, the scene is in the launch parameters.
  const isFirst = navigation.getState().routes[0]?.key === route.key
  const isFromAgent = isFirst && isOpenedByAgent(app)
  const record = isFirst ? app.selectedSceneInfo : route.params?.selectedSceneInfo
  const {showHomepage} = route.params ?? {}
  return {isFromAgent, initialDraft: createSceneDraft(record, {isFromAgent, zone: getTimeZoneName(), showHomepage})}
}

/** State and handlers of the editor: the draft, its open sheet, saving and leaving. */
export function useEditor(props: EditScreenProps) {
  const {navigation, route} = props
  const [{isFromAgent, initialDraft}] = useState(() => createInitialDraft(props))
  const [draft, dispatch] = useReducer(sceneDraftReducer, initialDraft)
  const sheet = useSheet()
  const items = useItemScreens({draft, dispatch, navigation, isFromAgent})
  const {isLoading} = useSceneDetail(draft, dispatch)

  const leave = useLeave()
  // Don't close after a save if the user has gone on editing, even if only in a sheet or in edit mode.
  const isIdle = useLatest(!sheet.isOpen && !draft.editModeState && !draft.edited)
  const closeLater = useDelayedCall(() => {
    if (isIdle.current) leave()
  })
  const {isSaving, save} = useSaveScene(initialDraft, isFromAgent, (id, sent) => {
    dispatch({type: 'saved', id, sent})
    removeCreationScreens(navigation, route.key)
    closeLater(1500)
  })
  const {back, dialog} = useLeaveGuard({
    // Also ask during a save, because leaving before the request is sent would cancel it. Edit mode counts as edited to
    // disable the swipe back, which would leave the whole screen.
    edited: isSaving || draft.edited || draft.editModeState !== undefined,
    leave,
    closeSheet() {
      if (sheet.close()) return true
      // In edit mode, Android's Back button discards the changes to the rows, like the close button.
      if (draft.editModeState) dispatch({type: 'discard'})
      return draft.editModeState !== undefined
    },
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
    /** Closes the agent's proposal. Asks for confirmation if the user has changed it. */
    close: () => (draft === initialDraft && !isSaving ? leave() : back()),
    /** Called when OK is tapped. Saves the scene or asks for what is missing. */
    pressSave() {
      if (!checkCanEdit(readScreenFamily().role)) return
      switch (getSaveBlocker(draft)) {
        case 'place': {
          const missing = findConditionWithoutPlace(draft)
          const {title = ''} = missing ? getConditionSummary(missing, 'trigger') : {}
          return Toast.info(`${title}: ${t('home_manage_create_new_home_set_location')}`)
        }
        case 'condition':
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
    /** Sets the name and image. A new scene is then saved, unless it comes from the agent. */
    setName(chosen: NameAndImage) {
      dispatch({type: 'changed', fields: chosen})
      if (!savesAtOnce) void save({...draft, ...chosen})
    },
  }
}
