/*
 * Shows the dialog in which a budget is created or changed. `begin` copies the budget into an
 * observable record, the fields edit that copy, and `budgetOf` turns it into the request on
 * saving. The budget passed in stays untouched and serves for comparison: `takeShare` takes the
 * original amount from it, and `updateBudget` its version. After a successful request the parent
 * is told through `onSaved`, and it's the parent that closes the form.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate, namesInText } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { Modal } from "@/framework/elements/api/display/modal";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import type { SpendCategory } from "@/records/personal-finance";
import { nls as generic } from "@/resources/nls/generic";
import { nls as menu } from "@/resources/nls/menu";
import { type BudgetEntry, type BudgetUse, budgetOf, createBudget, monthAfter, monthlyOf, updateBudget } from "../budgets";
import { MovedByHand } from "../moved-by-hand";
import { nls } from "./texts";

const texts = nls.budget;

/** The number of months to choose from. */
const monthsAhead = 36;

/**
 * Starts with the given month itself: from `2026-11` the 36 choices run to `2029-10`.
 */
function monthOptions(first: string) {
  return Array.from({ length: monthsAhead }, (_, count) => monthAfter(first, count)).map((month) => ({
    value: month,
    label: formatDate(`${month}-01`, "monthYearFormat"),
  }));
}

/**
 * A new budget starts without category and amount, for a single month. Only a budget for chosen
 * months takes `from` and `to` from its own dates. Otherwise they are this month and the next,
 * ready in case the customer switches to chosen months.
 */
function begin(budget?: BudgetUse): BudgetEntry {
  // Cuts the day off the ISO date, so `2026-11-05` becomes `2026-11`. This is also the form of the
  // values in the month lists, which the entries must match.
  const month = getDate("ISO_DATE").slice(0, 7);
  const isCustom = budget?.periodicity === "Custom";
  return {
    categoryId: budget?.categoryId ?? "",
    amount: budget?.amount.amount ?? null,
    periodicity: budget?.periodicity ?? "Once",
    from: isCustom ? dayOf(budget.startDate).slice(0, 7) : month,
    to: isCustom ? dayOf(budget.endDate).slice(0, 7) : monthAfter(month),
  };
}

interface Props {
  /** Missing for a new budget. */
  budget?: BudgetUse;
  /** The categories that have no budget yet. */
  categories: readonly SpendCategory[];
  /** The names of the categories that already have one. */
  taken: readonly string[];
  /**
   * Awaited after the request, so the submission lasts until the parent is done.
   */
  onSaved: () => unknown;
  /** Called if the budget was changed in another window in the meantime. */
  onOvertaken: () => unknown;
  /**
   * Called on cancelling as well as on closing the dialog. The entries are lost then, as they live
   * in the form's state.
   */
  onClose: () => void;
}

/** The form for a new budget, or for changing one. */
export const BudgetForm = observer(({ budget, categories, taken, onSaved, onOvertaken, onClose }: Props) => {
  // Created once for each mounted form. Later renderings with other props don't overwrite what the
  // customer has entered.
  const [entered] = useState(() => observable(begin(budget)));
  // Begins with the budget's first month if that is in the past, otherwise with the current one.
  // Without this, a running budget's first month would be missing from the choices. Months written
  // as year and month sort correctly as text, which the check of the last month relies on too.
  const [months] = useState(() => monthOptions([entered.from, getDate("ISO_DATE").slice(0, 7)].sort()[0]!));
  const currency = budget?.amount.currency ?? localCurrency();
  /**
   * If the customer changes a budget for several months to a single month, the amount becomes one month's share, and the whole amount again
   * after a change back. An amount that the customer has entered stays.
   */
  const takeShare = (periodicity: BudgetEntry["periodicity"]) => {
    // A new budget has no earlier amount to divide or restore.
    if (!budget) return;
    // With 12,000 for three months, `whole` is 12,000 and `share` is 4,000. Both come from the
    // stored budget, so switching back and forth adds no rounding errors.
    const [whole, share] = [budget.amount.amount, monthlyOf(budget)];
    // An amount that equals neither figure was typed by the customer and matches none of these
    // conditions.
    if (periodicity === "Once" && entered.amount === whole) entered.amount = share;
    if (periodicity === "Custom" && entered.amount === share) entered.amount = whole;
  };
  const save = async () => {
    // `budgetOf` takes it for granted that the amount isn't null, so the amount field has to stay
    // required.
    const sent = budgetOf(entered, currency);
    // If the request fails, the error leaves `save` here and `onSaved` isn't called, so no success
    // is reported.
    await (budget ? updateBudget(sent, budget, onOvertaken) : createBudget(sent));
    await onSaved();
  };
  return (
    <Modal title={budget ? texts.update.heading : texts.create.label} onClose={onClose}>
      <FormPage submit={generic.common.save} onSubmit={save} onCancel={onClose}>
        {budget ? (
          <Rows rows={[{ label: texts.category, value: budget.categoryName }]} />
        ) : (
          <SelectField
            label={texts.category}
            required
            help={
              <>
                {taken.length > 0 && format(texts.taken, { categories: namesInText(taken) })}{" "}
                {canOpen("manage-spend-categories") && (
                  <>
                    {texts.ownCategories}{" "}
                    <ScreenLink size="sm" to="manage-spend-categories">
                      {menu.menu.groups["manage-spend-categories"]}
                    </ScreenLink>
                    <br />
                    <MovedByHand />
                  </>
                )}
              </>
            }
            options={categories.map(({ categoryId, name }) => ({ value: categoryId, label: name }))}
            {...field(entered, "categoryId")}
          />
        )}
        <AmountInput
          label={texts.amount}
          required
          currency={currency}
          help={entered.periodicity === "Custom" ? texts.amountHelp : undefined}
          {...field(entered, "amount")}
        />
        <RadioField label={texts.periodicity} options={optionsOf(texts.periodicities)} {...field(entered, "periodicity", takeShare)} />
        {entered.periodicity === "Custom" && (
          <>
            <SelectField label={texts.from} required options={months} {...field(entered, "from")} />
            <SelectField
              label={texts.to}
              required
              options={months}
              rule={(to) => to < entered.from && texts.wrongEnd}
              {...field(entered, "to")}
            />
          </>
        )}
      </FormPage>
    </Modal>
  );
});
