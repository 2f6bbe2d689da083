import { routeState } from '../state';
import { goods } from './goods';

/** How much a store has to look through: its products, and the orders behind it. */
export const getSize = routeState(() => ({ products: goods.length, orders: 30 }));
