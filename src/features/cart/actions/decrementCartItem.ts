import { decrementCartScreenItem } from '../rules/stepCartItem';
import { type QuantityEdit, stepLine } from './stepLine';

export const decrementCartItem = (edit: QuantityEdit) => stepLine(edit, decrementCartScreenItem);
