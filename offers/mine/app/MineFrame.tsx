import type {ReactNode} from 'react'
import {BuildTag} from '../../shared/BuildTag'
import {buildInfo} from '../core/buildInfo'

export const MineFrame = ({children}: {children: ReactNode}) => (
  <>
    {children}
    <BuildTag build={buildInfo} />
  </>
)
