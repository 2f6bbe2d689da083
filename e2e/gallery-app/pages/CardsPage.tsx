import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnnouncementCard } from '#/components/buttons/AnnouncementCard';
import { Text } from '#/components/display/Text';
import { CreditBlockErrorCard } from '#/components/help/CreditBlockErrorCard';
import { ButtonCard } from '#/components/inputs/ButtonCard';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { CategoryTypes } from '#/screens/catalogue/CategoryTypes';
import { DefaultCategorySelectionCard } from '#/screens/catalogue/DefaultCategorySelectionCard';
import { MexicoCategorySelectionCard } from '#/screens/catalogue/MexicoCategorySelectionCard';
import { NewProviderCard } from '#/screens/catalogue/NewProviderCard';
import { DeliveryAddressButtonCard } from '#/screens/rewards/checkout/DeliveryAddressButtonCard';
import { ProviderSelectionCard } from '#/screens/support/ProviderSelectionCard';
import { Sample } from './Sample';

const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100"><rect width="160" height="100" fill="#FFB72D"/><circle cx="80" cy="50" r="30" fill="#DA291C"/></svg>',
)}`;
const longText = 'Crisps, nuts and everything else that is salty, sweet or both at once';

const nothing = () => {};

export function CardsPage() {
  const { Translate } = useTranslate();
  const [kind, setKind] = useState('beverages');
  const [provider, setProvider] = useState(1);
  const [address, setAddress] = useState('Kiosk');
  return (
    <>
      <Sample name="CategorySelectionCard: a kind of products, a long title">
        <DefaultCategorySelectionCard
          categoryImage={picture}
          buttonTitle="Order beverages"
          buttonOnPress={nothing}
        />
        <DefaultCategorySelectionCard buttonTitle={longText} buttonOnPress={nothing} />
      </Sample>
      <Sample name="CategorySelectionCard: a route, with products, with its suggested order">
        <View style={styles.wide}>
          <MexicoCategorySelectionCard
            title="Snacks"
            categoryImage={picture}
            deliveryDate="24/07/2026"
            onPress={nothing}
          />
          <MexicoCategorySelectionCard
            title={longText}
            categoryImage={picture}
            deliveryDate="24/07/2026"
            totalCartItems={1204}
            showQuantityAndAmount
            quantity={36}
            amount="$1,240.50"
            onPress={nothing}
          />
        </View>
      </Sample>
      <Sample name="CategoryTypes">
        <View style={styles.wide}>
          <CategoryTypes
            titleFirst="Beverages"
            titleSecond="Snacks"
            enableBeverages={kind === 'beverages'}
            enableSnacks={kind === 'snacks'}
            onBeveragesClick={() => setKind('beverages')}
            onSnacksClick={() => setKind('snacks')}
          />
        </View>
      </Sample>
      <Sample name="NewProviderCard, ProviderSelectionCard">
        <View style={styles.row}>
          {['Crunela', 'Quorna and its partners'].map((title, index) => (
            <NewProviderCard
              key={title}
              providerId={index}
              title={title}
              image={picture}
              isSelected={provider === index}
              setProvider={setProvider}
            />
          ))}
          <ProviderSelectionCard title="Brelta" categoryImage={appImages.BreltaLogo} />
        </View>
      </Sample>
      <Sample name="DeliveryAddressButtonCard, ButtonCard">
        {['Kiosk', 'Warehouse'].map((heading) => (
          <DeliveryAddressButtonCard
            key={heading}
            heading={heading}
            content="12 Harbour Street, Auckland 1010"
            title="Standard"
            isSelected={address === heading}
            onPress={() => setAddress(heading)}
          />
        ))}
        <ButtonCard isEdit translate={Translate} withCard={false} onPress={nothing}>
          <Text>+64 21 123 4567</Text>
        </ButtonCard>
      </Sample>
      <Sample name="CreditBlockErrorCard: with help, with a heading, plain">
        <CreditBlockErrorCard
          iconType={CreditBlockErrorCard.Types.MaterialCommunityIcons}
          iconName="alert-octagon-outline"
          title="You have used <strong>93%</strong> of your credit."
          buttonTitle="Call us"
          onPress={nothing}
        />
        <CreditBlockErrorCard
          iconType={CreditBlockErrorCard.Types.MaterialCommunityIcons}
          iconName="alert-octagon"
          boldTitle="Your reward was cancelled"
          title={longText}
        />
        <CreditBlockErrorCard isHtml={false} title="Orders are paused for this store." />
      </Sample>
      <Sample name="AnnouncementCard: a picture, a video, none, disabled">
        <AnnouncementCard
          index={0}
          title={{ en: 'New flavours in July' }}
          imageURL={picture}
          onPress={nothing}
        />
        <AnnouncementCard
          index={1}
          title={{ en: `${longText}. ${longText}` }}
          imageURL={picture}
          isPlayIconVisible
          videos={[{}]}
          onPress={nothing}
        />
        <AnnouncementCard index={2} title={{ en: 'Without a picture' }} disabled />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  // Compensates for the page's margin, since these components have their own.
  wide: { marginHorizontal: -16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
