/** What the way of a message depends on. Everything else in it is between its maker and the service. */
export interface TrackedMessage {
  messageId: string;
  traits: Readonly<Record<string, unknown>>;
}

interface UseCase {
  /** Takes one message. The same name with "List" takes several. */
  mutation: string;
  argument: string;
  /** Trait that tells whether a message is of this kind: it then has one of `values`. */
  trait?: 'actionName' | 'visitState';
  values?: readonly string[];
  /** A message with one of these in any trait is of this kind in a list only, not when it goes alone. */
  listValues?: readonly string[];
}

const easyOrder = 'Secure Purchase with Easy Order';

/** What became of a suggested order, and whatever is of no other kind. */
const suggestedOrder: UseCase = {
  mutation: 'createRecommendationB2BWB',
  argument: 'b2BRecommendationWBDto',
};

/** A message is of the first kind that fits. What waits goes out in this order. */
const useCases = Object.values<UseCase>({
  HeroSKU: {
    mutation: 'createQivHeroSKUWriteback',
    argument: 'qivHeroSkuWBDto',
    trait: 'actionName',
    values: ['HeroSKU', 'Guarantee Hero SKU Products', 'Guarantee Innovation Products'],
  },
  'Rack Assessment': {
    mutation: 'createQivRackAssesmentWriteback',
    argument: 'qivRackWBDto',
    trait: 'actionName',
    values: ['Rack Assessment', 'Place Correct Rack'],
    listValues: ['Place Correct Rack'],
  },
  'Visit Store': {
    mutation: 'createQivStoreVisitWriteback',
    argument: 'qivStoreVisitWBDto',
    trait: 'visitState',
    values: ['Check-Out', 'Check-In', 'Cancelled', 'Cancel Visit'],
    listValues: ['Cancelled', easyOrder],
  },
  'Easy Order': {
    mutation: 'createSecurePurchaseWithEasyOrderWriteback',
    argument: 'securePurchaseWBDto',
    trait: 'actionName',
    values: [easyOrder],
  },
  'Active Promotions': { ...suggestedOrder, trait: 'actionName', values: ['Active Promotions'] },
});

/** How the service takes a message that goes alone, or in a list. */
export function chooseUseCase({ traits }: TrackedMessage, way: 'alone' | 'list'): UseCase {
  const isOneOf = (values: readonly string[] = [], trait: unknown) =>
    values.some((value) => value === trait);
  const isForLists = ({ listValues }: UseCase) =>
    isOneOf(listValues, traits.actionName) || isOneOf(listValues, traits.visitState);
  const useCase = useCases.find(
    (candidate) =>
      isOneOf(candidate.values, candidate.trait && traits[candidate.trait]) &&
      (way === 'list' || !isForLists(candidate)),
  );
  return useCase ?? suggestedOrder;
}

/** A list for each kind of message, since the service takes only one kind in a call. */
export function splitByUseCase<Entry extends { message: TrackedMessage }>(
  entries: readonly Entry[],
): Entry[][] {
  return [...useCases, suggestedOrder]
    .map((useCase) => entries.filter(({ message }) => chooseUseCase(message, 'list') === useCase))
    .filter((list) => list.length > 0);
}
