export interface IdentityConfiguration {
  clientId: string;
  redirectUri: string;
  endSessionRedirectUri: string;
  /** The provider's own address, or that of its discovery document. */
  discoveryUri: string;
  scopes: string[];
  requireHardwareBackedKeyStore: boolean;
}

export interface IdentityTokens {
  access_token: string;
  refresh_token?: string;
  id_token?: string;
  expires_in?: number;
}

export interface IdentityUser {
  preferred_username: string;
  given_name?: string;
  family_name?: string;
}

/** A sign-in at the maker's identity provider, whose tokens this client keeps. */
export interface IdentityClient {
  createConfig(configuration: IdentityConfiguration): Promise<void>;
  /** Whether there is an access token that is still good. */
  isAuthenticated(): Promise<{ authenticated: boolean }>;
  /** Fails with an `IdentityError`, as everything below. */
  signIn(credentials: { username: string; password: string }): Promise<IdentityTokens>;
  /** Signs in on the provider's own page. `idp` names a further provider to go on to. */
  signInWithBrowser(options: {
    idp?: string;
    reuseSession: boolean;
  }): Promise<{ kind: 'authorized'; access_token: string }>;
  refreshTokens(): Promise<IdentityTokens>;
  getUser(): Promise<IdentityUser>;
  /** Forgets the tokens, and has the provider forget them and the sign-in. */
  clearTokens(): Promise<void>;
}

/** Shows the provider's page, and gives the address to which it came back, if it did. */
export interface SignInPage {
  /** Where the provider is to come back to on this kind of device. */
  getRedirectUri(configured: string): string;
  show(page: {
    address: string;
    redirectUri: string;
    state: string;
    reuseSession: boolean;
  }): Promise<string | undefined>;
}

export interface TokenStore {
  read(): Promise<string | null | undefined>;
  write(text: string): Promise<void>;
  remove(): Promise<void>;
}
