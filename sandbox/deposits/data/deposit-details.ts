import { sumOf } from "@/base-models/money";
import type { Deposit } from "../../data/accounts";
import { rateOf } from "../../data/forex";
import { numberOf } from "../../data/parties";
import { today } from "../../server/clock";
import { pick } from "../../server/records";
import { interestOnAll } from "./deposit-interest";
import { money, partsOf, productOf, reckon, yieldOf } from "./deposits";
import { nominees } from "./nominees";

const entity = "com.welk.pern.cz.bnk.domain.td.entity.TermDepositAccount";

/** Extra values of a deposit. Lists return them by `name`, a deposit's own address by `genericName`. */
const pairs = (by: "name" | "genericName", values: Record<string, string | number>) => [
  { nameValuePairDTOArray: Object.entries(values).map(([name, value]) => ({ [by]: name, value: `${value}` })) },
];

/** An old deposit. The bank returns neither its value in rupees nor if it can be closed online. */
const untold = "100430008213";

export const inRupees = ({ currentBalance, currencyCode }: Deposit) => currentBalance.amount * rateOf(currencyCode).buyRate;

/** The holders of a deposit, starting with the first one. */
const holdersOf = (one: Deposit) => [
  { partyName: one.partyName, partyId: one.partyId, relationship: one.holdingPattern === "JOINT" ? "JAF" : "SOW" },
  ...(one.holdingPattern === "JOINT"
    ? (one.coHolders ?? [{ partyName: "Leela Menon", partyId: { value: "000998", displayValue: "000998" } }]).map((holder) => ({
        ...holder,
        relationship: "JAO",
      }))
    : []),
];

export const listed = (one: Deposit) => ({
  ...pick(
    reckon(one),
    "id",
    "type",
    "status",
    "module",
    "partyId",
    "partyName",
    "accountNickname",
    "currencyCode",
    "branchCode",
    "holdingPattern",
    "nomineeRegistered",
    "depositNumber",
    "availableBalance",
    "principalAmount",
    "currentPrincipalAmount",
    "holdAmount",
    "maturityDate",
  ),
  productDTO: pick(one.productDTO, "productId", "name"),
  ...(one.id.value !== untold && {
    dictionaryArray: pairs("name", { inrequivalent: inRupees(one), redemptionFlag: one.redeemableOnline ? "Y" : "N" }),
  }),
});

/** The interest that a deposit has earned up to today. 0 if it's closed. */
export const accruedOn = (one: Deposit) =>
  money(one.status === "CLOSED" ? 0 : interestOnAll(partsOf(one), one.interestRate, today(), productOf(one).compounding), one.currencyCode);

/** The details that a deposit's own address returns. */
export function detailsOf(one: Deposit) {
  const nominee = nominees.get(one.id.value);
  const { amountParameters } = productOf(one);
  const closed = one.status === "CLOSED";
  const most = amountParameters.find(({ currency }) => currency === one.currencyCode)!.maxAmount.amount;
  const room = sumOf([most, -one.currentBalance.amount], one.currencyCode);
  return {
    ...pick(
      reckon(one),
      "interestRate",
      "maturityAmount",
      "maturityDate",
      "availableBalance",
      "openingDate",
      "tenure",
      "rollOverType",
      "rollOverAmount",
      "nomineeRegistered",
      "installmentDetails",
    ),
    ...(one.module === "RD" && { ...pick(one, "id", "partyId", "status"), charges: money(0, one.currencyCode) }),
    productDTO: pick(one.productDTO, "productId"),
    valueDate: one.openingDate,
    accruedInterest: accruedOn(one),
    lastInterestAccrualDate: closed ? undefined : today(),
    certificateNumber: `C${numberOf(one.id).slice(-8)}`,
    parties: holdersOf(one),
    topUpUnit: money(100, one.currencyCode),
    maximumTopUp: money(Math.max(0, room), one.currencyCode),
    ...(nominee && {
      dictionaryArray: pairs("genericName", {
        [`${entity}.nomineename`]: nominee.name,
        [`${entity}.nomineeregno`]: nominee.registrationNumber,
      }),
    }),
  };
}

/** A recurring deposit's number of instalments, its top-ups, and what it would pay out if it was closed today. */
export function recurringFigures(one: Deposit) {
  const topUps = partsOf(one).filter(({ topUp }) => topUp);
  return pairs("genericName", {
    redeemamt: one.status === "CLOSED" ? 0 : yieldOf(one).payout,
    total_no_installments: one.tenure.years * 12 + one.tenure.months,
    amt_paid: sumOf(
      topUps.map((part) => part.amount),
      one.currencyCode,
    ),
    installemnt_count: topUps.length,
  });
}
