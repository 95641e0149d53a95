/*
 * Checks amendments to letters of credit, applies them and keeps the versions they replace.
 * `checkAmendment` has to run before `keepAmendment`, which records the amendment and has
 * `carryOut` change the letter without checking it again. The letter is changed in place, so
 * whoever holds the same object sees the new terms, while `letterAt` reads earlier ones from
 * `versions`.
 */
import { compare } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { IssuedLetterOfCredit, LetterOfCredit, LetterOfCreditAmendment } from "@/records/trade-finance";
import { day } from "../../data/dates";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";
import { drawableOf, worthOf } from "./amounts";
import { drawnUnder, isExpired, letterOf } from "./contract-rules";
import { amendments, letters } from "./contracts";
import { letterOfCreditProducts } from "./products";

/** Letters of credit as they were before an amendment. */
const versions = stored((): IssuedLetterOfCredit[] => [
  { ...structuredClone(findOrRefuse(letters, "1003ILC00042")), versionNo: 1, expiryDate: day(-6).slice(0, 10) },
]);

/**
 * Falls back to the current letter if no such version is kept, so the result's `versionNo` can
 * differ from the one asked for.
 */
export function letterAt(user: User, id: string, versionNo: number): IssuedLetterOfCredit {
  const letter = letterOf(user, id);
  if (letter.versionNo === versionNo) return letter;
  return versions.find((version) => version.id === id && version.versionNo === versionNo) ?? letter;
}

export type Asked = Omit<LetterOfCreditAmendment, "id" | "amendmentDate" | "lcId">;

/** Refuses an amount that is less than what has already been drawn under the letter of credit. */
export function checkDrawn(letter: IssuedLetterOfCredit, { amount, currency }: Amount): void {
  // Drawing the full amount is fine: with 400 drawn, 400 passes and 399 is refused.
  if (compare(amount, drawnUnder(letter).amount, currency) < 0) refuse("PERN_TFA_0014", "More than this has already been drawn.");
}

/** Refuses an amendment that the bank doesn't allow. */
export function checkAmendment(letter: IssuedLetterOfCredit, asked: Asked): void {
  // Without new goods, the letter's present goods count in the total below, so changing just the
  // amount can be refused.
  const { newAmount, newExpiryDate, goods = letter.goods } = asked;
  const { amount, currency } = newAmount;
  if (letter.lcType !== "Import" || letter.authStatus !== "AUTHORIZED" || letter.contractStatus !== "ACTIVE" || isExpired(letter))
    refuse("PERN_TFA_0010", "Contract cannot be amended, Please contact the bank for details.");
  // `carryOut` raises the version, so of two amendments started from version 1, the second is
  // refused once the first has made it 2.
  if (asked.versionNo !== letter.versionNo)
    refuse("PERN_TFA_0011", "This letter of credit has been amended. Please start again with the latest version.");
  // Comes before `checkDrawn`, which compares bare numbers and doesn't look at the currency of
  // what was drawn.
  if (currency !== letter.amount.currency) refuse("PERN_TFA_0012", "A letter of credit's currency can't be changed.");
  if (amount <= 0) refuse("PERN_TFA_0013", "Amount should be greater than 0");
  checkDrawn(letter, newAmount);
  if (newExpiryDate.slice(0, 10) <= today()) refuse("PERN_TFA_0015", "The letter of credit must expire after today.");
  const { requestedConfirmationParty: party, requestedConfirmationPartyDetails: bank } = asked;
  if (party && party !== "ABK" && !bank?.name) refuse("PERN_TFA_0020", "Please enter the bank that should confirm.");
  const total = findOrRefuse(letterOfCreditProducts, letter.productId).multiGoodsSupported ? worthOf(goods, currency) : 0;
  // A total of 0 skips this check. Goods of 2 × 300 and 4 × 100 need an amount of exactly 1000.
  if (total && compare(total, amount, currency)) refuse("PERN_TFA_0016", "Total goods amount should be equal to LC Contract Amount");
}

/** Groups of fields that belong together. If an amendment contains the first one, the old values of the others are removed. */
const together: (keyof LetterOfCredit)[][] = [
  [
    "confirmationInstruction",
    "requestedConfirmationParty",
    "requestedConfirmationPartyDetails",
    "advisingThroughBankCode",
    "confirmingBankCode",
  ],
  ["chargesBorneBy", "chargingAccountId", "chargesFromBeneficiary"],
];

/** Amends a letter of credit and keeps its previous version. */
export function carryOut(letter: IssuedLetterOfCredit, amendment: Partial<LetterOfCreditAmendment>): void {
  // Copied before anything changes, because the assignments below alter this same object.
  versions.push(structuredClone(letter));
  const number = letter.advices.length + 1;
  const advice = { id: `${letter.id}-A${number}`, eventDate: today(), eventDesc: "Amendment" };
  // Takes out what mustn't overwrite the letter under its own name, such as the amendment's `id`.
  // The counterparty therefore stays as it was.
  const { id: _, lcId, versionNo, counterPartyName, newAmount = letter.amount, newExpiryDate, narrative, ...terms } = amendment;
  const { amendmentDate, customerAcceptanceStatus, ...changes } = terms;
  // Clearing comes before the new values are assigned. An amendment with just `chargesBorneBy`
  // empties `chargingAccountId`; one that contains both gets its account back below.
  for (const [choice, ...names] of together)
    if (choice! in changes) Object.assign(letter, Object.fromEntries(names.map((name) => [name, null])));
  // The exposure follows the new amount: 1000 with 10 percent tolerance gives 1100. An amendment
  // without a tolerance uses the letter's.
  Object.assign(letter, changes, {
    amount: newAmount,
    expiryDate: newExpiryDate ?? letter.expiryDate,
    exposure: drawableOf(newAmount, changes.toleranceAbove ?? letter.toleranceAbove),
    versionNo: letter.versionNo + 1,
    advices: [...letter.advices, advice],
  });
}

export function keepAmendment(letter: IssuedLetterOfCredit, asked: Asked): LetterOfCreditAmendment {
  // Counts within one letter, so the ids stay unique only as long as no amendment is removed.
  const id = String(amendments.filter(({ lcId }) => lcId === letter.id).length + 1);
  const amendment = { ...asked, id, lcId: letter.id, amendmentDate: today() };
  amendments.push(amendment);
  carryOut(letter, asked);
  return amendment;
}
