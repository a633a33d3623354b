import {useState} from 'react'

/** Runs a task and tells whether it is still running, also when it was started again meanwhile. */
export function useTaskPendingState<Given extends unknown[], Result>(
  task: (...given: Given) => Promise<Result>,
  onResult?: (result: NonNullable<Result>) => void,
): [run: (...given: Given) => Promise<Result>, pending: boolean] {
  const [running, setRunning] = useState(0)
  async function run(...given: Given) {
    setRunning(count => count + 1)
    let result: Result
    try {
      result = await task(...given)
    } finally {
      setRunning(count => count - 1)
    }
    if (result) onResult?.(result)
    return result
  }
  return [run, running > 0]
}
