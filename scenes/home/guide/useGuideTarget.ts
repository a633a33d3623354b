import {reportError} from '@app/runtime/errors/reportError'
import {useRef} from 'react'
import type {View} from 'react-native'
import {storage} from '../../core/storage'

/** Stores an element's position, so that a guide can highlight the element. */
export function useGuideTarget(key: string) {
  const ref = useRef<View>(null)
  const onLayout = () =>
    ref.current?.measure((w, h, width, height, fx, fy) => {
      storage.save(key, {w, h, width, height, fx, fy}).catch(reportError)
    })
  return {ref, onLayout}
}
