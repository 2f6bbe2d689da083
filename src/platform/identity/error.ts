interface Reason {
  errorSummary: string;
  code?: string;
  status?: string;
}

export class IdentityError extends Error {
  override name = 'IdentityError';
  /** What the provider says about the failure. */
  readonly errorSummary: string;
  /**
   * Code of the failure: "E0000004" for a wrong name or password, "-1200" when the user closed the
   * provider's page, "login_required" without tokens to refresh. Without one nobody has decided
   * anything.
   */
  readonly code: string | undefined;
  /** What keeps a known user out, such as "LOCKED_OUT" or "PASSWORD_EXPIRED". */
  readonly status: string | undefined;

  constructor({ errorSummary, code, status }: Reason) {
    super(errorSummary);
    this.errorSummary = errorSummary;
    this.code = code;
    this.status = status;
  }
}

/** The fields of OpenID Connect, and those of the provider's other services. */
interface Refusal {
  error?: string;
  error_description?: string;
  errorCode?: string;
  errorSummary?: string;
}

/** The error for a response that isn't what was asked for. */
export function createRefusal(httpStatus: number, refusal: Refusal | null = {}): IdentityError {
  // A provider in trouble has a code for that too, which says nothing of the user or the app.
  const isDecided = httpStatus < 500 && httpStatus !== 429;
  const code = refusal?.error ?? refusal?.errorCode ?? `status ${httpStatus}`;
  return new IdentityError({
    errorSummary:
      refusal?.errorSummary ?? refusal?.error_description ?? `The provider answered ${httpStatus}.`,
    code: isDecided ? code : undefined,
  });
}
