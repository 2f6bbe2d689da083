import { parseBody, requireStore } from '../authorisation';
import { translateCampaignText } from '../catalogue/campaign-texts';
import { toRule } from '../catalogue/campaigns';
import { describePromotionContent } from '../catalogue/responses';
import { getCampaigns, getEndedCampaigns } from '../catalogue/warehouse';
import type { RouteModule } from '../context';

/** The rules of a store's promotions, and the banners that its content has for them. */
export const promotionRoutes: RouteModule = (app, context) => {
  context.storeContent.push((storeId) => describePromotionContent(context, storeId));

  app.get('/api/:version/promotion/rule', (c) => {
    const { storeId } = requireStore(c, context);
    const translate = (text: string) => translateCampaignText(context.country, text);
    return c.json({
      promotions: getCampaigns(context, storeId).map((campaign) => toRule(campaign, translate)),
      metadata: { IsPromotionPurchaseAmountWithVAT: true },
    });
  });

  /** {"id": 5001}: ends a promotion immediately, also in existing baskets. */
  app.post('/__demo/end-promotion', async (c) => {
    const { id } = await parseBody(c);
    getEndedCampaigns(context).add(Number(id));
    return c.json({ ended: [...getEndedCampaigns(context)] });
  });
};
