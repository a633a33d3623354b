/** Android and browsers read a message out by themselves when it appears. */
export function announce(_text: string) {}
