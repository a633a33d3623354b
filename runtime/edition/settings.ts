/** Settings provided by the deployment. Features whose settings are empty are turned off. */
export const settings = {
  /** Account that signs the service plug-ins' requests when no user is signed in. */
  anonymousName: '',
  anonymousPassword: '',
  /** Initialization vector (16 characters) for data that only its user may read. */
  userVector: 'Rt5VmQ2zXc8NpHaJ',
  /** Same as `userVector`, for test hosts. */
  testUserVector: 'Hd9KsW4fLq7TyBeU',
  /** Salt for the keys with which the plan store and its server encrypt signed offers and card numbers. */
  planStoreWord: 'GUMBLETORV',
  /** Initialization vector (16 characters) for the password that allows users to inspect an encrypted camera. */
  inspectionVector: 'Nw6YtB3kDf9RcGuX',
  /** Salt that follows the user ID in the key with which the host decrypts the images of family members. */
  avatarWord: 'kq3mzt8vhb2pxa5rce',
  /** Salt (8 capital letters) and initialization vector (16 characters) for the passwords of encrypted devices. */
  deviceWord: '',
  deviceVector: '',
  /** Access name and signing key for requests that don't belong to a user. */
  accessName: '',
  signingKey: '',
  /** Page that users share from the share sheet. */
  luckyWheelPage: 'https://activity.orvel.example/lucky-wheel',
}
