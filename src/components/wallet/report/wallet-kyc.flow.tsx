/*
 * Lets staff change the KYC status and comments of a single wallet. The wallet passed in serves to
 * find the present one, whose values fill the observable that the fields edit. `request` wraps the
 * edited values in a list of one, and `before` builds the same structure from the wallet as it's
 * listed, so that `rows` can present old and new values alike.
 */
import { observable } from "mobx";
import { format } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { ListedWallet } from "@/records/wallets";
import { nls as generic } from "@/resources/nls/generic";
import { type KycUpdate, type KycUpdates, kycUpdate, reports, updateKyc } from "./model";
import { nls } from "./texts";

const statuses = optionsOf(nls.statuses);

/** Reads the wallet as it's listed now. Undefined if it no longer is. */
async function fetchPresent({ emailId = "", walletId }: Pick<ListedWallet, "emailId" | "walletId">): Promise<ListedWallet | undefined> {
  // The criteria have no wallet ID, so the email narrows the list and the ID then picks the wallet
  // from it.
  const found = await reports.kyc({ emailId, mobileNumber: "", status: "", transactionType: "", fromDate: "", toDate: "" });
  return found.find((one) => one.walletId === walletId);
}

/** Changes the KYC status of a wallet's holder. */
export default flow({
  transactionName: nls.kycManagement,
  read:
    ({ wallet }: { wallet: ListedWallet }) =>
    async () => ({ wallet: await fetchPresent(wallet) }),
  // Missing comments become an empty text, but a missing status stays undefined, so that the user
  // has to choose one or leave it unset knowingly.
  initialValues: ({ wallet: { walletId, emailId, kycStatus, kycComments = "" } }: { wallet: ListedWallet }) =>
    observable({ walletId, emailId, kycStatus, kycComments }),
  allowsMissing: true,
  endpoint: ({ walletId }) => [{ ...kycUpdate, query: { walletId } }],
  fields: (update, { wallet }) => (
    <FormSection>
      <ReadOnly label={nls.name} value={format(generic.common.name, wallet)} />
      <ReadOnly label={nls.email} value={update.emailId} />
      <SelectField label={nls.kycStatus} required options={statuses} {...field(update, "kycStatus")} />
      <CommentBox label={nls.comments} {...field(update, "kycComments")} />
    </FormSection>
  ),
  request: ({ walletId, emailId, kycStatus, kycComments }): KycUpdates => ({
    updatedWallets: [{ walletId, emailId, kycStatus, kycComments }],
  }),
  // Only the status and the comments are replaced, as the user can't edit the rest. If the new
  // status is COM and the listed one is still pending, the approver sees Pending next to
  // Completed. A wallet that's no longer listed gives undefined, hence no old values.
  before: async ({ updatedWallets: [update] }) => {
    const wallet = await fetchPresent(update);
    return wallet && { updatedWallets: [{ ...update, kycStatus: wallet.kycStatus, kycComments: wallet.kycComments ?? "" }] as [KycUpdate] };
  },
  rows: ({ updatedWallets: [{ emailId, kycStatus, kycComments }] }) => [
    { label: nls.email, value: emailId },
    { label: nls.kycStatus, value: kycStatus, options: statuses },
    { label: nls.comments, value: kycComments },
  ],
  send: updateKyc,
});
