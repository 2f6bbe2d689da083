import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { ImageUpload } from '#/components/media/ImageUpload';
import { OcelisImagePicker } from '#/components/media/OcelisImagePicker';
import { IMAGE_CONTAINER_TYPE } from '#/components/theme/ui-constants';
import { ImageView as Image } from '#/components/unused/ImageView';
import { saveFileToDevice } from '#/hooks/device/save-file-to-device';
import { useCreatePDF } from '#/hooks/device/use-create-pdf';
import { useImageCapture } from '#/hooks/device/use-image-capture';
import { LiveCamera } from '#/platform/camera';
import type { LiveCameraHandle } from '#/platform/camera/types';
import { files } from '#/platform/files';
import type { Picture } from '#/platform/image-picker/types';
import { WebView } from '#/platform/web-view';
import type { WebViewHandle } from '#/platform/web-view/types';
import { Sample } from './Sample';

const backendUrl = new URL(environment.API_URL).origin;
const page = `<body style="font: 16px sans-serif">
  <button onclick="ReactNativeWebView.postMessage('Pressed')">Press me</button>
  <p id="text">Not called yet</p>
  <script>window.greet = ({ name }) => { text.textContent = 'Hello ' + name }</script>`;
const terms = { id: 'terms', content: '<h1>Terms</h1><p>Orders come on Friday.</p>' };
const titles = { successTitle: 'The file was saved', failedTitle: 'The file could not be saved' };

async function download(name: string) {
  const { path, status } = await files.download(`${backendUrl}/files/${name}`, name);
  return (
    status === 200 && saveFileToDevice({ sourcePath: path, fileName: 'Price list.webm', ...titles })
  );
}

export function DevicesPage() {
  const { takePhoto, isLoading } = useImageCapture();
  const { downloadCreatePDF } = useCreatePDF();
  const [photo, setPhoto] = useState<Picture>();
  const [message, setMessage] = useState('nothing');
  return (
    <>
      <Sample name="Files">
        <Button title="Download a file" onPress={() => void download('tour.webm')} />
        <Button
          title="Save a page as PDF"
          onPress={() =>
            void downloadCreatePDF('Terms', () => ({ hasContent: true, contentData: terms }), '')
          }
        />
      </Sample>
      <Sample name="A photo for an upload">
        <Button
          title="Take a photo of the shelf"
          isLoading={isLoading}
          onPress={async () => setPhoto((await takePhoto()) ?? undefined)}
        />
        {photo && <Image uri={photo.uri} />}
        <Text>{photo ? `${photo.width} by ${photo.height}` : 'No photo'}</Text>
      </Sample>
      <Sample name="ImageUpload: a person, a store, a button, off">
        <PhotoSample type={IMAGE_CONTAINER_TYPE.PROFILE_VIEW} />
        <PhotoSample type={IMAGE_CONTAINER_TYPE.STORE_VIEW} />
        <ImageUpload isAddPicBtn btnTitle="Add a photo" setImage={setPhoto} />
        <ImageUpload isAddPicBtn btnTitle="Add a photo later" btnDisabled setImage={setPhoto} />
      </Sample>
      <Sample name="OcelisImagePicker: for an empty place, for one with a photo">
        <PickerSample title="Fill the place" />
        <PickerSample title="Change the photo on the shelf" imageURL="photo" />
      </Sample>
      <Sample name="WebView: a page of the app, one of another service">
        <WebSample onMessage={setMessage} />
        <Text>{`The page says: ${message}`}</Text>
      </Sample>
      <Sample name="LiveCamera">
        <CameraSample />
      </Sample>
    </>
  );
}

function PhotoSample({ type }: { type: 'profile' | 'store' }) {
  const [image, setImage] = useState<Picture>();
  const [isDone, setDone] = useState(false);
  return (
    <ImageUpload
      imageContainerType={type}
      image={image}
      setImage={setImage}
      onUploadImage={() => setDone(true)}
      onDeleteImage={() => setImage(undefined)}
      openSuccessModal={isDone}
      successMsg="Your photo looks great"
      primaryBtnTitle="Thank you"
      requestCloseSuccess={() => setDone(false)}
    />
  );
}

function PickerSample({ title, imageURL }: { title: string; imageURL?: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button title={title} onPress={() => setOpen(true)} />
      <OcelisImagePicker
        isVisible={isOpen}
        imageURL={imageURL}
        onRequestClose={() => setOpen(false)}
        enablePreview
        enableDelete
        disableTakePhoto
      />
    </>
  );
}

function WebSample({ onMessage }: { onMessage: (text: string) => void }) {
  const ownPage = useRef<WebViewHandle>(null);
  const cardPage = useRef<WebViewHandle>(null);
  return (
    <>
      <WebView
        ref={ownPage}
        source={{ html: page }}
        title="Own page"
        onMessage={onMessage}
        style={styles.page}
      />
      <Button
        title="Call the page"
        onPress={() => ownPage.current?.call('greet', { name: 'Mia' })}
      />
      <WebView
        ref={cardPage}
        source={{ uri: `${backendUrl}/payments/card-page` }}
        title="Card payment"
        onMessage={(text) => onMessage(JSON.parse(text).eventName)}
        onLoadEnd={() =>
          cardPage.current?.call('initStripe', { stripe: { publishableKey: 'demo' } })
        }
        style={styles.cardPage}
      />
    </>
  );
}

function CameraSample() {
  const camera = useRef<LiveCameraHandle>(null);
  const [isOn, setOn] = useState(false);
  const [text, setText] = useState('No photo yet');
  const take = async () => {
    const photo = await camera.current?.takePhoto();
    setText(photo ? 'Photo taken' : 'Not ready');
  };
  if (!isOn) return <Button title="Switch the camera on" onPress={() => setOn(true)} />;
  return (
    <View>
      <LiveCamera ref={camera} onUnavailable={() => setText('No camera')} style={styles.camera} />
      <Button title="Keep this picture" onPress={take} />
      <Text>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { height: 100 },
  cardPage: { height: 420 },
  camera: { height: 240 },
});
