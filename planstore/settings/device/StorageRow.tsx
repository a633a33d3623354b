import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {DialogModal} from '../../common/dialogs/DialogModal'
import {MVSwitchItem} from '../rows/MVSwitchItem'
import {TurnOffStorageDialog} from './TurnOffStorageDialog'

interface StorageRowProps {
  on: boolean
  /** Whether `on` comes from the server. */
  isKnown: boolean
  isBusy: boolean
  /** Checks whether the camera uses up a SIM card's mobile data. */
  usesMobileData(): Promise<boolean>
  endsDetection: boolean
  /** Resolves to whether the change was saved, or to undefined if another one is still being saved. */
  set(on: boolean, failedKey?: string): Promise<boolean | undefined>
}

/** Switch for cloud storage. Turning it off asks for confirmation, with a warning about the consequences. */
export function StorageRow({on, isKnown, isBusy, usesMobileData, endsDetection, set}: StorageRowProps) {
  // The switch already shows as off while the user is asked and the change is being saved. If saving fails, it turns on
  // again and the dialog stays open.
  const [closing, setClosing] = useState<'asked' | 'saving' | 'refused'>()
  const [isWarned, setWarned] = useState(false)

  async function open() {
    if (await set(true, 'switch.status.failure')) toast.info(t('switch.status.success'))
  }
  async function close() {
    setClosing('saving')
    const isDone = await set(false)
    setClosing(isDone ? undefined : 'refused')
    if (isDone) toast.info(t('switch.cloud.status.success'))
  }
  async function press() {
    if (on) setClosing('asked')
    else if (await usesMobileData()) setWarned(true)
    else await open()
  }
  return (
    <>
      <MVSwitchItem
        gray={!isKnown}
        iconNode="setting_icon_cloudstorage1"
        mainTitle={t('switch.storageSwitch')}
        subTitle={t('switch.cloud.tip')}
        value={on && (!closing || closing === 'refused')}
        busy={isBusy}
        testID="setting-cloud"
        elementId="vipStrategySetting_cloudStorage_ebecb6"
        onPress={() => void press()}
      />
      <TurnOffStorageDialog
        visible={closing !== undefined}
        endsDetection={endsDetection}
        isBusy={closing === 'saving'}
        onCancel={() => setClosing(undefined)}
        onConfirm={() => void close()}
      />
      <DialogModal
        isVisible={isWarned}
        title={t('commont.tip.text')}
        content={t('4ROzovevivezare.alert.selectDevice')}
        cancelText={t('button.cancel')}
        confirmText={t('button.ok')}
        elementId="vipStrategySetting"
        onConfirm={() => void open()}
        onClose={() => setWarned(false)}
      />
    </>
  )
}
