import type {Plugin} from '@app/runtime/plugin/definePlugin'
import {type RenderResult, render} from '@testing-library/react'
import {buildLaunchParams} from '../host/buildLaunchProps'

let containerCount = 0

/** Opens a component of a plug-in as the host app does, in a new container and with these launch parameters. */
export function openComponent(Root: Plugin['Root'], component: string, params?: object): RenderResult {
  containerCount++
  const hostProps = {containerKey: `container-${containerCount}`, ...buildLaunchParams(params)}
  return render(<Root component={component} hostProps={hostProps} />)
}
