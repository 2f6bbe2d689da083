import type { ComponentType } from 'react';
import { AppPopupsPage } from './AppPopupsPage';
import { BasketLinesPage } from './BasketLinesPage';
import { ButtonsPage } from './ButtonsPage';
import { CardsPage } from './CardsPage';
import { ChoiceCardsPage } from './ChoiceCardsPage';
import { ChoicesPage } from './ChoicesPage';
import { DeliveryPage } from './DeliveryPage';
import { DevicesPage } from './DevicesPage';
import { FiltersPage } from './FiltersPage';
import { FormsPage } from './FormsPage';
import { LandingPage } from './LandingPage';
import { ListsPage } from './ListsPage';
import { LoyaltyPage } from './LoyaltyPage';
import { NewDesignPage } from './NewDesignPage';
import { OpportunitiesPage } from './OpportunitiesPage';
import { OrderCardsPage } from './OrderCardsPage';
import { PictureCardsPage } from './PictureCardsPage';
import { PicturesPage } from './PicturesPage';
import { PointsPage } from './PointsPage';
import { PopupsPage } from './PopupsPage';
import { ProductCardsPage } from './ProductCardsPage';
import { PromotionsPage } from './PromotionsPage';
import { QuantitiesPage } from './QuantitiesPage';
import { RowsPage } from './RowsPage';
import { SelectionsPage } from './SelectionsPage';
import { SellMorePage } from './SellMorePage';
import { SheetsPage } from './SheetsPage';
import { SystemFieldsPage } from './SystemFieldsPage';
import { SystemLayoutPage } from './SystemLayoutPage';
import { SystemPage } from './SystemPage';
import { TargetCardsPage } from './TargetCardsPage';
import { TargetsPage } from './TargetsPage';
import { TargetWidgetsPage } from './TargetWidgetsPage';
import { TextsPage } from './TextsPage';
import { ToastsPage } from './ToastsPage';
import { VideosPage } from './VideosPage';
import { WelcomePage } from './WelcomePage';

/** One page for each group of components. Add a line for a new page. */
export const galleryPages: { title: string; Page: ComponentType }[] = [
  { title: 'Texts', Page: TextsPage },
  { title: 'Buttons', Page: ButtonsPage },
  { title: 'Choices', Page: ChoicesPage },
  { title: 'Pictures', Page: PicturesPage },
  { title: 'Pop-ups', Page: PopupsPage },
  { title: 'Lists', Page: ListsPage },
  { title: 'New design', Page: NewDesignPage },
  { title: 'Design system', Page: SystemPage },
  { title: 'System fields', Page: SystemFieldsPage },
  { title: 'System layout', Page: SystemLayoutPage },
  { title: 'Forms', Page: FormsPage },
  { title: 'Sheets', Page: SheetsPage },
  { title: 'Filters', Page: FiltersPage },
  { title: 'Selections', Page: SelectionsPage },
  { title: 'Rows', Page: RowsPage },
  { title: 'Quantities', Page: QuantitiesPage },
  { title: 'Basket lines', Page: BasketLinesPage },
  { title: 'Toasts', Page: ToastsPage },
  { title: 'App pop-ups', Page: AppPopupsPage },
  { title: 'Cards', Page: CardsPage },
  { title: 'Picture cards', Page: PictureCardsPage },
  { title: 'Choice cards', Page: ChoiceCardsPage },
  { title: 'Order cards', Page: OrderCardsPage },
  { title: 'Delivery', Page: DeliveryPage },
  { title: 'Videos', Page: VideosPage },
  { title: 'Product cards', Page: ProductCardsPage },
  { title: 'Promotions', Page: PromotionsPage },
  { title: 'Devices', Page: DevicesPage },
  { title: 'Loyalty', Page: LoyaltyPage },
  { title: 'Points', Page: PointsPage },
  { title: 'Targets', Page: TargetsPage },
  { title: 'Target cards', Page: TargetCardsPage },
  { title: 'Opportunities', Page: OpportunitiesPage },
  { title: 'Sell more', Page: SellMorePage },
  { title: 'Target widgets', Page: TargetWidgetsPage },
  { title: 'Welcome', Page: WelcomePage },
  { title: 'Landing', Page: LandingPage },
];
