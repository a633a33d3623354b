/** The sign-in record of a script context, as the host last gave it. */
export interface Session {
  readonly host: string
  readonly username: string
  readonly password: string
  readonly clientUA: string
  readonly userId: string
  readonly lang: string
  readonly clientVersion: string
  readonly clientProtocolVersion: string
  readonly frontResourceHost: string
  readonly logHost: string
  readonly appid: string
  readonly isTestHost: boolean
  readonly apple: {appleFlag: boolean; isNewAppleId?: boolean; supportApplePromotion: boolean}
  /** Asks the host anew: one round at a time, shared by all callers. */
  refresh(): Promise<void>
  clockOffset: {get(): number; learn(serverMinusPhone: number): void}
}
