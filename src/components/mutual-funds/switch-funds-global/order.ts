/*
 * Defines a switch order as the form edits it, and translates one that the bank returns into that
 * shape. The form keeps flat records with null or empty text for what isn't entered, while the
 * bank nests each scheme in a side. orderOf starts from a blank order and lays the returned
 * details over it, so members that the bank's record lacks keep their initial values.
 */
import type { Amount, Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import type { ChosenScheme } from "../orders/scheme-fields";
import { noTime, type Timed, timedBy } from "../orders/timing";
import type { nls } from "./texts";

type SwitchType = keyof typeof nls.types;
type SwitchBy = keyof typeof nls.kinds;

export interface SwitchOrder extends Timed {
  switchType: SwitchType;
  investmentAccount: string;
  /** If the scheme is bought first and then sold in parts: whether the customer already holds it. */
  source: "NEW" | "EXISTING";
  /**
   * A purchase before the first sale uses this scheme too, with purchaseAmount as its size.
   */
  out: ChosenScheme & { folioNumber: string };
  purchaseAmount: number | null;
  payFrom: Account | null;
  /** The account that pays for an order that was placed before. */
  paidFrom: Identifier | null;
  into: ChosenScheme & { folioNumber: string };
  dividendOption: "PAYOUT" | "REINVEST";
  switchBy: SwitchBy;
  units: number | null;
  amount: number | null;
  accepted: string;
}

/**
 * Makes a new record at each call, because the fields edit out and into in place and the two sides
 * mustn't share one.
 */
export const noScheme = () => ({ fundHouseCode: "", fundCategoryCode: "", schemeCode: "", folioNumber: "" });

export const blank = (): SwitchOrder => ({
  switchType: "ONE_TIME",
  investmentAccount: "",
  source: "EXISTING",
  out: noScheme(),
  purchaseAmount: null,
  payFrom: null,
  paidFrom: null,
  into: noScheme(),
  dividendOption: "REINVEST",
  switchBy: "UN",
  units: null,
  amount: null,
  accepted: "",
  ...noTime(),
});

interface Side {
  investmentAccountNumber: Identifier;
  fundHouseCode: string;
  folioNumber: string;
  scheme: { schemeCode: string; schemeName: string; fundCategory: { fundCategoryCode: string } };
}

/** A switch, as returned by the bank. */
export interface PlacedSwitch {
  switchOutDetails: Side & { purchaseAmount?: Amount; debitAccountId?: Identifier };
  switchInDetails: Side &
    Partial<Timed> & {
      dividendOption: SwitchOrder["dividendOption"];
      /**
       * The intersection with an empty object type accepts other strings while editors still
       * suggest LATER.
       */
      instructionTypeCode: "LATER" | (string & {});
      txnUnits?: number;
      txnAmount?: Amount;
    };
}

const schemeOf = ({ fundHouseCode, folioNumber, scheme }: Side) => ({
  fundHouseCode,
  folioNumber,
  schemeCode: scheme.schemeCode,
  fundCategoryCode: scheme.fundCategory.fundCategoryCode,
});

/**
 * LATER is a one-time switch on a later date, so it becomes ONE_TIME, and timedBy supplies the
 * timing. With txnUnits of 12.5 the order is by UN with 12.5 units; without units it's by AMT. The
 * paying account is known just by its identifier, so payFrom stays null until the account field
 * fills it.
 */
export const orderOf = ({ switchOutDetails: out, switchInDetails: into }: PlacedSwitch): SwitchOrder => ({
  ...blank(),
  ...timedBy(into),
  switchType: into.instructionTypeCode === "LATER" ? "ONE_TIME" : (into.instructionTypeCode as SwitchType),
  investmentAccount: out.investmentAccountNumber.value!,
  out: schemeOf(out),
  purchaseAmount: out.purchaseAmount?.amount ?? null,
  paidFrom: out.debitAccountId ?? null,
  into: schemeOf(into),
  dividendOption: into.dividendOption,
  switchBy: into.txnUnits ? "UN" : "AMT",
  units: into.txnUnits ?? null,
  amount: into.txnAmount?.amount ?? null,
});
