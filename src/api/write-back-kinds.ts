// A write-back message reports to a recommendation service how a user handled its recommendations.

/** The fields that decide which mutation sends a message. */
export interface TrackedMessage {
  messageId: string;
  traits: Readonly<Record<string, unknown>>;
}

interface UseCase {
  /** Mutation for one message. The same name with "List" takes several. */
  mutation: string;
  argument: string;
  /** Trait that decides whether a message is of this kind: it must have one of `values`. */
  trait?: 'actionName' | 'visitState';
  values?: readonly string[];
  /**
   * A message that matches `values` but also has one of these is of this kind only when it is sent
   * in a list.
   */
  listValues?: readonly string[];
}

const easyOrder = 'Secure Purchase with Easy Order';

/** The default kind: results of a suggested order, and all messages of no other kind. */
const suggestedOrder: UseCase = {
  mutation: 'createRecommendationB2BWB',
  argument: 'b2BRecommendationWBDto',
};

/** The first matching kind is used. Queued messages are sent in this order. */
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

/** Chooses the mutation for a message that is sent alone or in a list. */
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

/** Groups messages by kind, since the service accepts only one kind per request. */
export function selectUseCaseData<Entry extends { message: TrackedMessage }>(
  entries: readonly Entry[],
): Entry[][] {
  return [...useCases, suggestedOrder]
    .map((useCase) => entries.filter(({ message }) => chooseUseCase(message, 'list') === useCase))
    .filter((list) => list.length > 0);
}
