import type { responseStatus } from '#/constants';

type StatusTable = typeof responseStatus;
type HttpStatus = Extract<StatusTable[keyof StatusTable], number>;

/** Body of an error response. Some have a message for the user. */
export interface ErrorBody {
  errorCode?: string;
  msg?: string;
  message?: string;
  details?: { errorCode?: string };
  [field: string]: unknown;
}

export interface SentRequest {
  url: string;
}

export interface SuccessResponse<Data> {
  status: StatusTable['OK'];
  data: Data;
  request: SentRequest;
}

/**
 * An expected error response. A success with another status than 200 becomes one without status and
 * body.
 */
export interface ErrorResponse {
  status?: Exclude<HttpStatus, StatusTable['OK']>;
  data?: ErrorBody;
  request?: SentRequest;
}

/** Response of a server. Check `status` for 200 before using `data`. */
export type ApiResponse<Data> = SuccessResponse<Data> | ErrorResponse;
