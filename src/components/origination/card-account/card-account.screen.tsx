/*
 * Asks where a credit card and its PIN are sent and how statements arrive, and saves the answers
 * as the card's account. The step starts from the default deliveries, reads an existing account
 * through the model, and counts as complete only if something differs from those defaults. Other
 * steps share this account because they need its ID, so saving works with whichever account is
 * already open.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { AppliedCardAccount } from "@/records/applications";
import { branchOptions, fetchPlacedBranches } from "@/records/branches";
import { step } from "../step";
import { fetchCardAccount, fetchCardAccountNumber, newCardAccount, saveCardAccount } from "./model";
import { nls } from "./texts";

/**
 * The form and the review rows both run over this table, so card and PIN are treated alike. `mode`
 * and `branch` name members of the account, and `mode` is also the key of its own label in the
 * texts.
 */
const deliveries = [
  { mode: "cardDeliveryMode", branch: "cardDeliveryBranch", label: nls.cardDelBranch },
  { mode: "pinDeliveryMode", branch: "pinDeliveryBranch", label: nls.pinDelBranch },
] as const;

/**
 * True if any delivery option was changed. The account alone doesn't mean that the applicant was asked, as another step may have opened it.
 */
const isChosen = ({ simulationId, ...chosen }: AppliedCardAccount): boolean => {
  // The ID is set aside above because an open account has one and would always differ from the
  // empty default. With `HOME`, `HOME` and `ONLINE` the result is false; a PIN that goes to a
  // `BRANCH` makes it true.
  const usual = newCardAccount();
  return Object.entries(chosen).some(([name, value]) => value !== usual[name as keyof AppliedCardAccount]);
};

/** How a credit card, its PIN and its statements are delivered. */
export default step({
  lists: { branches: async () => branchOptions(await fetchPlacedBranches()) },
  initialValues: newCardAccount,
  read: fetchCardAccount,
  isComplete: isChosen,
  isProposal: true,
  optional: true,
  skips: true,
  // A branch is asked for only while its mode is `BRANCH`. One chosen earlier stays in the account
  // after a change back to `HOME`, but `saveCardAccount` then sends an empty branch instead.
  fields: (account, _, { branches }) => (
    <FormSection>
      {deliveries.map(({ mode, branch, label }) => [
        <RadioField key={mode} label={nls[mode]} options={optionsOf(nls.deliveryModes)} {...field(account, mode)} />,
        account[mode] === "BRANCH" && (
          <SelectField key={branch} label={label} options={branches} required={nls.selectBranch} {...field(account, branch)} />
        ),
      ])}
      <RadioField label={nls.statementDeliveryMode} options={optionsOf(nls.statementModes)} {...field(account, "statementDeliveryMode")} />
    </FormSection>
  ),
  async save(account, about) {
    // Another step may have opened the account since this one was read.
    const simulationId = account.simulationId || (await fetchCardAccountNumber(about)) || "";
    // With the ID kept here, the next save changes this account instead of opening another.
    account.simulationId = await saveCardAccount({ ...account, simulationId }, about);
  },
  rows: (account, { branches }) => [
    ...deliveries.flatMap(({ mode, branch, label }) => [
      { label: nls[mode], value: nls.deliveryModes[account[mode]] },
      account[mode] === "BRANCH" && { label, value: account[branch], options: branches },
    ]),
    { label: nls.statementDeliveryMode, value: nls.statementModes[account.statementDeliveryMode] },
  ],
});
