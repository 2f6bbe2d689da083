import type { NotificationMetadata, NotificationRecord } from '#/types/content';
import { encodedQueryStringNonArray } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';
import { markForBff } from './routes';

export interface NotificationList {
  notification?: NotificationRecord[];
  metadata?: NotificationMetadata;
}

export interface NotificationQuery {
  /** Read, unread or all. */
  type?: string;
  offset?: number;
  limit?: number;
  order?: string;
}

interface ListRequest {
  /** True to load the notifications from the backend-for-frontend. */
  isCCTNotificationEnabled?: boolean;
  /** The query, or its text without the "?". */
  queryParams?: string | NotificationQuery;
}

interface ReadMark extends ListRequest {
  notificationID: string | number;
}

function appendQuery(
  address: string,
  separator: string,
  queryParams: string | NotificationQuery = '',
): string {
  const query =
    typeof queryParams === 'string' ? queryParams : encodedQueryStringNonArray(queryParams);
  return query ? address + separator + query : address;
}

export const NotificationAPI = {
  getNotificationList({ isCCTNotificationEnabled, queryParams }: ListRequest, config: CallConfig) {
    const address = isCCTNotificationEnabled
      ? appendQuery(path`cct-service?storeId=${config.STOREID}`, '&', queryParams)
      : appendQuery('/notification/sentMessages', '?', queryParams);
    const target = isCCTNotificationEnabled ? markForBff(config, 'bff-with-accessToken') : config;
    return client.get<NotificationList>(target, address);
  },
  setNotificationStatus(mark: ReadMark, config: CallConfig) {
    if (!mark.isCCTNotificationEnabled) {
      const address = appendQuery('/notification/processRead', '?', mark.queryParams);
      return client.post<{ status?: unknown; success?: boolean }, ReadMark>(config, address, mark);
    }
    return client.post<{ status?: unknown; success?: boolean }, ReadMark>(
      markForBff(config, 'bff-with-accessToken'),
      'cct-service/processRead',
      { ...mark, notificationID: String(mark.notificationID) },
    );
  },
};
