/*
 * Describes to `maintenance` how a virtual account is shown, created, changed and deleted. With a
 * number in the parameters the record comes from `readAccount`, otherwise from `initialValues`.
 * `AccountFields` edits it, and `sentOf` reduces it to what the request contains. As the request
 * lacks the name of the entity and the details of the stored account, `reviewData` fetches them
 * for `rows`.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { optionsOf } from "@/framework/elements/api/display/options";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { VirtualAccount } from "@/records/virtual-accounts";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { deleteVirtualAccount, fetchVirtualAccount, oneAccount, saveVirtualAccount, virtualBalanceOf } from "../accounts";
import { fetchEntity } from "../entities";
import { products } from "../products";
import { RealAccountText } from "../real-account-text";
import { nls } from "../virtual-account-search.texts";
import { nls as statement } from "../virtual-account-statement/texts";
import { nls as details } from "../virtual-entity-identification-details.texts";
import { nls as entities } from "../virtual-entity-search.texts";
import { AccountFields, type EditedAccount, frequencies } from "./account-fields";

async function readAccount(virtualAccountNo: string): Promise<EditedAccount> {
  const account = await fetchVirtualAccount(virtualAccountNo);
  // The stored account has an object for its real account, but the form's options are identified
  // by the plain number, so only `value` is kept. An account without a real account gets an empty
  // string, which `rows` shows as unmapped.
  return { ...account, realAccountNo: account.realAccountNo?.value ?? "" };
}

/**
 * Names each field to send, so that the status, balance, structure code and other details for
 * display stay out of the request. A new field in the form reaches the bank only if it's added
 * here too.
 */
const sentOf = (account: EditedAccount): VirtualAccount => {
  const { virtualAccountNo, virtualAccountName, virtualEntityId, currency, product, frequency, realAccountNo } = account;
  return { virtualAccountNo, virtualAccountName, virtualEntityId, currency, product, frequency, realAccountNo };
};

export default maintenance({
  buttons: { confirm: reviewed.confirm },
  // A closed account has no heading for EDIT, in line with the actions below, which don't offer to
  // delete it.
  headings: ({ status }: EditedAccount) => ({
    CREATE: nls.creation,
    EDIT: status === "closed" ? undefined : nls.modification,
    VIEW: nls.title,
  }),
  // Returns a function, so nothing is fetched until it's called. Without a number the result is
  // falsy, and there is nothing to read.
  read: ({ virtualAccountNo }: { virtualAccountNo?: string }) => virtualAccountNo && (() => readAccount(virtualAccountNo)),
  initialValues: (): EditedAccount => ({
    virtualAccountNo: "",
    virtualAccountName: "",
    virtualEntityId: "",
    currency: "",
    product: "" as VirtualAccount["product"],
    frequency: "monthly",
    realAccountNo: "",
    isNew: true,
  }),
  isNew: ({ isNew }) => !!isNew,
  request: sentOf,
  async reviewData({ virtualAccountNo, virtualEntityId }, account, facts) {
    // The two reads don't depend on each other and run together. An account that was passed in is
    // used as it is, and a new one has nothing stored to fetch; in other cases the stored one is
    // read. Either result can be undefined, which `rows` allows for by leaving the values
    // concerned undefined.
    const [entity, held] = await Promise.all([
      unlessFailed(() => fetchEntity(virtualEntityId)),
      account ?? (facts?.isNew ? undefined : unlessFailed(() => readAccount(virtualAccountNo))),
    ]);
    return { entity, held };
  },
  endpoint: ({ virtualAccountNo }) => [oneAccount, { virtualAccountNo }],
  fields: (account) => <AccountFields account={account} />,
  // The entered values come from `account`, and those that only the bank knows from `held`. The
  // balance is compared with undefined instead of being tested for truth, so a balance of 0 is
  // still displayed.
  rows: (account, { entity, held }) => [
    { heading: nls.entityInformation },
    { label: nls.searchEntityName, value: entity?.virtualEntityName },
    { label: nls.searchEntityID, value: account.virtualEntityId },
    { label: nls.entityType, value: entity && entities[entity.entityType] },
    { heading: nls.otherDetails },
    { label: nls.searchAccountNumber, value: account.virtualAccountNo },
    { label: nls.searchAccountName, value: account.virtualAccountName },
    { label: nls.currency, value: account.currency },
    { label: nls.product, value: account.product, options: products },
    { label: nls.status, value: held?.status, options: optionsOf(nls, ["open", "active", "closed"]) },
    { label: nls.creationDate, value: held?.creationDate },
    {
      label: nls.availableBalance,
      value: held?.availableBal !== undefined && virtualBalanceOf({ availableBal: held.availableBal, currency: account.currency }),
      main: false,
    },
    { heading: nls.virtaulAccountLinkage },
    { label: nls.realAccNum, value: account.realAccountNo ? <RealAccountText number={account.realAccountNo} /> : nls.unmappedVirtualAcc },
    { label: nls.StructureCode, value: held?.structureCode },
    { heading: nls.preferences },
    { label: details.frequency, value: account.frequency, options: frequencies },
  ],
  // The statement is offered for closed accounts too. Deleting requires an account that isn't
  // closed, and that `canOpen` allows `virtual-account`.
  actions: ({ virtualAccountNo, virtualAccountName, status }, dashboard) => [
    {
      label: statement.title,
      onClick: () => {
        dashboard.loadComponent("virtual-account-statement", { virtualAccountNo });
      },
    },
    status !== "closed" &&
      canOpen("virtual-account") && {
        label: nls.delete,
        final: true,
        question: nls.askForDelete,
        transactionName: nls.deletion,
        confirmation: {
          confirmScreenDetails: [
            { label: nls.searchAccountNumber, value: virtualAccountNo },
            { label: nls.searchAccountName, value: virtualAccountName },
          ],
        },
        onClick: () => deleteVirtualAccount(virtualAccountNo),
      },
  ],
  // The record made by `sentOf` doesn't contain `isNew`, so the choice between creating and
  // changing comes from the second argument.
  send: (account, { isNew }) => saveVirtualAccount(account, !!isNew),
});
