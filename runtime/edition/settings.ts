/** What a deployment brings along. Whatever stays empty switches off what needs it. */
export const settings = {
  /** The account that signs the service plug-ins' requests when nobody is signed in. */
  anonymousName: '',
  anonymousPassword: '',
  /** Initialisation vector, 16 characters, of data that only its user may read. */
  userVector: 'Rt5VmQ2zXc8NpHaJ',
  /** The same on test hosts. */
  testUserVector: 'Hd9KsW4fLq7TyBeU',
  /** Word with which the plan store and its cloud encrypt signed offers and card numbers. */
  planStoreWord: 'GUMBLETORV',
  /** Initialisation vector, 16 characters, of the password that proves who may inspect an encrypted camera. */
  inspectionVector: 'Nw6YtB3kDf9RcGuX',
  /** Word behind the user's id with which the host opens the pictures of family members. */
  avatarWord: 'kq3mzt8vhb2pxa5rce',
  /** Word (8 capital letters) and vector (16 characters) for the passwords of encrypted devices. */
  deviceWord: '',
  deviceVector: '',
  /** Access name and signing key of requests that belong to no user. */
  accessName: '',
  signingKey: '',
  /** The page that the share sheet hands on. */
  luckyWheelPage: 'https://activity.orvel.example/lucky-wheel',
}
