import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { SeekBar } from '#/components/inputs/SeekBar';
import { ImageVideoCarousel } from '#/components/media/ImageVideoCarousel';
import { TitledVideoPlayer } from '#/components/media/TitledVideoPlayer';
import { VideoPlayer } from '#/components/media/VideoPlayer';
import { Carousel } from '#/components/new-design/Carousel';
import { MediaControls } from '#/components/unused/MediaControls';
import { VideoCard } from '#/screens/activities/videos/VideoCard';
import { Sample } from './Sample';

// The local backend serves a video and pictures.
const backendUrl = new URL(environment.API_URL).origin;
const video = `${backendUrl}/files/tour.webm`;
const poster = `${backendUrl}/pictures/banner-store-blue.svg`;
const pages = [
  { url: poster, mimetype: 'image/svg+xml' },
  { url: video, posterImage: poster },
  { url: poster, mimetype: 'image/svg+xml' },
];
const long = 'How to fill the cooler so that everybody finds what they are looking for at once';

export function VideosPage() {
  const [position, setPosition] = useState(20);
  const [events, setEvents] = useState<string[]>([]);
  const [isPaused, setPaused] = useState(true);
  const [isMuted, setMuted] = useState(false);
  const [pressed, setPressed] = useState('nothing');
  const record = (event: string) => () => setEvents((all) => [...all, event]);
  return (
    <>
      <Sample name="SeekBar: in use, off">
        <View style={styles.dark}>
          <SeekBar aria-label="Minutes" value={position} maximum={120} onRelease={setPosition} />
          <SeekBar aria-label="Nothing" value={0} maximum={0} onRelease={setPosition} />
        </View>
        <Text>{`Minute ${Math.round(position)}`}</Text>
      </Sample>
      <Sample name="VideoPlayer">
        <VideoPlayer
          source={video}
          poster={poster}
          resetVideo
          onSeek={record('seek')}
          onEnd={record('end')}
          onExitFullScreen={record('exit full screen')}
          testID="video"
        />
        <Text>{`Events: ${events.join(', ')}`}</Text>
      </Sample>
      <Sample name="VideoPlayer: a missing video">
        <VideoPlayer source={`${backendUrl}/files/gone.webm`} poster={poster} />
      </Sample>
      <Sample name="TitledVideoPlayer">
        <TitledVideoPlayer title={long} source={video} poster={poster} />
      </Sample>
      <Sample name="MediaControls">
        <View style={[styles.dark, styles.video]}>
          <MediaControls
            pause={isPaused}
            sliderValue={75}
            duration={4000}
            progress={75}
            muted={isMuted}
            fullScreenEnabled={false}
            onPaused={() => setPaused(!isPaused)}
            onSlide={() => {}}
            onMuted={() => setMuted(!isMuted)}
            onSettingOpen={() => {}}
            onFullScreen={() => {}}
          />
        </View>
      </Sample>
      <Sample name="VideoCard: with a picture, without one">
        {[poster, undefined].map((imagePath) => (
          <VideoCard
            key={String(imagePath)}
            imagePath={imagePath}
            title={long}
            iconType={Icon.Types.Ionicons}
            iconName="play"
            onSelection={() => {}}
          />
        ))}
      </Sample>
      <Sample name="ImageVideoCarousel">
        <ImageVideoCarousel data={pages} handleItemSelect={setPressed} />
        <Text>{`Pressed: ${pressed}`}</Text>
      </Sample>
      <Sample name="Carousel of the new design">
        <Carousel
          items={['One', 'Two', 'Three'].map((name) => ({
            key: name,
            content: <Text style={styles.card}>{name}</Text>,
          }))}
          showHeader
          trailingIcon
        />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  dark: { padding: 12, borderRadius: 8, backgroundColor: '#2D2F31' },
  video: { height: 160 },
  card: { width: 234, padding: 48, textAlign: 'center', backgroundColor: '#E5F1FB' },
});
