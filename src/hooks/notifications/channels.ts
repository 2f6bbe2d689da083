import type { AccountChanges } from '#/state/user/profile';
import type { Consent, CustomerRecord } from '#/types/account';
import { EmailSettings, SMSSettings } from '#/utils/codes';

/** Entry in the account's list of push notifications that turns them off for this phone. */
const disabledOnDevice = 'noPushNotificationOnDevice';

/** Default consent, for accounts that were never asked. */
const defaultConsent: Consent = {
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
  /** Returns true if the account has a setting for push notifications. */
  knowsPush(customer: CustomerRecord | undefined): boolean;
  write: Record<keyof Channels, (isOn: boolean, customer?: CustomerRecord) => ChannelChange>;
}

const consent: Records = {
  read(customer) {
    const { pushNotification, smsNotification, emailNotification } =
      customer?.consent ?? defaultConsent;
    return {
      push: pushNotification === true,
      sms: Boolean(smsNotification),
      email: Boolean(emailNotification),
    };
  },
  knowsPush: (customer) => (customer?.consent ?? defaultConsent).pushNotification != null,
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
    push: !getPushList(customer).includes(disabledOnDevice),
    sms: Boolean(customer?.preferences?.smsPermission),
    email: Boolean(customer?.preferences?.emailPermission),
  }),
  knowsPush: (customer) => customer?.preferences?.pushNotificationPermission != null,
  write: {
    push(isOn, customer) {
      const others = getPushList(customer).filter((item) => item !== disabledOnDevice);
      return {
        notificationSettings: { PushNotification: isOn ? others : [...others, disabledOnDevice] },
      };
    },
    sms: (isOn) => ({ notificationSettings: { SMS: isOn ? SMSSettings : [] } }),
    email: (isOn) => ({ notificationSettings: { Email: isOn ? EmailSettings : [] } }),
  },
};

/**
 * Returns the record of the account that contains the notification settings, which depends on the
 * country.
 */
export const getRecords = (permissionFromConsent: boolean): Records =>
  permissionFromConsent ? consent : preferences;
