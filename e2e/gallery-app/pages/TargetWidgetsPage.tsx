import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { SeeAllButton } from '#/components/buttons/SeeAllButton';
import { AddToBasketButton } from '#/components/loyalty/AddToBasketButton';
import { ImageOverlayBlur } from '#/components/media/ImageOverlayBlur';
import { Icon } from '#/components/new-design/Icon';
import { color } from '#/components/theme/colors';
import { IconButton } from '#/components/unused/IconButton';
import { SuggestedOrderCard } from '#/components/unused/SuggestedOrderCard';
import type { ActivityContentItem } from '#/hooks/activities/use-activity-surveys';
import { useRewardCart } from '#/hooks/rewards/use-reward-cart';
import { appImages } from '#/resources/icons/app-images';
import { SurveyCard } from '#/screens/activities/surveys/SurveyCard';
import { CampaignTCModal } from '#/screens/targets/CampaignTCModal';
import { Sample } from './Sample';

const nothing = () => {};
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="160"><rect width="90" height="160" rx="8" fill="#005CBC"/><circle cx="45" cy="60" r="30" fill="#FFB72D"/></svg>',
)}`;

const survey: ActivityContentItem = {
  id: 'delivery',
  title: { en: 'How was your last delivery?' },
  content: { en: 'Three questions, one minute.' },
  points: 1250,
};

const mug = { id: 901, title: 'Mug', points: 120, unitMultiplier: 6, minimumOrderQuantity: 1 };

const terms =
  '<h1>Who can take part</h1><p>Every store that has joined.</p><ul><li>Orders of the sales rep count too.</li><li>Points come <b>within a week</b>.</li></ul>';

export function TargetWidgetsPage() {
  const [showAll, setShowAll] = useState(false);
  const [chosen, setChosen] = useState('List');
  const [areTermsOpen, setTermsOpen] = useState(false);
  const { handleAddToBasket } = useRewardCart();
  const fill = useEffectEvent(() => handleAddToBasket({ id: mug.id, item: mug }));
  useEffect(() => fill(), []);
  return (
    <>
      <Sample name="SeeAllButton">
        <SeeAllButton showAll={showAll} setShowAll={setShowAll} />
      </Sample>
      <Sample name="IconButton">
        <View role="radiogroup" aria-label="View" style={{ flexDirection: 'row', gap: 8 }}>
          {['List', 'Map'].map((text) => (
            <IconButton
              key={text}
              text={text}
              activeButton={text === chosen}
              icon={
                <Icon
                  name={text.toLowerCase()}
                  size="small"
                  color={text === chosen ? color._WHITE : color._0073DA}
                />
              }
              onPress={() => setChosen(text)}
            />
          ))}
        </View>
      </Sample>
      <Sample name="ImageOverlayBlur">
        <View style={{ height: 320 }}>
          <ImageOverlayBlur imageUrl={picture} />
        </View>
      </Sample>
      <Sample name="SurveyCard: open, answered, long">
        <SurveyCard survey={survey} untilDate="Until 31/12/2031" onPressFeedBack={nothing} />
        <SurveyCard
          survey={{ ...survey, activity: { activityCompleted: true } }}
          onPressFeedBack={nothing}
        />
        <SurveyCard
          survey={{
            ...survey,
            title: { en: 'What would make ordering for the next season easier for you?' },
            content: { en: 'Tell us about the hours of delivery, the app, and what you miss.' },
          }}
          onPressFeedBack={nothing}
        />
      </Sample>
      <Sample name="CampaignTCModal">
        <Button title="Conditions" onPress={() => setTermsOpen(true)} />
        <CampaignTCModal
          isVisible={areTermsOpen}
          onClose={() => setTermsOpen(false)}
          title="Conditions of the campaign"
          htmlContent={terms}
          buttonTitle="Close"
        />
      </Sample>
      <Sample name="AddToBasketButton: not in the bag, in it, at its most">
        <AddToBasketButton id={902} onPress={nothing} />
        <AddToBasketButton id={mug.id} item={mug} />
        <AddToBasketButton id={mug.id} item={mug} disableAdd isInputEditable={false} />
      </Sample>
      <Sample name="SuggestedOrderCard">
        <SuggestedOrderCard
          title="Your usual order"
          subTitle="12 products, ready to go"
          imageSource={<appImages.AddShoppingCart width={40} height={40} color={color._0073DA} />}
          onPress={nothing}
        />
      </Sample>
    </>
  );
}
