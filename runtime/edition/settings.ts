/**
 * Settings provided by the deployment. The vectors and salts must be the server's. If one is empty, its feature stays on
 * but fails: the server rejects every gift card without `userVector`, and every camera password without
 * `inspectionVector`.
 */
export const settings = {
  /** Account that signs the service plug-ins' requests when no user is signed in. Empty if there is none. */
  anonymousName: '',
  anonymousPassword: '',
  /** Initialization vector (16 characters) for data that is encrypted for a single user. */
  userVector: 'Rt5VmQ2zXc8NpHaJ',
  /** Same as `userVector`, for test hosts. */
  testUserVector: 'Hd9KsW4fLq7TyBeU',
  /** Salt for the plan store's encryption keys. */
  planStoreSalt: 'GUMBLETORV',
  /** Initialization vector (16 characters) for encrypting a camera's password before it is sent. */
  inspectionVector: 'Nw6YtB3kDf9RcGuX',
  /** Appended to the user ID to form the salt for decrypting family members' avatars. */
  avatarSalt: 'kq3mzt8vhb2pxa5rce',

  // No plug-in reads the settings below.
  /** Salt (8 capital letters) and initialization vector (16 characters) for encrypting device passwords. */
  deviceSalt: '',
  deviceVector: '',
  /** Access name and signing key for requests that don't belong to a user. */
  accessName: '',
  signingKey: '',
  /** Page that users share from the share sheet. */
  luckyWheelPage: 'https://activity.orvel.example/lucky-wheel',
}
