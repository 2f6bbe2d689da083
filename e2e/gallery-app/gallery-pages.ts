import type { ComponentType } from 'react';
import { AppPopupsPage } from './pages/AppPopupsPage';
import { BasketLinesPage } from './pages/BasketLinesPage';
import { ButtonsPage } from './pages/ButtonsPage';
import { CardsPage } from './pages/CardsPage';
import { ChoiceCardsPage } from './pages/ChoiceCardsPage';
import { ChoicesPage } from './pages/ChoicesPage';
import { DeliveryPage } from './pages/DeliveryPage';
import { DevicesPage } from './pages/DevicesPage';
import { FiltersPage } from './pages/FiltersPage';
import { FormsPage } from './pages/FormsPage';
import { LandingPage } from './pages/LandingPage';
import { ListsPage } from './pages/ListsPage';
import { LoyaltyPage } from './pages/LoyaltyPage';
import { NewDesignPage } from './pages/NewDesignPage';
import { OpportunitiesPage } from './pages/OpportunitiesPage';
import { OrderCardsPage } from './pages/OrderCardsPage';
import { PictureCardsPage } from './pages/PictureCardsPage';
import { PicturesPage } from './pages/PicturesPage';
import { PointsPage } from './pages/PointsPage';
import { PopupsPage } from './pages/PopupsPage';
import { ProductCardsPage } from './pages/ProductCardsPage';
import { PromotionsPage } from './pages/PromotionsPage';
import { QuantitiesPage } from './pages/QuantitiesPage';
import { RowsPage } from './pages/RowsPage';
import { SelectionsPage } from './pages/SelectionsPage';
import { SellMorePage } from './pages/SellMorePage';
import { SheetsPage } from './pages/SheetsPage';
import { SystemFieldsPage } from './pages/SystemFieldsPage';
import { SystemLayoutPage } from './pages/SystemLayoutPage';
import { SystemPage } from './pages/SystemPage';
import { TargetCardsPage } from './pages/TargetCardsPage';
import { TargetsPage } from './pages/TargetsPage';
import { TargetWidgetsPage } from './pages/TargetWidgetsPage';
import { TextsPage } from './pages/TextsPage';
import { ToastsPage } from './pages/ToastsPage';
import { VideosPage } from './pages/VideosPage';
import { WelcomePage } from './pages/WelcomePage';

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
