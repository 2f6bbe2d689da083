import { environment } from '#/api/environment';
import type { Step } from '#/components/feedback/StepIndicator';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import type { OrderConfirmation } from '#/hooks/app/event-bus';
import type { TranslationResult } from '#/i18n/translation';
import { onlyOrders } from '#/utils/stores';
import { getMessageFromTemplate } from '#/utils/texts';
import { wordPoints } from './points';

type Texts = TranslationResult['Translate'];

/** What the confirmation tells of the basket, as it was when the order went out. */
export interface PlacedBasket {
  /** Points that the order earns by itself. */
  rewardPoints: number;
  /** Points that the order's promotions earn. */
  promoPoints: number;
  /** The amount to pay; below zero where the store only hands something back. */
  total: number;
  permission: string | undefined;
  languageCode: string;
  isNewDesignEnabled: boolean;
  /** Whether the order was paid in the card section. */
  isPaidByCard: boolean;
}

/** When what was ordered comes, where several warehouses deliver and no date is known. */
function describeSplitDelivery(texts: Texts, order: OrderConfirmation): string {
  if (!order.isSplit) return texts.ConfirmOrderModal_delivery_description_text_spain;
  const parts: [boolean, string][] = [
    [order.hasSnacks, texts.ConfirmOrderModal_delivery_description_text_spain_split_snack],
    [order.hasBeverages, texts.ConfirmOrderModal_delivery_description_text_spain_split_beverage],
  ];
  return parts.flatMap(([isOrdered, text]) => (isOrdered ? text : [])).join('\n');
}

function describeDelivery(texts: Texts, order: OrderConfirmation): string {
  const { displayDate, splitRule } = order;
  const switches = getCountryFlags(environment.API_SITE_ID);
  const template = switches.earnedPointsTextFormat
    ? texts.ConfirmOrderModal_delivery_description_main_text
    : texts.ConfirmOrderModal_delivery_description_text;
  const descriptions: [boolean, string][] = [
    [splitRule !== null && displayDate === '', describeSplitDelivery(texts, order)],
    [switches.genericDeliveryMessage, texts.ConfirmOrderModal_description_text],
    [displayDate !== '', template.replace('{deliveryDate}', () => displayDate)],
    [switches.estimatedDelivery, texts.ConfirmOrderModal_description_text],
    [switches.showDeliveryTextDescription, texts.ConfirmOrderModal_description_text],
  ];
  return descriptions.find(([holds]) => holds)?.[1] ?? texts.CheckoutView_Estimated_Delivery_Msg;
}

/** Text about the points that the order earns; empty when nobody knows them. */
function describePoints(
  texts: Texts,
  { estimatedPoints }: OrderConfirmation,
  { languageCode, promoPoints, rewardPoints }: PlacedBasket,
): string {
  const ownPoints = rewardPoints + promoPoints;
  const points = ownPoints > 0 ? ownPoints : estimatedPoints;
  if (points === null) return '';
  const { earnedPointsTextFormat } = getCountryFlags(environment.API_SITE_ID);
  const template = earnedPointsTextFormat
    ? texts.ConfirmOrderModal_points_description_text_format
    : texts.ConfirmOrderModal_points_description_text;
  const text = getMessageFromTemplate(template, { points });
  return wordPoints(text, points, languageCode, texts);
}

/** What happens next with an order that has just been placed. */
export function getConfirmOrderStepData(
  texts: Texts,
  order: OrderConfirmation,
  basket: PlacedBasket,
): Step[] {
  const delivery = {
    label: texts.ConfirmOrderModal_delivery_title_text,
    description: describeDelivery(texts, order),
  };
  const payment = {
    label: texts.ConfirmOrderModal_payment_title_text,
    description: basket.isPaidByCard
      ? texts.ConfirmOrderModal_payment_description_text_card
      : order.paymentMethodDescription || texts.ConfirmOrderModal_payment_description_text,
  };
  const details = {
    label: texts.ConfirmOrderModal_order_details_title_text,
    description: basket.isNewDesignEnabled
      ? texts.ConfirmOrderModal_order_details_description_label
      : texts.ConfirmOrderModal_order_details_description_text,
  };
  const points = describePoints(texts, order, basket);
  const hasPoints = points !== '' && !onlyOrders(basket.permission);
  const payments = basket.total < 0 ? [] : [payment];
  return [
    ...(basket.isPaidByCard ? [...payments, delivery] : [delivery, ...payments]),
    details,
    ...(hasPoints
      ? [{ label: texts.ConfirmOrderModal_points_title_text, description: points }]
      : []),
  ];
}
