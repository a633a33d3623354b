import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {Animated, StyleSheet} from 'react-native'
import {SelectableDeviceRow} from '../../common/devices/SelectableDeviceRow'
import {countLenses} from '../../common/devices/toggleCamera'
import {useCameraSelection} from '../../common/devices/useCameraSelection'
import {DialogModal} from '../../common/dialogs/DialogModal'
import {FadingHeader} from '../../common/header/FadingHeader'
import {useFadingHeader} from '../../common/header/useFadingHeader'
import {BottomBar} from '../../common/look/BottomBar'
import {BusyButton} from '../../common/look/BusyButton'
import {EmptyView} from '../../common/look/EmptyView'
import {ListFooter} from '../../common/look/ListFooter'
import {ListPlaceholder} from '../../common/look/ListPlaceholder'
import {groupLenses} from '../../core/devices'
import {createBindableCamerasFetcher} from '../../core/lists/createBindableCamerasFetcher'
import {useCameraList} from '../../core/lists/useCameraList'
import {useOnLoadEnded} from '../../core/lists/useOnLoadEnded'
import {useGoBackOrExit} from '../../core/navigation'
import type {Routes} from '../../core/routes'
import type {BoundPlan} from '../../core/services/plans'
import {useRetryOnReturn} from '../../core/useRetryOnReturn'
import {isSelectionChanged, shouldConfirmReplacing} from './bindingRules'
import {getBindingStatus, sortForBinding} from './getBindingStatus'
import {LeaveSelectionDialog, type LeaveWarning} from './LeaveSelectionDialog'
import {useBindCameras} from './useBindCameras'

const MIN_ROWS = 20

interface CameraSelectionListProps {
  plan: BoundPlan
  params: Routes['vipStrategySelectDevice']
  /** Whether the plan is being refetched. Nothing can be saved meanwhile. */
  isReloading: boolean
  /** Called when the cameras have loaded, or when that has failed. */
  onLoadEnded(isSuccessful: boolean): void
}

/** Selectable list of the plan's cameras and those that can be added. */
export function CameraSelectionList({plan, params, isReloading, onLoadEnded}: CameraSelectionListProps) {
  const {fromBuy = false, isVipCard = false} = params
  const {strategyId, allowDeviceNum, bindedDevices} = plan
  const {colors} = usePluginTheme()
  // Without `allowDeviceNum`, the plan has no camera limit.
  const limit = allowDeviceNum || Number.POSITIVE_INFINITY
  const {chosen, toggle} = useCameraSelection({limit}, groupLenses(bindedDevices, 'atFirstLens'))
  const [question, setQuestion] = useState<'mobileData' | 'replace'>()
  const [leaveWarning, setLeaveWarning] = useState<LeaveWarning>()
  const [barHeight, setBarHeight] = useState(0)
  const header = useFadingHeader({v_screen_name: 'vStrategySelectDevice'})
  const leave = useGoBackOrExit()
  const {bind, isBound} = useBindCameras(plan, params)
  const cameras = useCameraList({
    read: createBindableCamerasFetcher({strategyId, boundCameras: bindedDevices, filterByGoods: true}),
    order: rows => sortForBinding(rows, {allowDeviceNum, isVipCard}),
    minRows: {first: MIN_ROWS, more: MIN_ROWS},
  })
  const {items, isLoaded, failed} = cameras
  useRetryOnReturn(failed && !isLoaded, cameras.reload)
  useOnLoadEnded([cameras], onLoadEnded)

  const save = () => void bind(chosen)
  function saveOrAskToReplace() {
    if (shouldConfirmReplacing(plan, chosen)) {
      setQuestion('replace')
      return
    }
    // Closes the question about mobile data, if that was asked before.
    setQuestion(undefined)
    save()
  }
  const mobileDataCameras = chosen.filter(({fourBall}) => fourBall)
  /** Saves the selection after up to two questions: about mobile data, and about cameras taken from other plans. */
  function saveAfterQuestions() {
    if (mobileDataCameras.length > 0) setQuestion('mobileData')
    else saveOrAskToReplace()
  }
  function goBack() {
    // The selection is already saved and the next screen is about to open, so don't ask for confirmation.
    if (isBound) leave()
    else if (fromBuy && !bindedDevices.length) setLeaveWarning('planWithoutCamera')
    else if (isSelectionChanged(plan, chosen)) setLeaveWarning('unsavedSelection')
    else leave()
  }

  const usedSlots = countLenses(chosen)
  // The cameras may have more lenses than the plan covers.
  const allSlots = Math.max(usedSlots, allowDeviceNum)
  const title = `${t('service_plan_detail_linked_camera')} (${usedSlots}/${allSlots})`
  return (
    <>
      <FadingHeader isCentered title={title} header={header} onBackPress={goBack} />
      <Animated.FlatList
        data={items}
        keyExtractor={camera => String(camera.key)}
        renderItem={({item}) => {
          const {disabled, text} = getBindingStatus(item, {allowDeviceNum: limit, isVipCard})
          return (
            <SelectableDeviceRow
              elementId="vipStrategySelectDevice_device_857b98"
              device={item}
              checked={chosen.some(({key}) => key === item.key)}
              disabled={disabled}
              status={text}
              onPress={toggle}
            />
          )
        }}
        extraData={chosen}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={header.onScroll}
        onEndReachedThreshold={0.1}
        onEndReached={() => void cameras.more()}
        contentContainerStyle={[styles.list, {paddingTop: header.height, paddingBottom: barHeight + 20}]}
        ListHeaderComponent={
          <>
            <AppText role="heading" size={24} color={colors.c40} style={styles.title}>
              {title}
            </AppText>
            {items.some(({channels = []}) => channels.length > 1) && (
              <AppText size={11} color={colors.c41}>
                {`* ${t('service_dual_lens_cameras_explain')}`}
              </AppText>
            )}
          </>
        }
        ListFooterComponent={<ListFooter list={cameras} />}
        ListEmptyComponent={
          <ListPlaceholder list={cameras}>
            <EmptyView name="defaultNoDevice" size={120} text={t('service.unsupport.devices')} />
          </ListPlaceholder>
        }
      />
      <BottomBar style={styles.bar} onLayout={({nativeEvent}) => setBarHeight(nativeEvent.layout.height)}>
        <BusyButton
          elementId="vipStrategySelectDevice_ok_5378e5"
          isBusy={isReloading}
          disabled={!chosen.length || !isLoaded}
          onPress={saveAfterQuestions}
        >
          {t('button.ok')}
        </BusyButton>
      </BottomBar>
      <DialogModal
        isVisible={question === 'mobileData' && !isReloading}
        elementId="vipStrategySelectDevice_fourG"
        title={t('commont.tip.text')}
        content={[
          t('4ROzovevivezare.alert.selectDevice'),
          mobileDataCameras.map(({deviceName}) => deviceName).join(',\n'),
        ].join('\n')}
        cancelText={t('button.cancel')}
        confirmText={t('button.ok')}
        // Called after the closing animation. By then, `onConfirm` may have asked the next question, which stays open.
        onClose={() => setQuestion(current => (current === 'mobileData' ? undefined : current))}
        onConfirm={saveOrAskToReplace}
      />
      <DialogModal
        isVisible={question === 'replace' && !isReloading}
        elementId="vipStrategySelectDevice_replace"
        title={t('commont.tip.text')}
        content={t('service.hasbind.tip')}
        cancelText={t('button.cancel')}
        confirmText={t('button.ok')}
        onClose={() => setQuestion(undefined)}
        onConfirm={save}
      />
      <LeaveSelectionDialog
        warning={isBound ? undefined : leaveWarning}
        onClose={() => setLeaveWarning(undefined)}
        onLeave={() => {
          setLeaveWarning(undefined)
          leave()
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({
  list: {gap: 10, paddingHorizontal: 20},
  title: {paddingVertical: 12, fontWeight: 'bold'},
  bar: {position: 'absolute', paddingTop: 15},
})
