import { decrementCartScreenItem } from '../rules/stepCartItem';
import { changeLineQuantity, type QuantityEdit } from './changeLineQuantity';

export const decrementCartItem = (edit: QuantityEdit) => changeLineQuantity(edit, decrementCartScreenItem);
