import { useEffect, useState } from 'react';
import { musthaveTypes, racksTypes, targetTypes } from '#/constants';
import { BoostYourOrders } from '#/screens/targets/BoostYourOrders';
import { ImproveYourStore } from '#/screens/targets/ImproveYourStore';
import { getPerfectStoreBffSuccess } from '#/state/activity/reducer';
import { useAppDispatch } from '#/state/hooks';
import { targetsSuccess } from '#/state/target/reducer';
import { Sample } from './Sample';
import { sampleTargets } from './sample-targets';

const targetActiveEndDate = sampleTargets.month.activeEndDate;

const tasks = {
  firstPosition: {
    data: [
      {
        targetType: musthaveTypes.firstPosition,
        targetEndDate: targetActiveEndDate,
        store: {
          totalPointAvailable: 150,
          visits: ['yes', 'pending', 'pending'].map((status, index) => ({
            status,
            visitNumber: index + 1,
            pointAvailable: 50,
          })),
        },
      },
    ],
  },
  mustHaveProducts: {
    data: [
      {
        id: 1,
        targetType: targetTypes.mustHaveProduct,
        mustHaveTargetType: musthaveTypes.productWithoutMin,
        targetActiveEndDate,
        productList: [{ a: true }, { b: true }, { c: false }, { d: false }],
        pointsToEarn: 200,
      },
    ],
  },
  racksAndCoolers: {
    data: [
      {
        id: 2,
        targetType: targetTypes.RacksAndCoolersTarget,
        mustHaveTargetType: racksTypes.snacksRacksWithMinThreshold,
        targetActiveEndDate,
        targetAmount: 4,
        actualAmount: 1,
        minThreshold: 2,
        pointsToEarn: 200,
      },
    ],
  },
};

/** Fills the Redux store, from which the sections read their data. */
export function OpportunitiesPage() {
  const dispatch = useAppDispatch();
  const [showAll, setShowAll] = useState(true);
  useEffect(() => {
    dispatch(targetsSuccess(Object.values(sampleTargets)));
    dispatch(getPerfectStoreBffSuccess(tasks));
  }, [dispatch]);
  return (
    <>
      <Sample name="BoostYourOrders">
        <BoostYourOrders />
      </Sample>
      <Sample name="ImproveYourStore">
        <ImproveYourStore showAllImprovements={showAll} setShowAllImprovements={setShowAll} />
      </Sample>
    </>
  );
}
