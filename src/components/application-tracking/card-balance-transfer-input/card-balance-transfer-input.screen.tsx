/*
 * Lets the applicant enter balance transfers for a tracked application, reusing the fields, rows
 * and conversions of the origination step. `read` turns the bank's answer into entries with
 * `transfersOf`, and `save` turns them back with `transferRecords`.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import { type TransferAnswer, type Transfers, transferRecords, transfersOf } from "@/components/origination/card-balance-transfer/transfer";
import { TransferFields, transferRows } from "@/components/origination/card-balance-transfer/transfer-fields";
import { step } from "@/components/origination/step";
import { nls } from "./texts";

/**
 * Reading and saving share this address; `application.tracked` fills in both IDs.
 */
const url = "submissions/{submissionId}/applications/{applicationId}/balanceTransfer";

/** The step in which the applicant transfers balances from other cards to the new one. */
export default step({
  lists: { issuers: () => enumeration("cardIssuerNames") },
  initialValues: (): Transfers => ({ wanted: false, cards: [] }),
  async read({ application }) {
    const answer: TransferAnswer = await baseService.fetch({ url, optional: true }, application.tracked!);
    return transfersOf(answer);
  },
  fields: (transfers, { application }, { issuers }) => (
    <TransferFields
      transfers={transfers}
      terms={application.offer?.terms}
      currency={application.currency}
      issuers={issuers}
      issuerLabel={nls.cardIssuerName}
    />
  ),
  // The currency comes from the application, not from the entries: 75000 from Deccan Cards is sent
  // as amount 75000 with issuer DECCAN and currency INR.
  async save(transfers, { application }) {
    const body = { transferCards: transferRecords(transfers, application.currency) };
    await baseService.update({ url, body }, application.tracked!);
  },
  rows: (transfers, { issuers }, { application }) => transferRows(transfers, issuers, application.currency),
});
