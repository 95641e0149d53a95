/*
 * Lists the budgets with their use, and lets the customer create, change, renew and delete them.
 * `fetchUse` combines budgets, categories and spending into one reading, from which both the table
 * and the form take their data. The view model keeps that reading and the state of the form. Its
 * actions change a budget at the bank first and then read everything again, so the table isn't
 * patched locally.
 */
import { Box, Button, Text } from "@mantine/core";
import { reading, rowsFrom } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { screen, viewModel } from "@/framework/screen";
import { type BudgetUse, budgetOf, deleteBudget, fetchBudgets, monthlyOf, updateBudget, useOf } from "../budgets";
import { fetchCategories, fetchOwnCategories } from "../categories";
import { MovedByHand } from "../moved-by-hand";
import { fetchSums, type SpendSum, takeInSpends } from "../spends";
import { BudgetForm } from "./budget-form";
import { nls } from "./texts";

const texts = nls.budget;

/** Returns a key for the period of a budget. Budgets with the same period share their sums. */
const budgetPeriod = ({ startDate, endDate }: Pick<BudgetUse, "startDate" | "endDate">) => `${dayOf(startDate)} ${dayOf(endDate)}`;

/** True if the budget has ended. What is spent now doesn't count towards it. */
const hasEnded = ({ endDate }: Pick<BudgetUse, "endDate">): boolean => dayOf(endDate) < getDate("ISO_DATE");

/** Reads the budgets with what was spent in their periods. If the categories can't be read, only budgets with spending have a name. */
async function fetchUse() {
  // `takeInSpends` returns nothing that is used here, but it must finish before the sums are read
  // below. If it or `fetchBudgets` rejects, the whole reading fails. The other two have fallbacks,
  // as the list is still useful without them.
  const [budgets, categories, own] = await Promise.all([
    fetchBudgets(),
    unlessFailed(fetchCategories),
    unlessLate(fetchOwnCategories, []),
    takeInSpends(),
  ]);
  // Removes duplicates, so that ten budgets for the same month lead to one request for sums and
  // not ten.
  const periods = [...new Set(budgets.map(budgetPeriod))];
  const sumsOf = async (period: string) => {
    // Takes apart the key that `budgetPeriod` has joined with a space, so the two must change
    // together.
    const [startDate = "", endDate = ""] = period.split(" ");
    return [period, await fetchSums({ startDate, endDate })] as const;
  };
  const sums = new Map(await Promise.all(periods.map(sumsOf)));
  // Looks in the categories first, then in the sums, and falls back to a dash.
  const nameOf = (id: string, spent: readonly SpendSum[]) =>
    categories?.find(({ categoryId }) => categoryId === id)?.name ?? spent.find(({ categoryId }) => categoryId === id)?.categoryName ?? "-";
  return {
    budgets: budgets.map((budget) => {
      // There is an entry for each budget, because the map's keys come from these same budgets.
      const spent = sums.get(budgetPeriod(budget))!;
      // If the customer's own categories come too late, the list is empty and the hint about
      // moving payments by hand doesn't appear.
      const isOwn = own.some(({ categoryId }) => categoryId === budget.categoryId);
      return { ...useOf(budget, spent, nameOf(budget.categoryId, spent)), isOwn };
    }),
    /** The categories without a budget. Undefined if the categories couldn't be read. */
    categories: categories?.filter(({ categoryId }) => !budgets.some((budget) => budget.categoryId === categoryId)),
  };
}

/**
 * The view, the form and `updateBudget` receive methods of this object as bare functions, so
 * `this` must stay bound to the view model.
 */
const listBudget = () =>
  viewModel({
    use: reading(fetchUse),
    /** The budget that the form edits, or an empty record for a new one. Null if the form is closed. */
    open: null as { budget?: BudgetUse } | null,
    async create() {
      // The button is disabled until there is a value, so it can be relied on here. If only the
      // categories are missing, this reads everything again.
      if (!this.use.value!.categories) await this.use.read();
      // Taken only after the reading above, which may have replaced the value.
      const { categories } = this.use.value!;
      // The form opens if at least one category is free. If each category has a budget already, a
      // message says so instead.
      if (categories?.length) this.open = {};
      else if (categories) showMessages(null, [texts.msg], "INFO");
    },
    close() {
      this.open = null;
    },
    async showAnew() {
      // Closes the form before reading, because it holds a copy of the outdated budget and would
      // keep it.
      this.close();
      await this.use.read();
    },
    async saved() {
      // Must come before `showAnew`, which clears `open` and with it the difference between a new
      // and a changed budget.
      const { successMsg } = this.open?.budget ? texts.update : texts.create;
      showMessages(null, [successMsg], "SUCCESS");
      await this.showAnew();
    },
    /** Renews a budget for the current month, with one month's share of its amount. */
    async goOn(budget: BudgetUse) {
      const month = getDate("ISO_DATE").slice(0, 7);
      // First and last month are the same here. As the period is `Once`, `budgetOf` sends no
      // dates. A budget of 12,000 for three months goes on with 4,000.
      const entry = { categoryId: budget.categoryId, amount: monthlyOf(budget), periodicity: "Once", from: month, to: month } as const;
      // Changes the ended budget itself, so the category still has a single budget. If it was
      // changed elsewhere in the meantime, `showAnew` loads the current version.
      await updateBudget(budgetOf(entry, budget.amount.currency), budget, this.showAnew);
      showMessages(null, [texts.update.successMsg], "SUCCESS");
      await this.use.read();
    },
    async remove(budget: BudgetUse) {
      await deleteBudget(budget);
      showMessages(null, [texts.delete.successMsg], "SUCCESS");
      await this.use.read();
    },
  });

/** The customer's budgets by category, and what was spent of them. */
export default screen(
  listBudget,
  (vm) => {
    const { use, open } = vm;
    return (
      <PageSection
        heading={texts.list}
        caption={texts.help}
        aside={
          <Button disabled={!use.value} onClick={vm.create}>
            {texts.create.label}
          </Button>
        }
      >
        <Table<BudgetUse & { isOwn: boolean }>
          label={texts.list}
          rows={rowsFrom(use, ({ budgets }) => budgets)}
          empty={texts.none}
          columns={[
            { key: "categoryName", label: texts.category },
            {
              key: "period",
              label: texts.period,
              // The second entry is false for a budget that is still running. Its last day still
              // counts as running.
              value: (budget) => [
                format(texts.between, { from: formatDate(budget.startDate), to: formatDate(budget.endDate) }),
                hasEnded(budget) && texts.ended,
              ],
            },
            {
              key: "use",
              label: texts.use,
              // Exactly 100 % isn't over budget yet. The amount used is in whole units, so the
              // hint for own categories also stays while less than half a unit was spent.
              value: ({ amount, consumed, consumedAmount, isOwn }) => (
                <Box flex={1} ta="start">
                  <UtilisationBar
                    label={format(texts.consumedtitletooltip, { percent: consumed })}
                    used={{ ...amount, amount: consumedAmount }}
                    total={amount}
                    bands={[{ max: Math.round(amount.amount / 2), colour: "green" }, { colour: "red" }]}
                  />
                  {consumed > 100 && <StatusBadge kind="bad">{texts.exceeded}</StatusBadge>}
                  {isOwn && !consumedAmount && (
                    <Text size="sm">
                      <MovedByHand />
                    </Text>
                  )}
                </Box>
              ),
            },
          ]}
          actions={(budget) => [
            hasEnded(budget) && { label: texts.goOn, onClick: () => vm.goOn(budget) },
            {
              label: texts.update.label,
              onClick: () => {
                // A record with a budget makes the form edit it, whereas `create` sets an empty
                // one. The form copies the values, so cancelling leaves this row as it was.
                vm.open = { budget };
              },
            },
            {
              label: texts.delete.label,
              final: true,
              question: format(texts.delete.question, { category: budget.categoryName }),
              onClick: () => vm.remove(budget),
            },
          ]}
        />
        {open && (
          <BudgetForm
            budget={open.budget}
            categories={use.value!.categories ?? []}
            taken={use.value!.budgets.map(({ categoryName }) => categoryName)}
            onSaved={vm.saved}
            onOvertaken={vm.showAnew}
            onClose={vm.close}
          />
        )}
      </PageSection>
    );
  },
  { heading: texts.title, reads: "use" },
);
