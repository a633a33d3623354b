import {createScreen} from '@app/workbench/test/createScreen'
import {skipThrottle} from '@app/workbench/test/skipThrottle'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {Video} from './Video'

let isPlaying: boolean
beforeEach(() => {
  isPlaying = false
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async () => {
    isPlaying = true
  })
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation(() => {
    isPlaying = false
  })
})

const video = {source: 'video.mp4', width: 300, height: 200}
const pressPlay = () => fireEvent.click(screen.getByLabelText('play'))
const queryPlayer = () => document.querySelector('video')
const getPlayer = () => queryPlayer() ?? expect.fail('There is no player')

test('stays paused after loading if its screen lost focus in the meantime', () => {
  let blurScreen = () => {}
  const navigation = {
    addListener(_event: 'blur', listener: () => void) {
      blurScreen = listener
      return () => {}
    },
  }
  render(<Video {...video} navigation={navigation} />)
  pressPlay()
  expect(isPlaying).toBe(true)
  act(() => blurScreen())
  fireEvent.loadedMetadata(getPlayer())
  fireEvent.loadedData(getPlayer())
  expect(isPlaying).toBe(false)
})

test('pauses while another page of the host app is in front', () => {
  const {wrapper, cover, uncover} = createScreen()
  render(<Video {...video} autoPlay />, {wrapper})
  expect(isPlaying).toBe(true)
  cover()
  expect(isPlaying).toBe(false)
  uncover()
  expect(isPlaying).toBe(true)
})

test('plays again after a failure', () => {
  skipThrottle()
  render(<Video {...video} />)
  pressPlay()
  const failedPlayer = getPlayer()
  fireEvent.error(failedPlayer)
  expect(queryPlayer()).toBeNull()
  pressPlay()
  expect(getPlayer()).not.toBe(failedPlayer)
})
