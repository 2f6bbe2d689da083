import { useEffect, useEffectEvent, useState } from 'react';
import type { TicketRating } from '#/api/endpoints/support';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useLanguage } from '#/hooks/language/use-language';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import { getRatingsAction } from '#/state/customer-service/loading';
import { postFeedbackAction } from '#/state/customer-service/sending';
import { useAppSelector } from '#/state/hooks';
import { processRatingsResponse } from './rating-options';

type RatingId = TicketRating['ratingId'];

export function useShareFeedback(ticketId: string | number) {
  const { dispatchApi } = useReduxApi();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { currentLanguageCode } = useLanguage();
  const showFailure = useFailureToast();
  const ratings = useAppSelector(({ customerService }) => customerService.ratings);
  const [selectedRatingId, setSelectedRatingId] = useState<RatingId>();
  const [comment, setComment] = useState('');
  const [isSent, setSent] = useState(false);

  const fetchRatings = useEffectEvent(() => void dispatchApi(getRatingsAction));
  useEffect(() => fetchRatings(), []);

  const { submit, isBusy } = useSubmission(async (ratingId: RatingId) => {
    const isAccepted = await dispatchApi(postFeedbackAction, {
      ticketId,
      comments: comment.trim(),
      ratingId,
    });
    if (isAccepted) setSent(true);
    else showFailure();
  });

  return {
    options: processRatingsResponse(ratings, currentLanguageCode, isNewDesignEnabled),
    selectedRatingId,
    setSelectedRatingId,
    comment,
    setComment,
    postFeedback: () => {
      if (selectedRatingId !== undefined) void submit(selectedRatingId);
    },
    isBusy,
    isSent,
  };
}
