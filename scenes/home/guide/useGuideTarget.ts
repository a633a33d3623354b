import {reportError} from '@app/runtime/errors/reportError'
import {useRef} from 'react'
import type {View} from 'react-native'
import {storage} from '../../core/storage'
import type {GuideElementRect} from './getMaskPath'

/** Stores an element's position, so that a guide can highlight the element. Returns the props for its view. */
export function useGuideTarget(storageKey: string) {
  const ref = useRef<View>(null)
  const onLayout = () =>
    ref.current?.measure((x, y, width, height, pageX, pageY) => {
      const rect: GuideElementRect = {w: x, h: y, width, height, fx: pageX, fy: pageY}
      storage.save(storageKey, rect).catch(reportError)
    })
  return {ref, onLayout}
}
