import { View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { ButtonLeftArrow } from '#/components/buttons/ButtonLeftArrow';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { CircleButton } from '#/components/buttons/CircleButton';
import { LinkButton } from '#/components/buttons/LinkButton';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { SeeAllLabel } from '#/components/buttons/SeeAllLabel';
import { SeeAllWrapper } from '#/components/buttons/SeeAllWrapper';
import { SVGButton } from '#/components/buttons/SVGButton';
import { BasketBadge } from '#/components/display/BasketBadge';
import { Icon } from '#/components/display/Icon';
import { appImages } from '#/resources/icons/app-images';
import { Sample } from './Sample';

const nothing = () => {};
const row = { flexDirection: 'row', alignItems: 'center', gap: 16 } as const;

export function ButtonsPage() {
  return (
    <>
      <Sample name="Button: standard, with icon, busy">
        <Button title="Add to basket" onPress={nothing} />
        <Button
          title="Order again"
          leftIcon={<Icon type={Icon.Types.MaterialIcons} name="replay" color="#fff" />}
          onPress={nothing}
        />
        <Button title="Placing your order" isLoading />
      </Sample>
      <Sample name="Button: secondary, inactive, disabled">
        <Button variant="secondary" title="Back" onPress={nothing} />
        <Button variant="inactive" title="Continue" onPress={nothing} />
        <Button disabled title="Sold out" />
      </Sample>
      <Sample name="Button: bottom, subtitle, text">
        <Button bottom title="Save" onPress={nothing} />
        <Button title="Checkout" subTitle="$ 1,249.90" onPress={nothing} />
        <Button isTextButton title="Not now" onPress={nothing} />
      </Sample>
      <Sample name="ButtonRightArrow: on, with amount, busy, off">
        <ButtonRightArrow title="Go to checkout" onPress={nothing} />
        <ButtonRightArrow
          title="Pay"
          subTitle="$ 1,249.90"
          priceAsteriskSuffixTag
          onPress={nothing}
        />
        <ButtonRightArrow title="Pay" isLoading onPress={nothing} />
        <ButtonRightArrow title="Pay" disabled onPress={nothing} />
      </Sample>
      <Sample name="ButtonLeftArrow, SVGButton">
        <ButtonLeftArrow
          title="Add all to basket"
          iconComp={<appImages.AddShoppingCart color="#fff" />}
          onPress={nothing}
        />
        <SVGButton
          title="Snacks"
          svgIcon={<appImages.ProductsIcon />}
          buttonStyle={row}
          onPress={nothing}
        />
      </Sample>
      <Sample name="LinkButton, SecondaryLinkButton, see all">
        <LinkButton title="No account yet?" btnLinkTitle="Register" onPress={nothing} />
        <SecondaryLinkButton title="Forgot your password?" onPress={nothing} />
        <View style={row}>
          <SeeAllLabel onPress={nothing} />
          <SeeAllWrapper onPress={nothing} />
        </View>
      </Sample>
      <Sample name="CircleButton: on, off; BasketBadge">
        <View style={row}>
          <CircleButton iconType={Icon.Types.Entypo} iconName="minus" disabled />
          <CircleButton iconType={Icon.Types.Entypo} iconName="plus" onPress={nothing} />
          <BasketBadge value={3} />
          <BasketBadge value="999+" />
        </View>
      </Sample>
    </>
  );
}
