/** Calls a function every second with the seconds that have passed, until the returned function is called. */
export function countSeconds(onSeconds: (seconds: number) => void): () => void {
  let seconds = 0
  const timer = setInterval(() => {
    seconds += 1
    onSeconds(seconds)
  }, 1000)
  return () => clearInterval(timer)
}
