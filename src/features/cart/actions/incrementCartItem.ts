import { incrementCartScreenItem } from '../rules/stepCartItem';
import { type QuantityEdit, stepLine } from './stepLine';

export const incrementCartItem = (edit: QuantityEdit) => stepLine(edit, incrementCartScreenItem);
