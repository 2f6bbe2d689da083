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
   * Code of the failure: "-1200" when the user closed the provider's page, "login_required" without
   * tokens to refresh.
   */
  readonly code: string | undefined;
  /** "LOCKED_OUT" for a locked account. */
  readonly status: string | undefined;

  constructor({ errorSummary, code, status }: Reason) {
    super(errorSummary);
    this.errorSummary = errorSummary;
    this.code = code;
    this.status = status;
  }
}
