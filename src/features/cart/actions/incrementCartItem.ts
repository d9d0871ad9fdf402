import { incrementCartScreenItem } from '../rules/stepCartItem';
import { changeLineQuantity, type QuantityEdit } from './changeLineQuantity';

export const incrementCartItem = (edit: QuantityEdit) => changeLineQuantity(edit, incrementCartScreenItem);
