import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { ToastType } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { useFormSubmission } from '#/hooks/forms/use-form-submission';
import { useUser } from '#/hooks/session/use-user';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import { useToast } from '#/hooks/ui/use-toast';
import { useTranslate } from '#/i18n/use-translate';
import type { AccountChanges } from '#/state/user/profile';
import { isDeepEqual } from '#/utils/deep-equal';
import type { useProfilePicture } from './use-profile-picture';

/** The fields of the form, all of which go to the account under the same names. */
export type ProfileValues = Required<
  Pick<AccountChanges, 'firstName' | 'lastName' | 'secondLastName' | 'email'>
>;

/**
 * The form for the user's names and address. Saves them together with a changed photo that wasn't
 * sent yet.
 */
export function useProfileForm(picture: ReturnType<typeof useProfilePicture>) {
  const { translateTo } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { showToast } = useToast();
  const showFailure = useFailureToast();
  const { getUserDetail, handleUpdateUserDetail } = useUser();
  const [savedMsg, setSavedMsg] = useState<string>();

  const user = getUserDetail();
  const stored: ProfileValues = {
    firstName: user?.firstName ?? '',
    lastName: user?.lastName ?? '',
    secondLastName: user?.secondLastName ?? '',
    email: user?.email ?? '',
  };
  const form = useFieldForm({ values: stored, resetOptions: { keepDirtyValues: true } });
  const isEdited = useWatch({
    control: form.control,
    // Typing the old text again counts as no change.
    compute: (values: ProfileValues) => !isDeepEqual(values, stored),
  });

  const saveFields = async (values: ProfileValues): Promise<string | undefined> => {
    if (!(await handleUpdateUserDetail(values))) return undefined;
    form.reset(values);
    return translateTo('change.account_success');
  };

  const report = (title: string) => {
    if (!isNewDesignEnabled) setSavedMsg(title);
    else showToast({ type: ToastType.ACCOUNT_CHANGES_SUCCESS, customProps: { title } });
  };

  const { submit, ...progress } = useFormSubmission({
    form,
    fields: [],
    async send(values) {
      const results = [
        ...(picture.hasChange ? [await picture.save()] : []),
        ...(isEdited ? [await saveFields(values)] : []),
      ];
      if (results.includes(undefined)) {
        if (isNewDesignEnabled) showFailure();
        return 'noResponse';
      }
      const text = results.at(-1);
      if (text) report(text);
      return undefined;
    },
  });

  const hasChanges = isEdited || picture.hasChange;
  return {
    form,
    hasChanges,
    save: () => {
      if (hasChanges) void submit();
    },
    ...progress,
    savedMsg,
    closeSaved: () => setSavedMsg(undefined),
  };
}
