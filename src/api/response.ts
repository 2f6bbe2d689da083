import type { responseStatus } from '#/constants';

type StatusTable = typeof responseStatus;
type HttpStatus = Extract<StatusTable[keyof StatusTable], number>;

/** What a server says about a refused call. Some add to it what the user has to be told. */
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

/** An expected refusal. A success other than 200 comes as one without status and body. */
export interface ErrorResponse {
  status?: Exclude<HttpStatus, StatusTable['OK']>;
  data?: ErrorBody;
  request?: SentRequest;
}

/** Answer of a server. There is data only after a test of `status` for 200. */
export type ApiResponse<Data> = SuccessResponse<Data> | ErrorResponse;
