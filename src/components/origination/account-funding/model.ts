/*
 * Reads the stored funding of an application, checks it against the application's current terms,
 * and saves a new choice. `fetchFunding` and `saveFunding` are counterparts on one address: what
 * no longer fits is dropped on reading, and what was sent is reduced to a masked card number after
 * saving. Where the step also asks for a deposit's terms, the terms and the interest rate go
 * through the functions in `deposits`.
 */
import { format, formatCurrency, masked } from "@/base-models/formatters";
import { askUser } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Account } from "@/records/accounts";
import type { ApplicationKeys, FundingRecord } from "@/records/applications";
import type { Application } from "../application";
import { fetchRate, saveTerms } from "./deposits";
import { type AskingFunding, type CardFormat, type Funding, hasTerms, isCard, isDeposit, newCard, newFunding } from "./funding";
import { nls } from "./texts";

export type CardFormats = Record<"CREDIT" | "DEBIT", readonly CardFormat[]>;

interface FormatList {
  type: string;
  data?: { code: string; description?: string; format: { code: string } }[];
}

export async function fetchCardFormats(): Promise<CardFormats> {
  const enumRepresentations: FormatList[] = await fetchList("enumRepresentations", { url: "cardFormats", optional: 404 });
  // Turns each pattern into group lengths: `9999-999999-99999` becomes 4, 6 and 5. A kind that the
  // answer lacks gives an empty list.
  const formatsOf = (kind: string) =>
    (enumRepresentations.find(({ type }) => type.toUpperCase() === kind)?.data ?? []).map(({ code, description = code, format }) => ({
      code,
      description,
      groups: format.code.split("-").map(({ length }) => length),
    }));
  return { CREDIT: formatsOf("CREDIT"), DEBIT: formatsOf("DEBIT") };
}

const url = "submissions/{submissionId}/applicants/{applicantId}/accountFunding";

const fetchFundingRecord = (about: ApplicationKeys): Promise<FundingRecord | undefined> =>
  fetchRecord("accountFunding", { url, optional: 404 }, about);

export async function fetchFunding(about: AskingFunding): Promise<Partial<Funding> | undefined> {
  const held = await fetchFundingRecord(about);
  if (!held) return undefined;
  const { fundingType, selectedLinkedAccount, txnAmount, cardDetails, tdRequirements } = held;
  const empty = newFunding(about);
  const { amount, currency } = empty.initialAmount;
  // A record without an amount, as when paying later, counts as matching.
  const sameCurrency = !txnAmount || txnAmount.currency === currency;
  // Only a deposit's amount is tied to the requirements. If 2500 is stored and 3000 is now
  // requested, the record is outdated and the 3000 is used.
  const sameAmount = !txnAmount || !isDeposit(about) || txnAmount.amount === amount;
  const outdated = !hasTerms(about) && !(sameCurrency && sameAmount);
  const reckoned = tdRequirements?.simulationId ?? "";
  // Undefined if the terms have changed since the calculation. The frequency is then emptied
  // below, so that it must be chosen again.
  const interestRate = reckoned ? await fetchRate(reckoned, about) : undefined;
  return {
    fundingType,
    account: (sameCurrency && (selectedLinkedAccount as Account | undefined)) || null,
    initialAmount: (!hasTerms(about) && !outdated && txnAmount) || empty.initialAmount,
    outdated,
    held: masked(cardDetails?.aanNumber ?? ""),
    heldFor: fundingType,
    deposit: interestRate === undefined ? { ...empty.deposit, frequency: "" } : { ...empty.deposit, simulationId: reckoned, interestRate },
  };
}

/** True if the applicant has chosen to pay in the first deposit later. */
export async function isUnfunded({ submissionId, applicants }: Pick<Application, "submissionId" | "applicants">): Promise<boolean> {
  const about = { submissionId, applicantId: applicants[0]!.applicantId };
  // Without a record the result is false, not true.
  return (await fetchFundingRecord(about))?.fundingType === "LATER";
}

/** Saves how the new account is funded. The user has to confirm before a card is charged. */
export async function saveFunding(funding: Funding, about: AskingFunding): Promise<void> {
  const { fundingType, account, initialAmount: txnAmount, card, deposit } = funding;
  const byCard = isCard(funding);
  if (byCard) {
    const amount = formatCurrency(txnAmount.amount, txnAmount.currency);
    // Thrown before anything is sent, so a refusal leaves both the terms and the funding at the
    // bank unchanged.
    if (!(await askUser(nls.confirm, format(nls.confirmCard, { amount })))) throw new FailedCall(0, undefined, undefined, "abort");
  }
  // If saving the terms fails, the funding isn't sent either.
  if (hasTerms(about)) await saveTerms(funding, about);
  // Empty if the card sent earlier is kept. The body then has the amount but no card details.
  const aanNumber = byCard && card.aanNumber.replace(/\D/g, "");
  const body = {
    fundingType,
    ...(hasTerms(about) && { tdRequirements: { simulationId: deposit.simulationId } }),
    ...(account && { selectedLinkedAccount: { id: account.id } }),
    ...(fundingType !== "LATER" && {
      savingsAccountConfiguration: { settlementMode: { txnAmount, ...(aanNumber && { cardDetails: { ...card, aanNumber } }) } },
    }),
  };
  await baseService.add({ url, body, repeatable: true }, about);
  // Reached only once the bank has accepted the request. After a failure the entered card is still
  // there for another try.
  if (!byCard) funding.held = "";
  else if (aanNumber) funding.held = masked(aanNumber);
  funding.heldFor = fundingType;
  funding.outdated = false;
  // Removes the full number and the security code from the app's state.
  funding.card = newCard();
}
