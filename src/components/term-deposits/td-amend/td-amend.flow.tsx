/*
 * Lets a customer pick a deposit, enter a new maturity instruction, review it and send it. The
 * entries are turned into a `DepositAmendment` by `request`, and that amendment is what the
 * review, the rows and `send` work with. The instruction in force isn't part of it, so
 * `reviewData` reads that separately and hands it to the rows.
 */
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { HideSubmit } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { amendTD, type Deposit, type DepositAmendment, fetchDeposit, oneDeposit } from "@/records/deposits";
import { isRunning } from "../deposit-choice";
import { nls as table } from "../deposit-table.texts";
import { depositFollowUps } from "../follow-ups";
import { maturityInstructions, maturityRequest, maturityRows, newMaturity } from "../maturity";
import { MaturityFields } from "../maturity-fields";
import { newPayout } from "../payout";
import { PresentPayouts } from "../present-payouts";
import { nls } from "./texts";

const texts = nls.amendTD;

/**
 * `id` and `module` are taken out first, so that what is left is just the maturity that
 * `maturityRows` expects. Both instructions are codes, and the module decides which labels they
 * can have.
 */
const rows = ({ id, module, ...maturity }: DepositAmendment, { existing }: { existing?: string }) => [
  { label: table.tdAccountNumber, value: id },
  { label: texts.existingMaturityInstruction, value: existing, options: maturityInstructions(module) },
  ...maturityRows(maturity, module),
];

/** Changes what happens to a term deposit when it matures. */
export default flow({
  transactionName: texts.editMaturityDetails,
  banner: nls.reviewHeader,
  // The payout starts with an empty type, so the customer has to choose one. Without the argument,
  // `newPayout` would start with "O", an own account.
  initialValues: ({ id }: AccountParams) => ({ id, deposit: null as Deposit | null, maturity: newMaturity(newPayout("")) }),
  async reviewData({ id }: DepositAmendment) {
    // Reads the deposit by the id in the amendment, which is the deposit chosen in the form and
    // not necessarily the one the page was opened with.
    const { termDepositDetails } = await fetchDeposit(id.value);
    return { existing: termDepositDetails.rollOverType };
  },
  rows,
  confirmRows: rows, // without the details, which would show the new payouts as the current ones
  details: ({ id, module }) => <PresentPayouts id={id} module={module} />,
  send: (sent) => amendTD(sent.id, sent),
  messages: { ...nls.confirmationMsg, AUTO_AUTH: texts.transactionMessage },
  confirmation: { eReceiptRequired: true },
  followUps: ({ id }) => depositFollowUps(id),
  // Gives null until a deposit is chosen, as there is no account id to ask for before that.
  endpoint: ({ deposit }) => deposit && [oneDeposit, { accountId: deposit.id.value }],
  // The present payouts appear once a deposit is chosen. Until then the maturity inputs get no
  // module and an empty currency. The submit button stays hidden as long as no `rollOverType` is
  // chosen.
  fields: (entered) => (
    <>
      <FormSection>
        <AccountInput<Deposit>
          label={texts.selectAccount}
          required
          customURL="deposit?module=CON&module=ISL"
          taskCode="TD_N_ATD"
          parser={({ accounts }: { accounts: Deposit[] }) => accounts.filter(isRunning)}
          preselected={entered.id}
          {...field(entered, "deposit")}
        />
      </FormSection>
      {entered.deposit && <PresentPayouts {...entered.deposit} />}
      <FormSection>
        <MaturityFields maturity={entered.maturity} module={entered.deposit?.module} currency={entered.deposit?.currencyCode ?? ""} />
        {!entered.maturity.rollOverType && <HideSubmit />}
      </FormSection>
    </>
  ),
  // Needs a chosen deposit and throws if it is null. The id, module and currency come from that
  // deposit, because the `id` in the entries only preselects one.
  request: ({ deposit, maturity }): DepositAmendment | Promise<DepositAmendment> => ({
    id: deposit!.id,
    module: deposit!.module,
    ...maturityRequest(maturity, deposit!.currencyCode),
  }),
});
