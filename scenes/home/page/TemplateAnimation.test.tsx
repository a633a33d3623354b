import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {storage} from '../../core/storage'
import {TemplateAnimation} from './TemplateAnimation'

test("downloads an animation again if the cached copy can't be read", async () => {
  simulatePhone()
  const load = vi.fn(async () => new Response('{}', {status: 404}))
  vi.stubGlobal('fetch', load)
  // Android fails like this when it reads a stored string over 2 MB.
  vi.spyOn(storage, 'get').mockRejectedValue(new Error('Row too big to fit into CursorWindow'))
  render(<TemplateAnimation type={3} uri="https://pictures.example/evening.json" style={{}} />)
  await waitFor(() => expect(load).toHaveBeenCalledOnce())
})
