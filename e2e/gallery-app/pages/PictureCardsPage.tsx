import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { PressableCarouselCard } from '#/components/buttons/PressableCarouselCard';
import { PressableTextWithImageCard } from '#/components/buttons/PressableTextWithImageCard';
import { BadgeWithIcon } from '#/components/display/BadgeWithIcon';
import { PointsTag } from '#/components/display/PointsTag';
import { Text } from '#/components/display/Text';
import { ScaleProgressBarWithLabel } from '#/components/feedback/ScaleProgressBarWithLabel';
import { CardView } from '#/components/layout/CardView';
import { ScrollView } from '#/components/layout/ScrollView';
import { ImageCarouselViewer } from '#/components/media/ImageCarouselViewer';
import { CarouselCard } from '#/components/new-design/CarouselCard';
import { CREDIT_THRESHOLD, STATUS } from '#/constants';
import { useImageViewerModal } from '#/hooks/device/use-image-viewer-modal';
import { appImages } from '#/resources/icons/app-images';
import { Sample } from './Sample';

const draw = (fill: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="120"><rect width="160" height="120" fill="${fill}"/><circle cx="80" cy="60" r="34" fill="#FFFFFF"/></svg>`,
  )}`;
const picture = draw('#FFB72D');
const longText = 'Crisps, nuts and everything else that is salty, sweet or both at once';

const images = [
  { imageId: 1, imageUrl: picture, title: { en: 'The shelf before' } },
  { imageId: 2, imageUrl: draw('#117D9F'), title: { en: 'The shelf after' } },
];

const nothing = () => {};

export function PictureCardsPage() {
  const { onImagePress, ...viewer } = useImageViewerModal(images);
  const [presses, setPresses] = useState(0);
  return (
    <>
      <Sample name="PressableTextWithImageCard: with a badge, without a picture, off">
        <PressableTextWithImageCard
          title="Spin and win"
          description={`Pressed ${presses} times`}
          imagePath={picture}
          displayLimitText="2 tries left today"
          badgeText="50 points"
          onPress={() => setPresses(presses + 1)}
        />
        <ScrollView horizontal>
          <PressableTextWithImageCard
            isCarousel
            size={2}
            title={longText}
            description={longText}
            placeHolderImage={{
              source: appImages.MonthlyTarget,
              gradientColors: ['#E5F1FB', '#7FB9EC'],
              imageWrapperStyle: styles.placeholder,
            }}
            badgeText="50 points"
            badgeIconDesignChanges={{ updateVariantColor: true, showTriangle: false }}
            showPlayIcon={false}
            onPress={nothing}
          />
          <PressableTextWithImageCard
            isCarousel
            index={1}
            size={2}
            title="The next one"
            imagePath={picture}
            onPress={nothing}
          />
        </ScrollView>
        <PressableTextWithImageCard title="Opens on Friday" imagePath={picture} disabled />
      </Sample>
      <Sample name="PressableCarouselCard">
        <PressableCarouselCard
          imagePath={picture}
          tagTitle="3 for 2"
          content={`${longText}. ${longText}`}
          onPress={nothing}
        />
        <PressableCarouselCard
          placeHolderImage={{
            source: appImages.MonthlyTarget,
            gradientColors: ['#E5F1FB', '#7FB9EC'],
          }}
          content="Without a picture"
          onPress={nothing}
        />
      </Sample>
      <Sample name="CarouselCard of the new design">
        <View style={styles.row}>
          <CarouselCard
            title="<b>Crisps</b>"
            subtitle="24 pieces"
            imageUrl={picture}
            count={1}
            onPress={nothing}
          />
          <CarouselCard title={longText} onPress={nothing} />
        </View>
      </Sample>
      <Sample name="ImageCarouselViewer">
        <Button title="Look at the pictures" onPress={onImagePress} />
        <ImageCarouselViewer {...viewer} carouselItems={images} />
      </Sample>
      <Sample name="BadgeWithIcon">
        <View style={styles.cards}>
          <CardView style={{ padding: 16 }}>
            <Text>In progress</Text>
            <BadgeWithIcon text="120 points" />
          </CardView>
          <CardView style={{ padding: 16 }}>
            <Text>Reached</Text>
            <BadgeWithIcon text="Completed" variant="green" isSuccess crownIconPosition="left" />
          </CardView>
          <CardView style={{ padding: 16 }}>
            <Text>Missed, on a light background</Text>
            <BadgeWithIcon text="Not completed" variant="red" isTargetCheck />
          </CardView>
        </View>
      </Sample>
      <Sample name="PointsTag">
        <PointsTag points="50 points" testID="gallery" />
        <PointsTag
          points="Completed"
          Icon={appImages.CheckIcon}
          isShowReverseTriangle={false}
          testID="gallery_done"
        />
      </Sample>
      <Sample name="ScaleProgressBarWithLabel">
        {[
          { status: STATUS.INPROGRESS, percentageValue: 40 },
          { status: STATUS.INPROGRESS, percentageValue: 70, isPrerequisite: true },
          { status: STATUS.SUCCESS, percentageValue: 100 },
          { status: STATUS.FAILURE, percentageValue: 30 },
          { status: CREDIT_THRESHOLD.NINETY, percentageValue: 93, isCreditManagement: true },
        ].map((bar) => (
          <ScaleProgressBarWithLabel
            key={bar.percentageValue}
            {...bar}
            maxValue={100}
            labels={{
              topStart: '$400 done',
              topEnd: '$600 to go',
              bottomStart: '$0',
              bottomEnd: '$1,000',
            }}
            showBottomLabel={bar.percentageValue === 40}
          />
        ))}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  cards: { gap: 20, paddingVertical: 8 },
  placeholder: { height: 160 },
});
