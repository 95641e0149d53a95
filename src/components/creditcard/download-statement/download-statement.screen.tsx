/*
 * Lets the user pick a period for one credit card, lists the statements found for it and offers
 * them as a PDF. The card comes from the root model. The form fills the year and month, the search
 * stores its list together with that period, and the results and the download read only what was
 * stored. A search therefore has to succeed before anything can be downloaded.
 */
import { getDate } from "@/base-models/dates";
import { calendarNames } from "@/base-models/formatters";
import { baseService, fetchList } from "@/base-models/service-base";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Results } from "@/framework/elements/api/calls/results";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as links } from "../card-links.texts";
import { nls as statement } from "../card-statement/texts";
import type { CardStatement } from "../card-statement/view-model";
import { nls } from "../electronic-statement.texts";

const { eStatement: labels } = nls;

interface Statement {
  statementNo: string;
  fromDate: string;
  toDate: string;
}

/**
 * Counts from 0, so a test for a missing month has to compare with null: 0 is a real choice.
 */
type Month = number | "all";

/**
 * The period goes into the query as it was chosen, so "all" is sent as that word in place of a
 * number.
 */
const fetchEstatementsList = (cardId: string, statementMonth: Month, statementYear: number): Promise<readonly Statement[]> =>
  fetchList("statementDetails", { url: "accounts/cards/credit/{cardId}/statements", query: { statementMonth, statementYear } }, { cardId });

/**
 * Takes the same period as the list and no statement number, so one call covers the whole period.
 */
const getpdf = (cardId: string, statementMonth: Month, statementYear: number) =>
  baseService.downloadFile(
    { url: "accounts/cards/credit/{cardId}/statements/download", query: { statementMonth, statementYear, media: "application/pdf" } },
    { cardId },
  );

/** Returns the current year and the previous one, as options. */
const years = () => [0, 1].map((back) => getDate().getFullYear() - back).map((value) => ({ value, label: String(value) }));

const months = () => {
  // The value is the name's position in the list: the first name gets 0 and the twelfth gets 11.
  const named = calendarNames("monthsShort").map((label, month) => ({ value: month as Month, label }));
  return [{ value: "all" as Month, label: labels.allMonths }, ...named];
};

/**
 * The root model must already hold a card when this screen opens. Its id is read once here and
 * serves both calls.
 */
const downloadStatement = ({ rootModel }: ComponentParams<object, CardStatement>) => {
  const { cardObject } = rootModel;
  const cardId = cardObject!.id.value;
  return viewModel({
    card: cardObject!,
    years: years(),
    months: months(),
    year: null as number | null,
    month: null as Month | null,
    /**
     * The statements that were found, with the period of the search, as the fields may have changed since. They stay until another search
     * succeeds.
     */
    found: undefined as { statements: readonly Statement[]; month: Month; year: number } | undefined,
    async fetchEstatement() {
      // Copied before the wait, so a change to the fields during the request can't alter the
      // period that is stored. The assertions rely on both fields being required in the form.
      const [month, year] = [this.month!, this.year!];
      // List and period are replaced in one assignment after the wait, so they belong together. A
      // failed request skips it.
      this.found = { statements: await fetchEstatementsList(cardId, month, year), month, year };
    },
    getpdf() {
      // The button is shown only when a search has found statements, so this is set. After a
      // search for month 2, choosing 5 without searching still downloads 2.
      const { month, year } = this.found!;
      // The bare name means the function at the top, not this method.
      return getpdf(cardId, month, year);
    },
  });
};

/** Finds the monthly statements that the bank has created, and downloads them. */
export default screen(
  downloadStatement,
  (vm) => (
    <>
      <FormPage losesNothing submit={labels.search} onSubmit={vm.fetchEstatement}>
        <FormSection help={labels.selectNote}>
          <ReadOnly label={links.card.cardNumber} value={vm.card.id} />
          <SelectField label={labels.year} required options={vm.years} {...field(vm, "year")} />
          <SelectField label={labels.month} required options={vm.months} {...field(vm, "month")} />
        </FormSection>
      </FormPage>
      <Results reading={{ value: vm.found, busy: false, failed: false }}>
        <h2>{labels.searchResult}</h2>
        <h3>{labels.tableHeading}</h3>
        <Table
          label={labels.tableName}
          rows={vm.found?.statements}
          columns={[
            { key: "statementNo", label: labels.statementNo },
            { key: "fromDate", label: labels.fromDate },
            { key: "toDate", label: labels.toDate },
          ]}
        />
        {!!vm.found?.statements.length && (
          <CallButton mt="md" variant="default" onClick={vm.getpdf}>
            {labels.download} {labels.typePDF}
          </CallButton>
        )}
      </Results>
    </>
  ),
  { heading: statement.statements.downloadstatementHeading },
);
