import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { fetchAccountList, fetchAccountsUnlessLate } from "@/framework/elements/api/accounts/account-list";
import { onlineTransfer } from "@/framework/elements/api/accounts/online-transfer";
import { HideSubmit } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { statesOf } from "@/framework/elements/api/places/state-name";
import type { Account } from "@/records/accounts";
import { branchOptions, fetchBranches, fetchCities, findBranch } from "@/records/branches";
import { nls } from "./texts";

const { transferCASA: labels, messages } = nls;
const accountTypes: Record<string, string> = nls.accountTypes;

const changeBranch = (move: Move): Promise<Answer> =>
  baseService.add({ url: "transferSA", version: "cz/v1", dedupeKey: [move.accountId.value], body: move });

interface Move {
  accountId: Identifier;
  branchCode: string;
}

/** Returns the account's type and current branch, and the name and address of the new branch. */
async function namesOf({ accountId, branchCode }: Move) {
  const accounts = await fetchAccountsUnlessLate();
  const { ddaAccountType = "", branchCode: present = "" } = accounts.find(({ id }) => id.value === accountId.value) ?? {};
  const [from, to] = await Promise.all([findBranch(present), findBranch(branchCode)]);
  const address = to?.branchAddress?.postalAddress;
  await statesOf(address?.country);
  return {
    ddaAccountType,
    from: [present, from?.branchName],
    to: to?.branchName,
    address,
  };
}

/** Hides the submit button if the customer has no account that can be transferred online. */
const UnlessMovable = observer(() => {
  const accounts = useReading(() => fetchAccountList("demandDeposit", undefined, onlineTransfer.parser));
  return accounts.value?.length === 0 && <HideSubmit />;
});

/** Moves an account to another branch. */
export default flow({
  heading: labels.heading,
  transactionName: labels.cardHeading,
  banner: labels.reviewHeaderMsg,
  buttons: { review: labels.next, confirm: labels.confirm },
  confirmation: { successMessage: labels.confirmInfo, pending: true },

  initialValues: () => {
    const place = observable({ city: "", branchCode: "" });
    const choices = dependentOptions(place, {
      city: fetchCities,
      branchCode: async ({ city }) => branchOptions(await fetchBranches(city)),
    });
    return { account: null as Account | null, place, choices };
  },
  fields: (entered) => (
    <FormSection help={labels.confirmInfo}>
      <UnlessMovable />
      <AccountInput label={labels.selectAccount} required {...onlineTransfer} {...field(entered, "account")} />
      <SelectField label={labels.city} required={messages.selectCity} {...entered.choices.field("city")} />
      <SelectField
        label={labels.branch}
        required={messages.selectBranch}
        rule={(code) => code === entered.account?.branchCode && messages.branch}
        {...entered.choices.field("branchCode")}
      />
    </FormSection>
  ),
  request: ({ account, place: { branchCode } }): Move => ({ accountId: account!.id, branchCode }),
  reviewData: namesOf,
  rows: ({ accountId, branchCode }, { ddaAccountType, from, to, address }) => [
    { label: labels.accountNumber, value: accountId },
    { label: labels.accountType, value: accountTypes[ddaAccountType] ?? ddaAccountType },
    { label: nls.address.branch, value: from },
    { heading: labels.accTransferTo },
    { label: labels.city, value: address?.city },
    { label: labels.branch, value: [branchCode, to, ...addressLines(address ?? {})] },
  ],
  send: changeBranch,
});
