import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ImageUpload } from '#/components/media/ImageUpload';
import { IMAGE_CONTAINER_TYPE } from '#/components/theme/ui-constants';
import type { useStore } from '#/hooks/stores/use-store';
import { useTranslate } from '#/i18n/use-translate';
import { showAlert } from '#/platform/alert';
import type { Picture } from '#/platform/image-picker/types';
import type { StoreRecord } from '#/types/stores';

interface StorePictureProps {
  store: StoreRecord;
  stores: ReturnType<typeof useStore>;
}

export function StorePicture({ store, stores }: StorePictureProps) {
  const { Translate, translateTo } = useTranslate();
  const [image, setImage] = useState<Picture>();

  const finish = (isDone: boolean) => {
    // Don't show a picture that the server doesn't have.
    setImage(undefined);
    if (!isDone) showAlert(translateTo('authenticate.something_went_wrong'));
  };
  return (
    <ImageUpload
      imageContainerType={IMAGE_CONTAINER_TYPE.STORE_VIEW}
      imageURL={store.image ?? undefined}
      image={image}
      setImage={setImage}
      onUploadImage={async (base64) =>
        finish(await stores.handleUploadStoreImage(base64, store.storeId))
      }
      onDeleteImage={async () => finish(await stores.handleDeleteStoreImage())}
      openSuccessModal={stores.storeImageUploadSuccess}
      successMsg={
        stores.isImageReplaced
          ? Translate.Transfer_points_store_picture_updated
          : Translate.Transfer_points_store_picture_added
      }
      primaryBtnTitle={Translate.Profile_close}
      requestCloseSuccess={() => stores.setStoreImageUploadSuccess(false)}
      uploadImageContainer={styles.container}
      testId="store"
    />
  );
}

const styles = StyleSheet.create({ container: { alignSelf: 'center' } });
