import { isEqual } from 'es-toolkit/predicate/isEqual';
import {
  BOGO_WITH_VIEW_OFFER,
  CATEGORY_MODULE,
  COUPLED_OFFER,
  ITEMS_MODULE,
  MENU_DISCOUNT,
  VARIANT_MODULE,
} from '@/constants/appConstants';
import { readNumber } from '@/constants/readNumber';
import type { CoupledOfferLink, MenuOffer } from '@/constants/records/menu';
import type { Amount, ServerId } from '@/constants/records/values';
import { readDate, readEndDate } from '@/constants/serverValues';
import { checkIsInBetween } from '@/features/outlets/rules/timeSlots';
import { checkIsItemAvailableInCurrentOrderingMode, type ModeTab } from './inMode';
import { idKey } from './menuIndex';
import { readEach } from './readEach';

const TIME_OF_DAY = /^\d\d:\d\d(:\d\d)?$/;

interface Dates {
  startDate: string | null | undefined;
  endData: string | null | undefined;
}

/**
 * True if an offer is valid now. The start and end are either both times of day or both dates. An end date without a
 * time includes the whole day. If the start or end is missing, the offer is always valid. Unreadable dates are ignored.
 */
export const checkIsOfferIsInDateRange = ({ startDate, endData }: Dates, now = new Date()) => {
  if (!startDate || !endData) return true;
  if (TIME_OF_DAY.test(startDate) && TIME_OF_DAY.test(endData)) {
    return checkIsInBetween({ start: startDate, end: endData, currentTime: now });
  }
  const start = readDate(startDate);
  const end = readEndDate(endData);
  return !(start.isValid() && start.isAfter(now)) && !(end.isValid() && end.isBefore(now));
};

interface Discount {
  /** In percent. */
  discountValue: Amount | null | undefined;
  price: Amount | null | undefined;
}

export const calculateDiscountedPrice = ({ discountValue, price }: Discount) =>
  Math.max(0, readNumber(price) - (readNumber(price) * readNumber(discountValue)) / 100);

interface PairParams {
  linkedCoupledOfferData: CoupledOfferLink[] | null | undefined;
  moduleIdToCompare: (ServerId | null | undefined)[];
}

/** The category from which the second dish of a pair is chosen. */
export const getSecondaryCategoryId = ({ linkedCoupledOfferData, moduleIdToCompare }: PairParams) => {
  if (!linkedCoupledOfferData?.length) return undefined;
  const ids = moduleIdToCompare.map(idKey);
  return linkedCoupledOfferData.find(({ module_id }) => ids.includes(idKey(module_id)))?.secondary_category_id;
};

/** A category, or a section of one if it has a parent. */
export interface CategoryRef {
  category_id: ServerId;
  parent_id?: ServerId | null;
}

const appliesTo = ({ coupled_categories }: MenuOffer, { category_id, parent_id }: CategoryRef) => {
  const primary = coupled_categories?.[0]?.primary_category_id;
  return primary !== undefined && (primary === category_id || primary === parent_id);
};

const linksOf = (offer: MenuOffer | undefined, module: string) =>
  offer?.coupled_categories?.filter(({ module_name }) => module_name === module) ?? [];

/**
 * Returns `undefined` if the offer is inactive, hidden or not for this ordering mode. Copying the lists throws if one
 * of them is damaged, so that only this offer is dropped.
 */
const offerInMode = (offer: MenuOffer, tab: ModeTab) => {
  const detail = checkIsItemAvailableInCurrentOrderingMode({
    currentOrderingModeId: tab.orderingModeId,
    orderingModesOfItem: offer.ordering_modes,
  });
  if (!offer.active || offer.hidden || !detail) return undefined;
  return {
    ...offer,
    offer_categories: [...(offer.offer_categories ?? [])],
    coupled_categories: [...(offer.coupled_categories ?? [])],
  };
};

/** The offers that are valid now in an ordering mode. */
export const readOffers = (offers: MenuOffer[] | null | undefined, tab: ModeTab, now: Date) => {
  const offersInMode = readEach(offers, 'readOffers', (offer) => offerInMode(offer, tab));
  const offersValidAt = (moment: Date) =>
    offersInMode.filter(({ validate_from, validate_to }) =>
      checkIsOfferIsInDateRange({ startDate: validate_from, endData: validate_to }, moment),
    );
  const validOffers = offersValidAt(now);
  const ofType = (type: string) => validOffers.filter(({ offer_type }) => offer_type === type);
  const discount = ofType(MENU_DISCOUNT).find(({ allow_offer_clubbing }) => allow_offer_clubbing);
  const coupledOffers = ofType(COUPLED_OFFER);
  const bogoOffers = ofType(BOGO_WITH_VIEW_OFFER);

  return {
    /** The discount on all dishes of a category, in percent. */
    discountOf({ category_id }: CategoryRef) {
      const categories = discount?.offer_categories ?? [];
      const isMatch = categories.some((one) => idKey(one.required_item_category_id) === idKey(category_id));
      return categories.length === 0 || isMatch ? readNumber(discount?.percentage) : 0;
    },

    /** The categories from which guests choose the second dish of a pair, by variant, dish or category. */
    pairsOf(category: CategoryRef) {
      const coupledOffer = coupledOffers.find((offer) => appliesTo(offer, category));
      const bogoOffer = bogoOffers.find((offer) => appliesTo(offer, category));
      return {
        ofVariants: linksOf(coupledOffer, VARIANT_MODULE),
        ofItems: linksOf(coupledOffer, ITEMS_MODULE),
        ofCategories: linksOf(bogoOffer, CATEGORY_MODULE),
      };
    },

    /** True if the same offers are valid at the later time. */
    isSameAt: (later: Date) => isEqual(offersValidAt(later), validOffers),
  };
};

type ValidOffers = ReturnType<typeof readOffers>;
export type CategoryPairs = ReturnType<ValidOffers['pairsOf']>;
