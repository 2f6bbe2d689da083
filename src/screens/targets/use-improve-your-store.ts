import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTargetFormats } from '#/hooks/targets/use-target-data';
import { useAppSelector } from '#/state/hooks';
import { getFormattedFirstPositionData } from '#/utils/targets/first-position';
import { getFormattedMustHaveData } from '#/utils/targets/must-have';
import { getFormattedRackAndCoolerData } from '#/utils/targets/racks';

/** What the store can do in its own rooms, each with the way to its page. */
export function useImproveYourStore() {
  const formats = useTargetFormats();
  const { RedirectToView } = useNavigate();
  const { firstPositionData, mustHaveProducts, racksAndCoolersData } = useAppSelector(
    (state) => state.activity,
  );
  // A store without the challenge has an empty record.
  const challenges = Object.keys(firstPositionData).length > 0 ? [firstPositionData] : [];
  return [
    ...challenges.map((challenge) => {
      const firstPosition = getFormattedFirstPositionData(challenge, formats);
      return {
        key: 'first_position',
        task: firstPosition,
        open: () => RedirectToView(views.firstPositionView, { firstPosition }),
      };
    }),
    ...(mustHaveProducts.data ?? []).map((target) => {
      const mustHave = getFormattedMustHaveData(target, formats);
      return {
        key: `must_have_${target.id}`,
        task: mustHave,
        open: () => RedirectToView(views.mustHavesDetailView, { mustHave }),
      };
    }),
    ...(racksAndCoolersData.data ?? []).map((target) => {
      const racksAndCooler = getFormattedRackAndCoolerData(target, formats);
      return {
        key: `racks_${target.id}`,
        task: racksAndCooler,
        open: () => RedirectToView(views.racksAndCoolerView, { racksAndCooler }),
      };
    }),
  ];
}
