/*
 * Holds the data for opening products online: types, groups and offers, and the dealers for car
 * loans. The three levels are linked by plain texts. A type's `productType` equals the
 * `productTypeConstants` of its groups, and an offer's `groupId` is the ID of a group. Nothing
 * here checks these links, so a change to one side needs the same change on the other.
 * `checkState` adds the legal limits by state.
 */
import type { ProductGroup } from "@/records/products";
import { local, localCurrency } from "../../data/market";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";
import { cardOffers } from "./card-offers";

/**
 * Groups are selected by these exact texts, which are part of the address in the route for product
 * groups.
 */
type ProductClass = "CASA" | "TERM_DEPOSITS" | "CREDIT_CARD" | "LOANS";

/** The types of products that can be opened online. The ID also determines the type's picture and label. */
export const productTypes = stored(() =>
  (
    [
      ["SAVINGSH3", "CASA", "SAVINGS"],
      ["CHECKINGH3", "CASA", "CHECKING"],
      ["TERMDEPOSITH1", "TERM_DEPOSITS", null],
      ["CREDITCARDH1", "CREDIT_CARD", null],
      ["AUTOLOANH3", "LOANS", "AUTOMOBILE", true],
      ["PERSONALLOANH3", "LOANS", "PERSONAL_LOAN", false],
      ["MORTGAGELOANH1", "LOANS", "LOANS", true],
      ["PAYDAYLOANH2", "LOANS", "PAYDAY", false],
      ["AUTOLOANFLLH2", "LOANS", "AUTOLOANFLL", true],
      ["MORTGAGELOANIPAH1", "LOANS", "LOANS", true],
    ] as [string, ProductClass, string | null, boolean?][]
  ).map(([id, productClass, productType, collateralRequired = false], at) => ({
    id,
    status: id === "MORTGAGELOANIPAH1" ? "INACTIVE" : "ACTIVE", // until staff switch it on
    productClass,
    ...(productType && { productType }),
    collateralRequired,
    sequence: at + 1,
  })),
);

/** Dealers that sell cars for which the bank offers loans. */
export const dealers = stored(() => [
  { dealerId: "DL01", name: "Pune Motors", url: "https://pune-motors.example" },
  { dealerId: "DL02", name: "Konkan Cars", url: "https://konkan-cars.example" },
]);

/**
 * Leaves `productTypeConstants` out entirely if there is none, as for fixed deposits and credit
 * cards, so the member is absent from answers instead of empty.
 */
const group = (
  id: string,
  description: string,
  allowedProductClassName: ProductClass,
  maxTerm: number,
  productTypeConstants?: string,
  collateralRequired = false,
): ProductGroup => ({
  id,
  description,
  allowedProductClassName,
  maxTerm,
  collateralRequired,
  ...(productTypeConstants && { productTypeConstants }),
});

/**
 * Several groups can serve one type: new and used car loans both have "AUTOMOBILE". The class must
 * be given along with the type, since "LOANS" is the name of a class and also the type of home
 * loans. The credit card offers in `cardOffers` all point to "PGCC1", so that ID must stay as it
 * is.
 */
export const productGroups = stored(() => [
  group("PGSAV1", "Everyday Savings", "CASA", 0, "SAVINGS"),
  group("PGSAV2", "Savings for Seniors", "CASA", 0, "SAVINGS"),
  group("PGCUR1", "Current Account for Shops", "CASA", 0, "CHECKING"),
  group("PGTD1", "Fixed Deposits", "TERM_DEPOSITS", 120),
  group("PGCC1", "Credit Cards", "CREDIT_CARD", 0),
  group("PGAUTO1", "New Car Loan", "LOANS", 84, "AUTOMOBILE", true),
  group("PGAUTO2", "Used Car Loan", "LOANS", 60, "AUTOMOBILE", true),
  group("PGPL1", "Personal Loan", "LOANS", 60, "PERSONAL_LOAN"),
  group("PGPAY1", "Payday Loan", "LOANS", 2, "PAYDAY"),
  group("PGVEH1", "Vehicle Loan", "LOANS", 72, "AUTOLOANFLL", true),
  group("PGHL1", "Home Loan", "LOANS", 360, "LOANS", true),
]);

/** The states in which the law forbids a type of product. */
const forbidden: Record<string, readonly string[]> = { PAYDAY: ["NY"] };

/**
 * Refuses a forbidden pair and otherwise returns nothing, so a caller may simply go on. "PAYDAY"
 * in "NY" is refused, while "PAYDAY" in "CA" passes. Types without an entry in `forbidden` pass in
 * every state, and so does a missing type or state.
 */
export function checkState(productType = "", state = ""): void {
  if (forbidden[productType]?.includes(state)) refuse("PERN_ORG_0018", "The bank may not offer this product in your state.");
}

/**
 * Worked out once, when the module loads, and shared by the offers below. Changing this array in
 * place would change all of them.
 */
const currencies = [{ code: localCurrency() }];

/**
 * The common form of all offers, whether for an account, a deposit or a card.
 */
interface Offer {
  /**
   * The key by which a single offer is looked up. Offers have no plain `id`, unlike groups and
   * types.
   */
  offerId: string;
  offerName: string;
  /**
   * Must be the ID of an entry in `productGroups`, because offers are listed by group.
   */
  groupId: string;
  /**
   * May be left out, in which case `toldOf` reports 0.
   */
  applicationFees?: number;
  /** The terms, by the kind of product. */
  details: {
    /**
     * An offer has one of these three members, and it must be written first in `details`: the
     * route for a single offer takes the first key to tell the kind of product. With
     * `questionSetDTOs` in front, the offer would no longer be returned for its product type.
     */
    demandDepositOfferDetails?: object;
    /**
     * For deposits with a fixed term, such as "OF301".
     */
    termDepositOfferDetails?: object;
    /**
     * Filled by the offers that come from `cardOffers`.
     */
    cardOfferDetails?: object;
    /** Questions about the use of the account. `debitCardParameter` contains the debit cards that its holders can have. */
    questionSetDTOs?: { questionSetId: string }[];
    /**
     * Belongs after the member that tells the kind of product. Offers without it, such as "OF101",
     * name no debit cards.
     */
    debitCardParameter?: { debitCardFeatureIds: string[] };
  };
}

/** An offer with all details, as it's returned. */
export const toldOf = ({ offerId, offerName, applicationFees = 0, details }: Offer) => ({
  offerId,
  offerName,
  applicationFees,
  offerAdditionalDetails: details,
});

/** All offers, each with its product group. */
export const offers = stored((): Offer[] => [
  {
    offerId: "OF101",
    offerName: "Basic Savings",
    groupId: "PGSAV1",
    details: {
      demandDepositOfferDetails: {
        name: "Basic Savings",
        productCode: "SB01",
        allowedCurrencies: currencies,
        minimumInitialDepositAmount: local(0),
        minimumBalanceAmount: local(0),
        checkBookAllowed: false,
        overdraftAllowed: false,
        atmAccess: true,
        dailyWithdrawalLimitForAtm: local(25_000),
      },
    },
  },
  {
    offerId: "OF102",
    offerName: "Savings Plus",
    groupId: "PGSAV1",
    details: {
      demandDepositOfferDetails: {
        name: "Savings Plus",
        productCode: "SB02",
        allowedCurrencies: [{ code: "INR" }, { code: "USD" }],
        minimumInitialDepositAmount: local(10_000),
        minimumBalanceAmount: local(10_000),
        checkBookAllowed: true,
        overdraftAllowed: true,
        atmAccess: true,
        dailyWithdrawalLimitForAtm: local(1_00_000),
      },
      questionSetDTOs: [{ questionSetId: "ACTIVITY" }],
      debitCardParameter: { debitCardFeatureIds: ["DCF01", "DCF02"] },
    },
  },
  {
    offerId: "OF104",
    offerName: "Student Savings",
    groupId: "PGSAV1",
    details: {
      demandDepositOfferDetails: {
        name: "Student Savings",
        productCode: "SB04",
        allowedCurrencies: currencies,
        minimumInitialDepositAmount: local(0),
        minimumBalanceAmount: local(0),
        checkBookAllowed: false,
        overdraftAllowed: false,
        atmAccess: true,
        dailyWithdrawalLimitForAtm: local(10_000),
      },
      debitCardParameter: { debitCardFeatureIds: ["DCF01"] },
    },
  },
  {
    offerId: "OF103",
    offerName: "Silver Savings",
    groupId: "PGSAV2",
    details: {
      demandDepositOfferDetails: {
        name: "Silver Savings",
        productCode: "SB03",
        demandDepositOfferCurrencyParameterResponseDTOs: currencies,
        minimumInitialDepositAmount: local(1_000),
        minimumBalanceAmount: local(0),
        checkBookAllowed: true,
        overdraftAllowed: false,
        atmAccess: true,
        dailyWithdrawalLimitForAtm: local(50_000),
      },
    },
  },
  {
    offerId: "OF201",
    offerName: "Trader Current Account",
    groupId: "PGCUR1",
    details: {
      demandDepositOfferDetails: {
        name: "Trader Current Account",
        productCode: "CA01",
        allowedCurrencies: currencies,
        minimumInitialDepositAmount: local(25_000),
        minimumBalanceAmount: local(25_000),
        checkBookAllowed: true,
        overdraftAllowed: true,
        atmAccess: false,
      },
    },
  },
  {
    offerId: "OF301",
    offerName: "Fixed Deposit",
    groupId: "PGTD1",
    details: {
      termDepositOfferDetails: {
        name: "Fixed Deposit",
        productCode: "TD01",
        allowedCurrencies: currencies,
        minDepositAmount: local(10_000),
        maxDepositAmount: local(1_00_00_000),
        minTerm: { years: 0, months: 6 },
        maxTerm: { years: 10, months: 0 },
        prematureRedemptionAllowed: true,
        partRedemptionAllowed: false,
        lienAllowed: true,
      },
    },
  },
  ...cardOffers,
]);
