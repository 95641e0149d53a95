/*
 * Lists the customer's spends, narrowed by account, period, category and subcategory, and opens a
 * window in which one of them is recategorised or split. The choices are kept in the observable
 * "wanted", and a change to one of them ends in list(), which reads the rows with a copy of it.
 * Which window is shown depends on "open" alone: a row action sets it, and done() or close()
 * clears it. Accounts and categories are read separately from the rows, so the filter fields don't
 * wait for the list.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { accountText } from "@/framework/elements/api/accounts/account";
import { fetchAccountList } from "@/framework/elements/api/accounts/account-list";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchCategories } from "../categories";
import { periodQuery, periods, type SpendPeriod } from "../periods";
import { fetchSpends, takeInSpends } from "../spends";
import { all, type FilterCategory, filterCategories, partRows, queryOf, type SpendRow, ticked } from "./filter";
import { Recategorise } from "./recategorise";
import { Split } from "./split";
import { nls } from "./texts";

/**
 * Means that the account isn't restricted. It is turned into undefined before the criteria are
 * built.
 */
const everyAccount = "all";
/**
 * Means that the period isn't restricted. It must be sorted out before periodQuery, which only
 * gets a real SpendPeriod.
 */
const anyTime = "any";
/**
 * Means that the category isn't restricted. Unlike the other two, it is passed to queryOf and
 * partRows unchanged. It also hides the subcategory boxes.
 */
const anyCategory = "any";

/**
 * The current choices in the filter. The observable that holds them is shallow, so a change to
 * "subs" is only noticed when the array is replaced, not when it is modified in place.
 */
interface Wanted {
  account: string;
  period: SpendPeriod | typeof anyTime;
  category: string;
  /**
   * The ids of the ticked subcategories, together with the value "all" from the filter module when
   * that box is ticked. Empty as long as no category is chosen.
   */
  subs: string[];
}

/**
 * Puts the choice of all accounts before the demand deposit accounts, so it is there even if the
 * customer has none. The option values are the plain id strings that later go into the query.
 */
async function fetchAccountOptions() {
  const accounts = await fetchAccountList("demandDeposit");
  return [
    { value: everyAccount, label: nls.filter.allAccounts },
    ...accounts.map((account) => ({ value: account.id.value, label: accountText(account) })),
  ];
}

/**
 * Keeps the categories in two forms from one call: as they were fetched for the windows, and as
 * choices for the filter. Reading this again, as after a new category is added, therefore
 * refreshes both.
 */
async function fetchFilter() {
  const categories = await fetchCategories();
  return { categories, choices: filterCategories(categories) };
}

/**
 * The period comes from whoever opens the screen and is "last30" if none is given. It is only the
 * starting value; the user can change it afterwards.
 */
const transactionList = ({ params: { period = "last30" } }: ComponentParams<{ period?: SpendPeriod }>) =>
  viewModel({
    wanted: observable({ account: everyAccount, period, category: anyCategory, subs: [] } as Wanted, {}, { deep: false }),
    accounts: reading(fetchAccountOptions),
    filter: reading(fetchFilter),
    rows: reading(async ({ account, period, category, subs }: Wanted) => {
      // For example, account "all" with period "any" leaves both accountId and period undefined,
      // so only the category and its subcategories can narrow the query.
      const criteria = queryOf({
        accountId: account === everyAccount ? undefined : account,
        period: period === anyTime ? undefined : periodQuery(period),
        category,
        subs,
      });
      // The category and subcategories are applied to the result again, as a row can stand for a
      // single part of a split spend, and parts of one spend can differ in category.
      return partRows(await fetchSpends(criteria), { category, subs });
    }),
    /** The row that a window is about, and what the window does. Null if none is open. */
    open: null as { what: "recategorize" | "split"; row: SpendRow } | null,
    // The first two reads aren't awaited, so the filter fields load while the spends are taken in.
    // The list does wait for takeInSpends, and is therefore read only once that has finished.
    async opened() {
      this.accounts.read();
      this.filter.read();
      await takeInSpends();
      await this.list();
    },
    /** Ticks all subcategories of the chosen category. If the user unticks them all, everything is listed until one is ticked. */
    chooseCategory() {
      // A category with the subcategories "11" and "12" gives [all, "11", "12"]. The getter "subs"
      // depends on wanted.category, so the new category must already be stored when this runs.
      this.wanted.subs = this.wanted.category === anyCategory ? [] : [all, ...this.subs.map(({ categoryId }) => categoryId)];
      this.list();
    },
    // Is given to the checkbox group after the spread of field(), so it takes precedence over a
    // handler from there. The selection from before the click is passed to ticked() along with the
    // new one, since the box for all and the single boxes affect each other.
    chooseSubs(after: string[]) {
      const { wanted, subs } = this;
      wanted.subs = ticked(
        wanted.subs,
        after,
        subs.map(({ categoryId }) => categoryId),
      );
      this.list();
    },
    // Returns the promise of the read, so that opened() and done() can wait for the rows.
    list() {
      // The copy fixes the choices for this read. Later changes to the filter don't reach a
      // request that is already being prepared.
      return this.rows.read({ ...this.wanted });
    },
    // Derived from the chosen category on each access, so it can't get out of step with it. Empty
    // while the categories are still being read, and when no category is chosen.
    get subs(): FilterCategory["subcategoryList"] {
      return this.filter.value?.choices.find(({ categoryId }) => categoryId === this.wanted.category)?.subcategoryList ?? [];
    },
    close() {
      this.open = null;
    },
    // Runs when a window reports success, so "open" must still be set at this point.
    async done() {
      // Has to come before close(), which sets "open" to null. With "split" open, this shows
      // nls.split.successMsg.
      showMessages(null, [nls[this.open!.what].successMsg], "SUCCESS");
      this.close();
      await this.list();
    },
  });

/** The transactions of the customer's accounts, with their categories. */
export default screen(
  transactionList,
  (vm) => {
    const { wanted, subs, open } = vm;
    // The properties that both windows share. The categories are an empty list until the filter
    // has been read.
    const windows = { onDone: vm.done, onClose: vm.close, categories: vm.filter.value?.categories ?? [] };
    return (
      <>
        <FormSection>
          <SelectField label={nls.filter.account} required options={vm.accounts} {...field(wanted, "account", vm.list)} />
          <SelectField
            label={nls.filter.duration}
            required
            options={[{ value: anyTime, label: nls.filter.all }, ...periods]}
            {...field(wanted, "period", vm.list)}
          />
          <Loaded reading={vm.filter}>
            {({ choices }) => (
              <>
                <SelectField
                  label={nls.filter.category}
                  required
                  options={[
                    { value: anyCategory, label: nls.filter.all },
                    ...choices.map(({ categoryId, name }) => ({ value: categoryId, label: name })),
                  ]}
                  {...field(wanted, "category", vm.chooseCategory)}
                />
                {wanted.category !== anyCategory && (
                  <CheckboxGroup
                    label={nls.filter.subCategory}
                    options={[{ categoryId: all, name: nls.filter.all }, ...subs].map(({ categoryId, name }) => ({
                      value: categoryId,
                      label: name,
                    }))}
                    {...field(wanted, "subs")}
                    onChange={vm.chooseSubs}
                  />
                )}
              </>
            )}
          </Loaded>
        </FormSection>
        <PageSection>
          <Table<SpendRow>
            label={nls.transactions}
            rows={vm.rows}
            empty={nls.none}
            columns={[
              { key: "date", label: nls.columns.date, value: ({ spend }) => spend.valueDate },
              { key: "description", label: nls.columns.description, value: ({ spend }) => spend.transactionDescription },
              {
                key: "category",
                label: nls.columns.category,
                // A row without a part falls back to the spend itself, here and in the amount
                // column. For a spend of 100 with a part of 40, the row of that part shows 40 and
                // the category of the part.
                value: ({ spend, part = spend }) => [part.categoryName || nls.uncategorized, part.subcategoryName],
              },
              { key: "account", label: nls.columns.account, value: ({ spend }) => spend.accountId },
              { key: "amount", label: nls.columns.amount, value: ({ spend, part = spend }) => part.transactionAmount },
            ]}
            order={{ key: "date", descending: true }}
            actions={(row) =>
              (["recategorize", "split"] as const).map((what) => ({
                label: nls.categorizedTransaction[what],
                // The same word selects the label of the action, the window to show and later the
                // success message, so the three can't differ.
                onClick: () => {
                  vm.open = { what, row };
                },
              }))
            }
          />
        </PageSection>
        {open?.what === "recategorize" && <Recategorise row={open.row} onNewCategory={() => vm.filter.read()} {...windows} />}
        {open?.what === "split" && <Split spend={open.row.spend} {...windows} />}
      </>
    );
  },
  { heading: nls.title },
);
