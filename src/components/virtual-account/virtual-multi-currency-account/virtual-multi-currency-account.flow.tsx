/*
 * Defines one maintenance flow to create, view, change, review and delete a group of real
 * accounts. Without an accountGroupId the form starts from empty values marked isNew; with one,
 * readGroup fetches the stored group and flattens it for editing. sentOf reduces the edited group
 * to the request, and saveGroup sends it. isNew decides along the way which banner, call and
 * success message apply.
 */
import { observer } from "mobx-react-lite";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { VirtualAccountGroup } from "@/records/virtual-accounts";
import { nls as generic } from "@/resources/nls/generic";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { fetchRealAccounts } from "../accounts";
import { deleteGroup, fetchGroup, oneGroup, saveGroup } from "../groups";
import { overviewBy } from "../overview";
import { unknownAccount } from "../real-account-text";
import { nls as groups } from "../virtual-multi-currency-account-search.texts";
import { type EditedGroup, GroupFields } from "./group-fields";
import { nls } from "./texts";

/**
 * Turns a stored group into an editable one. Each realAccountNo arrives as an object and is
 * replaced by its value, because the form and the request work with plain strings. isNew stays
 * unset, which marks the group as existing.
 */
async function readGroup(accountGroupId: string): Promise<EditedGroup> {
  const group = await fetchGroup(accountGroupId);
  return { ...group, accounts: group.accounts.map(({ currency, realAccountNo }) => ({ currency, realAccountNo: realAccountNo.value })) };
}

/**
 * Leaves out isNew, recordStat and creationDate, which only the pages use. A new form field
 * reaches the request only if it is added here too.
 */
const sentOf = ({ accountGroupId, accountGroupName, defaultCurrency, accounts }: EditedGroup): VirtualAccountGroup => ({
  accountGroupId,
  accountGroupName,
  defaultCurrency,
  accounts,
});

/** The accounts of a group, with their balances. */
const Accounts = observer(({ group }: { group: VirtualAccountGroup }) => {
  // As long as the reading has no value, the rows still appear: find is skipped and the account
  // column shows unknownAccount with the bare number. The same happens for an account that isn't
  // in the list.
  const real = useReading(() => fetchRealAccounts()).value;
  return (
    <PageSection heading={groups.balanceDetails}>
      <Table
        label={groups.balanceDetails}
        rows={group.accounts.map(({ currency, realAccountNo }) => ({
          currency,
          number: realAccountNo,
          account: real?.find((account) => account.realAccountNo.value === realAccountNo),
        }))}
        columns={[
          { key: "currency", label: groups.currency },
          {
            key: "account",
            label: nls.selectAccount,
            value: ({ account, number }) => (account ? [account.realAccountNo, account.accountName] : unknownAccount(number)),
          },
          { key: "amount", label: groups.amount, value: ({ account }) => account?.availableBalance },
        ]}
      />
    </PageSection>
  );
});

/** A virtual multi-currency account, which is a group of real accounts under one virtual number. */
export default maintenance({
  buttons: { review: generic.common.submit, confirm: reviewed.confirm },
  // A closed group gets undefined for EDIT, so the heading for changes exists only for other
  // groups.
  headings: ({ recordStat }: EditedGroup) => ({
    CREATE: nls.creation,
    EDIT: recordStat === "closed" ? undefined : nls.modification,
    VIEW: groups.title,
  }),
  request: sentOf,
  // The request lacks recordStat and creationDate, so the review takes them from a group that is
  // already there, or reads it again. A creation has no stored record and skips the read. The rows
  // use held with ?. and so also work without it.
  reviewData: async ({ accountGroupId }, group, facts) => ({
    held: group ?? (facts?.isNew ? undefined : await unlessFailed(() => readGroup(accountGroupId))),
  }),
  banner: (_, { isNew }) => (isNew ? nls.reviewBannerMessage : nls.reviewBannerUpdateMessage),
  // Without an id this returns the undefined id instead of a function, so there is nothing to read
  // and initialValues apply.
  read: ({ accountGroupId }: { accountGroupId?: string }) => accountGroupId && (() => readGroup(accountGroupId)),
  initialValues: (): EditedGroup => ({ accountGroupId: "", accountGroupName: "", defaultCurrency: "", accounts: [], isNew: true }),
  isNew: ({ isNew }) => !!isNew,
  endpoint: ({ accountGroupId }) => [oneGroup, { accountGroupId }],
  fields: (group) => <GroupFields group={group} />,
  rows: (group, { held }) => [
    { label: groups.virtualMCA, value: group.accountGroupId },
    { label: groups.virtualMCADesc, value: group.accountGroupName },
    { label: groups.status, value: held?.recordStat, options: optionsOf(groups, ["active", "closed"]) },
    { label: groups.creationDate, value: held?.creationDate },
    { label: groups.defaultCurrency, value: group.defaultCurrency },
  ],
  details: (group) => <Accounts group={group} />,
  // Deletion needs both an active group and permission from canOpen; otherwise the entry is false.
  actions: ({ accountGroupId, recordStat }) => [
    recordStat === "active" &&
      canOpen("virtual-multi-currency-account") && {
        label: groups.delete,
        heading: groups.deleteConfirm,
        final: true,
        question: groups.askForDelete,
        transactionName: groups.deleteConfirm,
        confirmation: { successMessage: groups.confirmScreenDeleteMessage },
        followUps: [overviewBy(nls.goToOverview)],
        onClick: () => deleteGroup(accountGroupId, groups.deleteRemarks),
      },
  ],
  // isNew comes from the second argument, because sentOf has removed it from the group.
  send: (group, { isNew }) => saveGroup(group, !!isNew),
  confirmation: (_, __, { isNew }) => ({ successMessage: isNew ? nls.successCreateMessage : nls.successUpdateMessage }),
  followUps: [{ label: nls.multiCurrencyAccountCardText, opens: "virtual-multi-currency-account" }, overviewBy(nls.goToOverview)],
});
