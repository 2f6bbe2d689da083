import type { AccountChanges } from '#/state/user/profile';
import type { Consent, CustomerRecord } from '#/state/user/types';
import { EmailSettings, SMSSettings } from '#/utils/codes';

/** Entry in the account's list of push notifications which says that this phone gets none. */
const offOnDevice = 'noPushNotificationOnDevice';

/** Consent of accounts that were never asked. */
const usualConsent: Consent = {
  pushNotification: true,
  emailNotification: true,
  smsNotification: false,
  callNotification: false,
};

export interface Channels {
  push: boolean;
  sms: boolean;
  email: boolean;
}

type ChannelChange = Pick<AccountChanges, 'consent' | 'notificationSettings'>;

interface Records {
  read(customer: CustomerRecord | undefined): Channels;
  /** Whether the account says anything about notifications on phones. */
  knowsPush(customer: CustomerRecord | undefined): boolean;
  write: Record<keyof Channels, (isOn: boolean, customer?: CustomerRecord) => ChannelChange>;
}

const consent: Records = {
  read(customer) {
    const { pushNotification, smsNotification, emailNotification } =
      customer?.consent ?? usualConsent;
    return {
      push: pushNotification === true,
      sms: Boolean(smsNotification),
      email: Boolean(emailNotification),
    };
  },
  knowsPush: (customer) => (customer?.consent ?? usualConsent).pushNotification != null,
  write: {
    push: (isOn) => ({ consent: { pushNotification: isOn } }),
    sms: (isOn) => ({ consent: { smsNotification: isOn } }),
    email: (isOn) => ({ consent: { emailNotification: isOn } }),
  },
};

const getPushList = (customer: CustomerRecord | undefined) =>
  customer?.preferences?.pushNotificationPermission?.split(';').filter(Boolean) ?? [];

const preferences: Records = {
  read: (customer) => ({
    push: !getPushList(customer).includes(offOnDevice),
    sms: Boolean(customer?.preferences?.smsPermission),
    email: Boolean(customer?.preferences?.emailPermission),
  }),
  knowsPush: (customer) => customer?.preferences?.pushNotificationPermission != null,
  write: {
    push(isOn, customer) {
      const others = getPushList(customer).filter((item) => item !== offOnDevice);
      return {
        notificationSettings: { PushNotification: isOn ? others : [...others, offOnDevice] },
      };
    },
    sms: (isOn) => ({ notificationSettings: { SMS: isOn ? SMSSettings : [] } }),
    email: (isOn) => ({ notificationSettings: { Email: isOn ? EmailSettings : [] } }),
  },
};

/** Countries keep what a user wants to hear in one of two records of the account. */
export const getRecords = (permissionFromConsent: boolean): Records =>
  permissionFromConsent ? consent : preferences;
