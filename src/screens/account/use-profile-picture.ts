import { useRef, useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import { useTranslate } from '#/i18n/use-translate';
import type { Picture } from '#/platform/image-picker/types';
import { useAppSelector } from '#/state/hooks';
import { selectCustomer } from '#/state/selectors';
import { userImageDeleteAction, userImageUploadAction } from '#/state/user/profile';
import type { LoaderHandle } from '#/types/common';

type Change = Picture | 'removed';

/**
 * The user's photo. The new design keeps a change until the profile is saved, the classic one sends it
 * at once.
 */
export function useProfilePicture() {
  const { Translate, translateTo } = useTranslate();
  const { dispatchApi } = useReduxApi();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const showFailure = useFailureToast();
  const customer = useAppSelector(selectCustomer);
  const userImageUrl = useAppSelector((state) => state.user.userImageUrl);
  const stored = userImageUrl || customer?.profileImgUrl || undefined;
  const [change, setChange] = useState<Change>();
  const [successMsg, setSuccessMsg] = useState<string>();
  const loaderRef = useRef<LoaderHandle>(null);

  const remove = (): Promise<boolean> => {
    loaderRef.current?.show();
    return dispatchApi(userImageDeleteAction, {}).finally(() => loaderRef.current?.hide());
  };

  /** Sends the changed picture. Returns the message to show on success. */
  const send = async (picture: Change): Promise<string | undefined> => {
    if (picture === 'removed') {
      return (await remove()) ? translateTo('change.account_success') : undefined;
    }
    const text = stored ? Translate.profile_picture_updated : Translate.profile_picture_added;
    const request = { imagebase64: picture.base64 ?? '' };
    return (await dispatchApi(userImageUploadAction, request)) ? text : undefined;
  };

  const { submit: sendNow } = useSubmission(async (picture: Change) => {
    const text = await send(picture);
    // Don't show a picture that the server doesn't have.
    setChange(undefined);
    if (!text) showFailure();
    else if (picture !== 'removed') setSuccessMsg(text);
  });

  const changePicture = (picture: Change) => {
    setChange(picture);
    if (!isNewDesignEnabled) void sendNow(picture);
  };

  return {
    loaderRef,
    imageURL: change ? undefined : stored,
    image: typeof change === 'object' ? change : undefined,
    /** True while a changed picture waits for `save`. */
    hasChange: isNewDesignEnabled && change !== undefined,
    setImage: changePicture,
    onDeleteImage() {
      if (stored) changePicture('removed');
      else setChange(undefined);
    },
    successMsg,
    requestCloseSuccess: () => setSuccessMsg(undefined),
    /**
     * Sends the changed picture, as `send` does. After an error the change is kept for the next
     * try.
     */
    async save(): Promise<string | undefined> {
      const text = change && (await send(change));
      if (text) setChange(undefined);
      return text;
    },
  };
}
