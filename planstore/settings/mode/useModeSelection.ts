import {getErrorCode} from '@app/runtime/errors/errorCode'
import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import type {CallOptions} from '@app/services/base/createServiceRequests'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {useContainerLock} from '../../common/buying/useContainerLock'
import {deviceKey} from '../../core/cameraKeys'
import {withLoading} from '../../core/loading'
import {CloudStorageModeGet, CloudStorageModeSet} from '../../core/services/device'
import {showFailure} from '../../core/showFailure'
import {businessText} from '../../core/texts/businessText'
import type {DeviceRef} from '../../core/types'
import {type CloudMode, isCloudMode} from './cloudModes'
import {cacheMode, createModeCacheWriter, useCachedMode} from './modeCache'

const DEVICE_OFFLINE = 13002

async function fetchMode(camera: DeviceRef, options: CallOptions): Promise<string> {
  const cacheModeUnlessChanged = createModeCacheWriter(camera)
  const {currentModeType} = await CloudStorageModeGet(camera, options)
  const mode = parseString(currentModeType)
  cacheModeUnlessChanged(mode)
  return mode
}

interface ModeSelectionOptions {
  /** Cameras that get the selected mode. The first one's mode is shown. */
  cameras: readonly DeviceRef[]
  /** Whether `select` only selects a mode, which `saveOrAsk` then saves. Otherwise, `select` does both. */
  hasConfirmButton: boolean
  /** Called when the mode has been saved for all cameras. */
  onSuccess?: ((mode: CloudMode) => void) | undefined
}

/** Loads the cloud recording mode of one or more cameras and saves another one. */
export function useModeSelection({cameras, hasConfirmButton, onSuccess}: ModeSelectionOptions) {
  const [camera] = cameras
  const cachedMode = useCachedMode(camera)
  const runLocked = useContainerLock()
  const {status, reload, verifyChange} = useLoad<string[]>({
    key: camera && deviceKey(camera),
    load({quiet}) {
      // Only `verifyChange` in `save` loads quietly. It needs the modes of all cameras, the screen only the first one's.
      const isVerifyingChange = quiet
      const fetchedCameras = isVerifyingChange ? cameras : cameras.slice(0, 1)
      return Promise.all(fetchedCameras.map(camera => fetchMode(camera, {quiet})))
    },
    reloadOnFocus: true,
  })
  /** Mode that the user has selected, until it is saved or dropped. */
  const [selectedMode, setSelectedMode] = useState<CloudMode>()
  const [isAsking, setAsking] = useState(false)

  function finish(mode: CloudMode) {
    cacheMode(cameras, mode)
    toast.info(businessText('result.success.setting'))
    onSuccess?.(mode)
  }
  async function save(mode: CloudMode) {
    try {
      const saving = CloudStorageModeSet({deviceList: [...cameras], modeType: mode}, {quiet: true})
      await withLoading(verifyChange(saving, fetchedModes => fetchedModes.every(fetchedMode => fetchedMode === mode)))
      finish(mode)
    } catch (failure) {
      reportError(failure)
      if (getErrorCode(failure) === DEVICE_OFFLINE) toast.info(businessText('mode_device_offline_setup_failure_alert'))
      else showFailure(failure, businessText('device_disturb_state_failed'))
    }
  }

  /** Saves a mode. If another one is still being saved, the new selection is dropped. */
  async function saveOrDrop(mode: CloudMode) {
    setAsking(false)
    await runLocked(() => save(mode))
    setSelectedMode(undefined)
  }

  /** Saves a mode, but asks for confirmation before cameras record continuously. */
  function saveOrAsk(mode: CloudMode) {
    if (mode === 'uninterrupted') setAsking(true)
    else void saveOrDrop(mode)
  }

  function select(mode: CloudMode) {
    if (!hasConfirmButton && mode === cachedMode) return
    setSelectedMode(mode)
    if (!hasConfirmButton) saveOrAsk(mode)
  }

  function cancel() {
    setAsking(false)
    setSelectedMode(undefined)
  }

  const knownMode = cachedMode !== undefined && isCloudMode(cachedMode) ? cachedMode : undefined
  return {
    /** Undefined until a mode is known or selected. Until then, no option is checked and nothing can be saved. */
    shownMode: selectedMode ?? knownMode,
    /** Whether there is nothing to show because the request for the mode has failed. */
    hasFailed: status === 'failed' && !cachedMode && !selectedMode,
    reload,
    select,
    saveOrAsk,
    /** Whether the user is asked to confirm continuous recording, which `confirm` or `cancel` answers. */
    isAsking,
    confirm: () => void saveOrDrop('uninterrupted'),
    cancel,
  }
}
