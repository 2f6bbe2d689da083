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

/** The tokens of a sign-in, as they are kept from one start to the next. */
export interface KeptTokens extends IdentityTokens {
  /** The same for all tokens that one sign-in has led to. */
  signInId: string;
  expiresAt: number;
}

/** A request for a code, and where the provider is to send it. */
interface CodeRequest {
  address: string;
  redirectUri: string;
  state: string;
}

/** The ways to the provider's pages on this kind of device. Each gives the fields that come back. */
export interface SignInPage {
  /** Where the provider is to come back to. */
  getRedirectUri(configured: string): string;
  /** Shows the page. Gives nothing when the user closes it. */
  show(request: CodeRequest & { reuseSession: boolean }): Promise<URLSearchParams | undefined>;
  /** For a user whom the provider knows already: there is nothing to show. */
  requestSilently(request: CodeRequest, signal: AbortSignal): Promise<URLSearchParams>;
  /** Ends the session that the provider may have with this browser. */
  closeSession(origin: string, signal: AbortSignal): Promise<void>;
}

export interface TokenStore {
  read(): Promise<KeptTokens | undefined>;
  write(tokens: KeptTokens): Promise<void>;
  remove(): Promise<void>;
  /** Runs a step that changes the tokens into their successors: one at a time on this device. */
  renew<Result>(step: () => Promise<Result>): Promise<Result>;
}

/** Tokens of sign-ins that are over, of which the provider has not heard yet. */
export interface EndedTokens {
  read(): Promise<string[]>;
  write(tokens: string[]): Promise<void>;
}
