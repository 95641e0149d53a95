/*
 * Opens an account for a savings goal, continuing from the category, product and possibly a
 * calculation chosen in earlier steps. begin turns these into editable state, and the fields
 * change that state. request then reduces it to plain values, on which the review, the sending and
 * the confirmation are all based. The picture stays a local file until the user confirms, and is
 * uploaded just before the goal is created.
 */
import { observable, observableRef } from "mobx";
import { format } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import type { Amount, Identifier } from "@/base-models/values";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { boundsOf, contributionOf, goalAmountError, nameOf, type PlannedGoal } from "../goal";
import { nls as common } from "../goals.texts";
import { ImageUpload } from "../image-upload";
import { createGoal } from "../model";
import { newPayout, payoutOf } from "../payout";
import { payoutRows } from "../payout-rows";
import { newStanding, standingOf, standingRows } from "../standing";
import { StandingFields } from "../standing-fields";
import { allowedTenure, type EnteredTenure, wholeTenure, wrongTenure } from "../tenure";
import { Contribution } from "./contribution";
import { maturityOf } from "./maturity";
import { nls } from "./texts";

const texts = nls.goal.account;

/** Returns the rows for the initial deposit, which the bank takes from an account when the goal is opened. */
const initialRows = ({
  initialDepositAmount,
  initialDepositAccount,
}: {
  /**
   * Null if nothing is deposited at first, and then there are no rows at all.
   */
  initialDepositAmount: Amount | null;
  /**
   * Present even without a deposit, because the form requires an account in any case.
   */
  initialDepositAccount: Identifier;
}) =>
  initialDepositAmount
    ? [
        { label: texts.summary.initial, value: initialDepositAmount, main: true },
        { label: texts.summary.from, value: initialDepositAccount, main: true },
      ]
    : [];

/**
 * Prefers the amounts of a calculation to the goal amount from the steps before; what neither
 * provides starts as null. The nested values are observed by reference, so MobX tracks their
 * replacement here but doesn't convert their contents, such as the chosen file.
 */
function begin({ product, goalAmount, calculated }: PlannedGoal) {
  // Without a calculation both parts are undefined, and are stored as null, which stands for an
  // empty field.
  const { year, month } = calculated?.tenure ?? {};
  return observable(
    {
      name: "",
      target: (calculated?.targetAmount.amount ?? goalAmount ?? null) as number | null,
      saved: (calculated?.initialDepositAmount.amount ?? null) as number | null,
      account: null as Account | null,
      tenure: { year: year ?? null, month: month ?? null } as EnteredTenure,
      wantsStanding: false,
      standing: newStanding(calculated?.frequency, calculated && contributionOf(calculated).amount),
      wantsPayout: false,
      payout: newPayout(),
      picture: null as File | null,
      currency: boundsOf(product).currency,
    },
    { account: observableRef, tenure: observableRef, standing: observableRef, payout: observableRef, picture: observableRef },
  );
}

/** Opens the account of a goal, with the entries from the steps before. */
export default flow({
  transactionName: texts.header,
  buttons: { review: texts.create },

  // The plan is kept unchanged next to the state made from it, because the fields and the request
  // still need its product and category.
  initialValues: ({ transferDTO }: { transferDTO: PlannedGoal }) => ({ planned: transferDTO, goal: begin(transferDTO) }),
  // The deposit may equal the target but not exceed it, and the remaining amount never drops below
  // 0: a target of 1,000 with 300 saved leaves 700, with 1,200 it shows 0 next to the error. The
  // name may use letters, combining marks and joiners of any script, so that names in scripts that
  // need these are accepted.
  fields: ({ planned, goal }) => {
    // If the steps before included a calculation, its tenure is fixed and the field for it is
    // disabled. The amounts can still be changed.
    const { product, calculated } = planned;
    const { currency } = goal;
    // Has no value while the tenure is incomplete or not allowed for the product. The standing
    // instruction then gets no end date for the goal.
    const tenure = allowedTenure(goal.tenure, product);
    return (
      <>
        <FormSection heading={texts.details} help={texts.help}>
          <Rows rows={[{ label: texts.category, value: nameOf(planned) }]} />
          <FieldRow>
            <TextField
              label={texts.name}
              required={texts.invalidName}
              maxLength={40}
              rule={(name) => !/^[\p{L}\p{M}\p{Join_C}\p{N} .,'’&-]+$/u.test(name) && texts.invalidName}
              {...field(goal, "name")}
            />
          </FieldRow>
          <FieldRow>
            <AmountInput
              label={texts.amount}
              required
              currency={currency}
              rule={(amount) => goalAmountError(product, amount!)}
              {...field(goal, "target")}
            />
            <PaymentAmountInput
              label={texts.saved}
              from={goal.account}
              currency={currency}
              min={0}
              help={texts.savedHelp}
              rule={(saved) => saved! > (goal.target ?? 0) && common.initialTooLarge}
              {...field(goal, "saved")}
            />
          </FieldRow>
          <AccountInput label={texts.initialAccount} required currency={currency} {...field(goal, "account")} />
          <Rows
            rows={[
              { label: texts.remaining, value: { currency, amount: Math.max(0, sumOf([goal.target, -(goal.saved ?? 0)], currency)) } },
            ]}
          />
          <TenureField
            label={texts.tenure}
            required={texts.noTenure}
            invalid={common.invalidTenure}
            parts={["years", "months"]}
            rule={(tenure) => wrongTenure(tenure, product)}
            disabled={!!calculated}
            {...field(goal, "tenure")}
          />
          <Contribution planned={planned} goal={goal} />
        </FormSection>
        <FormSection heading={texts.optionalStanding} help={texts.serious}>
          <CheckboxField label={texts.wantsStanding} {...field(goal, "wantsStanding")} />
          {goal.wantsStanding && <StandingFields standing={goal.standing} currency={currency} goalEnd={tenure && maturityOf(tenure)} />}
        </FormSection>
        <FormSection help={goal.wantsPayout ? undefined : texts.payout}>
          <CheckboxField label={texts.wantsPayout} {...field(goal, "wantsPayout")} />
          {goal.wantsPayout && <Component name="maturity-details" rootModel={goal.payout} />}
        </FormSection>
        <FormSection heading={texts.picture}>
          <ImageUpload
            label={texts.picture}
            wrongType={texts.wrongType}
            kept={planned.category.contentId?.value}
            {...field(goal, "picture")}
          />
        </FormSection>
      </>
    );
  },
  // Runs on valid entries only, as the target and the account are asserted to be there. A deposit
  // that is empty or 0 becomes null, which also removes its rows later. Without a standing
  // instruction payinDetails is null, but a payout is always sent: if the user doesn't choose one,
  // the money goes to the account that the deposit came from.
  request: ({ planned, goal }) => {
    const { category, subCategory, product } = planned;
    const { currency, saved, account } = goal;
    return {
      goalName: goal.name.trim(),
      categoryId: category.categoryId,
      subCategoryId: subCategory?.categoryId ?? null,
      productId: product.productId,
      targetAmount: { amount: goal.target!, currency },
      tenure: wholeTenure(goal.tenure),
      initialDepositAmount: saved ? { amount: saved, currency } : null,
      initialDepositAccount: account!.id,
      payinDetails: goal.wantsStanding ? standingOf(goal.standing, currency) : null,
      payoutDetails: goal.wantsPayout ? payoutOf(goal.payout) : { mode: "Self" as const, selfAccountId: account!.id },
      picture: goal.picture,
    };
  },
  // The request has only the category's ID, so its name is taken from the entries. They can be
  // absent, and the category then has no value.
  reviewData: (_, entered) => ({ category: entered && nameOf(entered.planned) }),
  // Reads the request rather than the form, so it shows what will be sent, such as the trimmed
  // name. The heading for the standing instruction appears only if there is one; that for the
  // payout always does.
  rows: (goal, { category }) => [
    ...initialRows(goal),
    { label: texts.summary.name, value: goal.goalName },
    { label: texts.category, value: category },
    { label: texts.summary.amount, value: goal.targetAmount },
    { label: texts.summary.maturityDate, value: maturityOf(goal.tenure) },
    { label: texts.picture, value: goal.picture?.name },
    ...(goal.payinDetails ? [{ heading: texts.standing }, ...standingRows(goal.payinDetails)] : []),
    { heading: texts.summary.payout },
    ...payoutRows(goal.payoutDetails),
  ],
  // Separates the file from the other values, because the bank gets only the ID of the uploaded
  // content.
  send: async ({ picture, ...goal }) => {
    // Has to finish first, since the goal refers to the content's ID. If the upload fails, the
    // goal isn't created. Without a picture nothing is uploaded and contentId is null.
    const content = picture && (await uploadOnce(picture));
    return createGoal({ ...goal, contentId: content && { value: content.contentId.value } });
  },
  followUps: [{ label: confirmTexts.confirm.actions.listGoals, opens: "list-goal" }],
  // Takes its values from the request, not from the bank's answer. The rest, called goal, still
  // includes the deposit and its account, which initialRows needs. Without a standing instruction
  // the last entry is null instead of a row.
  confirmation: (_, { targetAmount, tenure, payinDetails, ...goal }) => ({
    successMessage: texts.created,
    confirmScreenDetails: [
      ...initialRows(goal),
      { heading: texts.snapshot },
      { label: texts.goalAmount, value: targetAmount },
      { label: texts.achieveBy, value: maturityOf(tenure) },
      payinDetails && {
        label: format(texts.contributionOf, { frequency: common.frequencies[payinDetails.frequency] }),
        value: payinDetails.contributionAmount,
      },
    ],
  }),
});
