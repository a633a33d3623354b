import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import {act, render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {dispatch} from '../../core/appModel'
import {caches} from '../../core/caches'
import {MONTH} from '../../core/goods/durations'
import {FreeTrialScreen} from './FreeTrialScreen'

const createTrial = (level: string) => ({goodsId: level, salePrice: 5, specObject: {level, serviceTime: MONTH}})
const basicTrial = createTrial('Basic')
const plusTrial = createTrial('Plus')

test('keeps the preselected trial if a later response lists another one first', async () => {
  const phone = await signIn()
  const setTrials = (freeRenewGoodsList: object[]) =>
    phone.cloud({answers: {'vas.protect.MultiFreeStrategyDetail': {canFree: true, freeRenewGoodsList}}})
  setTrials([basicTrial, plusTrial])
  dispatch.app.update({showFreeStrategyPromotionGet: true})
  const {wrapper, cover, uncover} = createScreen({params: sampleCameras.withTrials})
  render(<FreeTrialScreen />, {wrapper})
  await screen.findByRole('radio', {name: /Basic/, checked: true})

  setTrials([plusTrial, basicTrial])
  cover()
  uncover()
  await expect.poll(() => screen.getAllByRole('radio')[0]?.textContent).toContain('Plus')
  expect(screen.getByRole('radio', {checked: true}).textContent).toContain('Basic')
})

test('shows no cached trials before it is known whether a discount replaces them', async () => {
  await signIn()
  const camera = sampleCameras.withTrials
  caches.deviceFreeInfoStore.write(camera, {
    data: {canFree: true, freeRenewGoodsList: [basicTrial, plusTrial]},
    display: {},
  })
  dispatch.app.update({showFreeStrategyPromotionGet: false})
  render(<FreeTrialScreen />, {wrapper: createScreen({params: camera}).wrapper})
  expect(screen.queryAllByRole('radio')).toEqual([])

  act(() => void dispatch.app.update({showFreeStrategyPromotionGet: true}))
  await screen.findAllByRole('radio')
})
