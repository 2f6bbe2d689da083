import { use, useEffect, useEffectEvent, useState } from 'react';
import { ContentTag } from '#/constants';
import { CommonContext } from '#/hooks/app/common-context';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useCommon } from '#/hooks/registration/use-common';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCustomer } from '#/state/selectors';
import { checkVisaTermsConditionFlow } from './card-terms';

/** A document that is accepted with the order. */
export interface TermsLine {
  id: number;
  title: string;
  subTitle: string;
  isSelected: boolean;
  contentTag: string;
}

interface TermsNeeds {
  /** The store pays money: that is a contract of sale. */
  isSale: boolean;
  isCard: boolean;
}

/** The documents that an order of rewards stands on, and what the user has accepted of them. */
export function useRewardOrderTerms({ isSale, isCard }: TermsNeeds) {
  const { RewardsViewTranslation: texts } = useTranslate();
  const { RedirectToView } = useNavigate();
  const { createConsentRecords } = useCommon();
  const { commonData, handleUpdateData } = use(CommonContext);
  const contentData = useAppSelector((state) => state.global.contentData);
  const customer = useAppSelector(selectCustomer);
  const [acceptedIds, setAcceptedIds] = useState<readonly number[]>([]);

  const flow = checkVisaTermsConditionFlow(contentData, customer);
  const asksForCardTerms = isCard && (flow.initialTermVersionFlow || flow.termVersionUpdatedFlow);
  const createLine = (id: number, subTitle: string, contentTag: string): TermsLine => ({
    id,
    title: texts.Rewards_Catalogue_Terms_Condition_Title,
    subTitle,
    isSelected: acceptedIds.includes(id),
    contentTag,
  });
  const termsData = [
    createLine(
      1,
      texts.Rewards_Catalogue_Terms_Condition_SubTitle,
      ContentTag.DISTANCE_SALES_CONTRACT,
    ),
    createLine(
      2,
      texts.Rewards_Catalogue_Terms_Condition_SubTitle2,
      ContentTag.PRELIMINARY_INFORMATION_FORM,
    ),
  ];
  const visaTermsData = [
    createLine(
      3,
      texts.Rewards_Catalogue_Visa_Terms_Condition_SubTitle,
      ContentTag.VISA_TERMS_AND_CONDITIONS,
    ),
  ];
  const termsCondition = [...(isSale ? termsData : []), ...(asksForCardTerms ? visaTermsData : [])];

  /** Ticks a line of the terms with `select`; without it a ticked line loses its tick. */
  const updateTermsCondition = (index: number, select = false) => {
    const id = termsCondition[index]?.id;
    if (id === undefined) return;
    setAcceptedIds((held) => {
      const others = held.filter((one) => one !== id);
      return select || !held.includes(id) ? [...others, id] : others;
    });
  };

  // The page of a document leaves a note here when the user has accepted it there.
  const note = commonData[views.placeRewardOrder];
  const takeNote = useEffectEvent(({ index, isSelected }: Readonly<Record<string, unknown>>) => {
    if (isSelected !== true) return;
    updateTermsCondition(Number(index), true);
    handleUpdateData({ [views.placeRewardOrder]: {} });
  });
  useEffect(() => {
    if (note) takeNote(note);
  }, [note]);

  return {
    termsCondition,
    isAllAccepted: termsCondition.every(({ isSelected }) => isSelected),
    updateTermsCondition,
    /** The payment page knows the two documents of the sale by their places, and accepts nothing. */
    handleNavigation(index: number, enableAcceptButton = true) {
      const line = (enableAcceptButton ? termsCondition : termsData)[index];
      if (!line) return;
      if (enableAcceptButton) {
        handleUpdateData({ [views.placeRewardOrder]: { index, isSelected: line.isSelected } });
      }
      const { contentTag } = line;
      RedirectToView(views.termsConditionHtmlContent, { contentTag, index, enableAcceptButton });
    },
    /** What the user has accepted of a payment card, for the record. */
    getTermAndConditionData: () =>
      asksForCardTerms ? createConsentRecords([ContentTag.VISA_TERMS_AND_CONDITIONS_ID]) : null,
  };
}
