/*
 * Lets the applicant move balances from other cards to the new one. Transfers belong to the card's
 * account: reading stops early if there is no account, while saving opens one. `transfersOf` and
 * `transferRecords` convert between the bank's records and the form's answers. The fields also
 * receive the save function, to be run when transfers are dropped.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import { fetchCardAccountNumber, needCardAccount } from "../card-account/model";
import { type StepContext, step } from "../step";
import { limitsOf, type TransferAnswer, type Transfers, transferRecords, transfersOf } from "./transfer";
import { TransferFields, transferRows } from "./transfer-fields";

const url = "submissions/{submissionId}/creditCardApplications/balanceTransfer";

/**
 * Both requests take their identifiers from here. `submissionId` goes into the URL and the rest
 * into the query or body, so callers separate them. Without an offer, `offerId` is empty.
 */
const placeOf = ({ submissionId, application }: StepContext) => ({
  submissionId,
  facilityId: application.facilityId,
  offerId: application.offer?.offerId ?? "",
});

async function fetchTransfers(about: StepContext): Promise<Transfers | undefined> {
  const simulationId = await fetchCardAccountNumber(about);
  // No transfer can have been saved without an account, so there is no earlier answer to return.
  if (!simulationId) return undefined;
  const { submissionId, offerId, facilityId } = placeOf(about);
  const query = { offerId, facilityId, simulationId };
  const answer: TransferAnswer = await baseService.fetch({ url, query, optional: true }, { submissionId });
  return transfersOf(answer);
}

async function saveTransfers(transfers: Transfers, about: StepContext): Promise<void> {
  const { application } = about;
  const { submissionId, ...place } = placeOf(about);
  // This has to come before the update, whose body needs the ID. It may open the account with
  // default deliveries.
  const simulationId = await needCardAccount(about);
  const transferCards = transferRecords(transfers, application.currency);
  // The offer's code goes along only if at least one card is listed. After a no, an empty list is
  // sent with an empty code.
  const promoCode = transferCards.length ? limitsOf(application.offer?.terms).promoCode : "";
  const body = { promoCode, transferCards, simulationId, ...place };
  await baseService.update({ url, body }, { submissionId });
}

/**
 * Balances to transfer from other cards to the new one. They are in the application's currency, even if the card's account has another one.
 */
export default step({
  lists: { issuers: () => enumeration("cardIssuerNames") },
  initialValues: (): Transfers => ({ wanted: false, cards: [] }),
  read: fetchTransfers,
  fields: (transfers, about, { issuers }) => (
    <TransferFields
      transfers={transfers}
      terms={about.application.offer?.terms}
      currency={about.application.currency}
      issuers={issuers}
      onDrop={() => saveTransfers(transfers, about)}
    />
  ),
  save: saveTransfers,
  rows: (transfers, { issuers }, { application }) => transferRows(transfers, issuers, application.currency),
});
