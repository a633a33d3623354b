import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {DialogModal} from '../../common/dialogs/DialogModal'
import {MVSwitchItem} from '../../common/rows/MVSwitchItem'
import {CloseStorageDialog} from './CloseStorageDialog'

interface StorageRowProps {
  on: boolean
  hasDataCard: boolean
  endsDetection: boolean
  /** Says whether it was done; nothing while it is being done already. */
  set(on: boolean, failedKey?: string): Promise<boolean | undefined>
}

/** Cloud storage, which is turned off only by somebody who knows what that costs. */
export function StorageRow({on, hasDataCard, endsDetection, set}: StorageRowProps) {
  // Asked: the switch shows off though nothing has changed. Refused: it shows on again, and the question stays.
  const [closing, setClosing] = useState<'asked' | 'refused'>()
  const [isWarned, setWarned] = useState(false)

  async function open() {
    if (await set(true, 'switch.status.failure')) toast.info(t('switch.status.success'))
  }
  async function close() {
    const isDone = await set(false)
    if (isDone) {
      setClosing(undefined)
      toast.info(t('switch.cloud.status.success'))
    } else if (isDone === false) setClosing(asked => asked && 'refused')
  }
  function press() {
    if (on) setClosing('asked')
    else if (hasDataCard) setWarned(true)
    else void open()
  }
  return (
    <>
      <MVSwitchItem
        iconNode="setting_icon_cloudstorage1"
        mainTitle={t('switch.storageSwitch')}
        subTitle={t('switch.cloud.tip')}
        value={on && closing !== 'asked'}
        testID="setting-cloud"
        elementId="vipStrategySetting_cloudStorage_ebecb6"
        onPress={press}
      />
      <CloseStorageDialog
        visible={closing !== undefined}
        endsDetection={endsDetection}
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
