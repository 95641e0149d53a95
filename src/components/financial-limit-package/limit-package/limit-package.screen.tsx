/*
 * Creates, changes or copies a limit package and hands the result to the review screen, without
 * storing anything itself. The record from entered() holds what the user types, and the fields
 * write straight into it. The rows of transactions appear only once a currency is chosen and the
 * first possible day is known, because both restrict what a row may contain. On submit the rows
 * are checked, and for a saved package the user must also accept the warnings about periods
 * without limits. Only then does packageOf() build the package that goes to review.
 */
import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import { baselineOf } from "@/base-models/service/changes";
import { CurrencyField } from "@/components/financial-limits/create-limit/currency-field";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmDialog, InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { acceptStored } from "@/framework/elements/api/fields/held";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchLimitCatalogue, type KeptLimitPackage } from "@/records/limit-packages";
import { fetchFirstLimitDay } from "@/records/limits";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../limit-package.texts";
import { fetchPackage, onePackage, packageOptions } from "../packages";
import { missingTimes } from "./availability";
import { beginOn, entered, newRow, packageOf, type Row, rowEnd, scopes } from "./entered";
import { SavedTransactions, TransactionLimits } from "./transaction-limits";

const texts = nls.review_limit_package;

interface Params {
  /** `CLONE` makes a copy, which is saved under its own code. */
  action: "CREATE" | "EDIT" | "CLONE";
  /**
   * The package to change or copy. EDIT needs it, since its key is used to fetch the current state
   * again. Without it, entered() starts with empty fields and no rows.
   */
  data?: KeptLimitPackage;
}

const limitPackage = ({ params: { action, data }, dashboard }: ComponentParams<Params>) => {
  // Taken once, so that the filtering of ended rows, the checks and the package that is sent all
  // use the same day. Days are compared as strings, which works because ISO dates sort in order of
  // time.
  const today = getDate("ISO_DATE");
  // True only for EDIT. The rows of a clone don't get `saved`, so they can be edited and removed
  // like new ones.
  const isSaved = action === "EDIT";
  const record = entered(data, isSaved, today);
  if (isSaved) acceptStored(record, record, true);
  // Holds the texts of accepted warnings, so that submitting again on this screen doesn't repeat
  // them.
  const accepted = new Set<string>();
  return viewModel({
    isSaved,
    today,
    entered: record,
    catalogue: reading(fetchLimitCatalogue),
    firstDay: reading(async () => {
      // The copied rows are moved before the day is returned, and the rows are shown only after
      // that. If the first day is the 10th, a row from the 1st to the 5th would start on the 10th,
      // after its own end, so beginOn() drops it. A row from the 1st to the 20th stays and runs
      // from the 10th.
      const firstDay = await fetchFirstLimitDay();
      if (action === "CLONE") beginOn(record, firstDay);
      return firstDay;
    }),
    /** The warnings that the administrator still has to accept. */
    questions: [] as string[],
    /** The reason why a choice was cleared. Empty if none was. */
    duplicate: "",

    opened() {
      dashboard.cancelQuestion = cancelQuestions.limitPackage;
      // If this runs again with the catalogue loaded, neither reading is repeated.
      if (this.catalogue.value) return;
      this.catalogue.read();
      this.firstDay.read();
    },
    /** Clears the transactions, because limits of another currency don't fit. Asks first if any was chosen. */
    async beginAnew(currency: string, before: string) {
      // The old currency goes back before the question is asked, so that currency and rows still
      // match while the dialog is open and after a refusal. Rows without a target hold nothing
      // worth asking about.
      if (this.entered.rows.some(({ target }) => target)) {
        this.entered.currency = before;
        if (!(await askUser(texts.currency, texts.beginsAnew))) return;
      }
      // Currency and rows change together. This also gives a new package its first row, as
      // entered() creates it with none.
      Object.assign(this.entered, { currency, rows: [newRow(false)] });
    },
    /** Adds a row for a transaction or a group. It replaces the last row if that is still empty. */
    add(isGroup: boolean) {
      const { rows } = this.entered;
      // With rows A and an empty one, adding a group gives A and a group row. In an empty list
      // `at(-1)` is undefined, which isn't "", so the new row is simply appended.
      this.entered.rows = [...(rows.at(-1)?.target === "" ? rows.slice(0, -1) : rows), newRow(isGroup)];
    },
    remove(row: Row) {
      const { rows } = this.entered;
      // For a saved row this is a switch: a second call undoes the deletion. Its expiryDate isn't
      // touched, because rowEnd() works out the earlier end, so undoing brings the entered day
      // back. Of the other rows, one can't go if it's the last in the list.
      if (row.saved) row.isRemoved = !row.isRemoved;
      else if (rows.length > 1) this.entered.rows = rows.filter((other) => other !== row);
    },
    /** Clears the latest choice if another row limits the same transaction or group from the same day on, and says why. */
    refuseTwice(row: Row, chosen: "target" | "effectiveDate") {
      const { isGroup, target, effectiveDate } = row;
      // A transaction and a group may have the same ID, so the kind is compared too. The same
      // target with another start is allowed, which is how one period can follow another.
      const isSame = (other: Row) =>
        other !== row && other.isGroup === isGroup && other.target === target && other.effectiveDate === effectiveDate;
      if (!target || !effectiveDate || !this.entered.rows.some(isSame)) return;
      // Only the field that was just changed is cleared, so the rest of the row stays as entered.
      row[chosen] = "";
      this.duplicate = isGroup ? texts.duplicationErrorTransactionGroup : texts.duplicationError;
    },
    submit() {
      const { rows } = this.entered;
      // Each row needs a daily or a monthly limit. One with only a transaction or cooling limit is
      // refused.
      if (!rows.length || rows.some(({ limits }) => !limits.DAILY && !limits.MONTHLY)) return showMessages(null, [nls.cumulative_msg]);
      if (isSaved) {
        // An end is the first day without limits, so a period to the 10th followed by one from the
        // 10th leaves no gap, while one from the 15th does. Deleted rows count as ending tomorrow.
        const { gap, abruptEnd } = missingTimes(
          rows.map((row) => ({ target: row.target, from: row.effectiveDate, to: rowEnd(row, today) || undefined })),
        );
        // A check that finds nothing yields false, which the filter drops along with warnings
        // already accepted. The dialog shows the first remaining one.
        this.questions = [abruptEnd && texts.abruptEndDetected, gap && texts.gapDetected].filter(
          (question) => question !== false && !accepted.has(question),
        ) as string[];
      }
      // If questions are left, accept() continues to the review after the last one. Answering no
      // empties the list without accepting anything, so the next submit asks again.
      return this.questions.length ? undefined : this.review();
    },
    accept(question: string) {
      accepted.add(question);
      this.questions = this.questions.filter((other) => other !== question);
      if (!this.questions.length) this.review();
    },
    review() {
      // Only a change has an earlier state to compare with. The callback fetches the package anew
      // when it's called, so it can differ from the one this form was opened with.
      const baseline = isSaved ? baselineOf(data, async () => (await fetchPackage(data!.key.id)).found) : undefined;
      const sent = packageOf(this.entered, this.catalogue.value!, today);
      const onConflict = () => dashboard.loadComponent("review-limit-package", { action: "VIEW", id: data!.key.id });
      return dashboard.loadComponent("review-limit-package", { action, data: sent, baseline, onConflict });
    },
  });
};

/** The form for a package of limits that users are given together. */
export default screen(
  limitPackage,
  (vm) => (
    <Loaded reading={vm.catalogue}>
      {(catalogue) => (
        <FormPage sendsNothing submit={vm.isSaved ? nls.btns.update : nls.btns.save} onSubmit={vm.submit}>
          <FormSection>
            {vm.isSaved && <PendingApproval endpoint={[onePackage, { id: vm.entered.id }]} />}
            <TextField label={texts.limit_package_code} required maxLength={30} disabled={vm.isSaved} {...field(vm.entered, "id")} />
            <TextField label={texts.limit_package_desc} required maxLength={80} {...field(vm.entered, "description")} />
            <RadioField
              label={nls.search.access_point}
              options={scopes}
              disabled={vm.isSaved}
              {...field(vm.entered, "scope", () => (vm.entered.place = ""))}
            />
            {vm.entered.scope !== "GLOBAL" && (
              <SelectField
                label={vm.entered.scope === "GROUP" ? nls.search.access_point_group_search : nls.search.access_point_search}
                required
                disabled={vm.isSaved}
                options={packageOptions(vm.entered.scope === "GROUP" ? catalogue.touchPointGroups : catalogue.touchPoints)}
                {...field(vm.entered, "place")}
              />
            )}
            <CheckboxGroup
              label={texts.availableToRole}
              required
              options={packageOptions(catalogue.roles)}
              {...field(vm.entered, "roles")}
            />
            <CurrencyField disabled={vm.isSaved} {...field(vm.entered, "currency", vm.beginAnew)} />
          </FormSection>
          {vm.entered.currency && (
            <Loaded reading={vm.firstDay} needed>
              {(firstDay) => (
                <>
                  <h2>{nls.btns.TransNLimits}</h2>
                  {vm.isSaved && <SavedTransactions {...{ vm, catalogue, firstDay }} />}
                  {vm.entered.rows.map(
                    (row, at) =>
                      // biome-ignore lint/suspicious/noArrayIndexKey: a row has no ID before it's filled in
                      !row.saved && <TransactionLimits key={`${vm.entered.currency} ${at}`} {...{ vm, row, catalogue, firstDay }} />,
                  )}
                  <Group mt="md">
                    <Button variant="default" onClick={() => vm.add(false)}>
                      {nls.btns.addTrans}
                    </Button>
                    <Button variant="default" onClick={() => vm.add(true)}>
                      {nls.btns.addTransGroup}
                    </Button>
                  </Group>
                </>
              )}
            </Loaded>
          )}
          {vm.duplicate && (
            <InfoDialog title={texts.limitPackageError} onClose={() => (vm.duplicate = "")}>
              {vm.duplicate}
            </InfoDialog>
          )}
          {vm.questions[0] && (
            <ConfirmDialog
              key={vm.questions[0]}
              title={texts.limitAvailability}
              text={vm.questions[0]}
              onYes={() => vm.accept(vm.questions[0]!)}
              onNo={() => (vm.questions = [])}
              onClose={() => {}}
            />
          )}
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: nls.pageHeader },
);
