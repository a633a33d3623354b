/** Returns the items in a random order, with each order equally likely. */
export function shuffle<Thing>(things: readonly Thing[]): readonly Thing[] {
  const mixed = [...things]
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = Math.floor(Math.random() * (last + 1))
    ;[mixed[last], mixed[other]] = [mixed[other] as Thing, mixed[last] as Thing]
  }
  return mixed
}
