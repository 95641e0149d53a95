/*
 * Combines two independent requests on one page: the tax deducted in the current or previous
 * financial year, and a calculation for a deposit that the customer describes. `inquiry` creates
 * the state, a pair of entries and reading for each half. Submitting a form passes its entries to
 * its reading, and `Results` and `Loaded` below the form present the outcome. A change in a field
 * clears the reading of its own half, so the other half's result stays. The calculator takes just
 * its own pair from the view model.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { bidi, rateText } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { rupee } from "@/resources/bank";
import { nls } from "./texts";

/**
 * The totals come from the bank and are shown as they are; they aren't added up from `accounts`.
 */
interface Taxed {
  totalTaxDeducted: Amount;
  totalTaxableIntEarned: Amount;
  /**
   * May be absent. The screen then uses an empty list, so the table shows its text for no records
   * while the totals still appear.
   */
  accounts?: { accountId: Identifier; branchName: string; interestEarned: Amount; taxDeducted: Amount }[];
}

interface Calculation {
  prodCode: string;
  prodName: string;
  interestRate: number;
  termMonths: number;
  principalAmt: Amount;
  maturityAmt: Amount;
  interestAmt: Amount;
}

const version = "cz/v1";
/**
 * The keys are what is sent to the bank as `year`, and the texts are what the user sees. Renaming
 * a key changes the request.
 */
const years = optionsOf({ CURRENT: nls.currentYear, PREVIOUS: nls.previousYear });
/**
 * Built straight from the texts, so a plan added there becomes an option here, and its key is what
 * the bank receives as `plan`.
 */
const plans = optionsOf(nls.plans);

/**
 * Takes the year as an argument instead of reading the entries, so `taxed.read` must be given the
 * year at submit.
 */
const fetchTaxed = (year: string): Promise<Taxed> => baseService.fetch({ url: "tdsInquiry", query: { year }, version });

/**
 * The entries before they are complete: null and the empty string stand for fields not filled in
 * yet. The form marks all three as required and limits `months` to 1 to 120.
 */
interface Deposit {
  amount: number | null;
  months: number | null;
  plan: keyof typeof nls.plans | "";
}

/**
 * Sends the three entries as they are; interest and maturity amount are worked out by the bank.
 * For a deposit of 100,000 over 12 months the query holds `amount` 100000, `months` 12 and the key
 * of the plan. The caller passes a copy of the observable entries, so later typing doesn't alter a
 * request already started.
 */
const calculate = ({ amount, months, plan }: Deposit): Promise<Calculation> =>
  baseService.fetch({ url: "tdsInquiry/calculation", query: { amount, months, plan }, version });

/**
 * A function rather than a shared object, so every call starts with empty entries and unread
 * results. The names matter: the screen and `Calculator` take the members apart by name.
 */
const inquiry = () => ({
  asked: observable({ year: "" }),
  taxed: reading(fetchTaxed),
  deposit: observable<Deposit>({ amount: null, months: null, plan: "" }),
  calculation: reading(calculate),
});

/**
 * Derived from `inquiry`, so that the props of `Calculator` follow when its state changes.
 */
type Inquiry = ReturnType<typeof inquiry>;

/** Calculates the interest that a deposit would earn. */
const Calculator = observer(({ deposit, calculation }: Pick<Inquiry, "deposit" | "calculation">) => (
  <>
    <FormPage losesNothing submit={nls.calculate} onSubmit={() => calculation.read({ ...deposit })} onCancel={null}>
      <FormSection heading={nls.calculate}>
        <AmountInput label={nls.depositAmt} required currency={rupee} {...field(deposit, "amount", calculation.clear)} />
        <NumberField
          label={bidi`${nls.tenure} (${nls.months})`}
          required
          min={1}
          max={120}
          {...field(deposit, "months", calculation.clear)}
        />
        <SelectField label={nls.interestPlan} required options={plans} {...field(deposit, "plan", calculation.clear)} />
      </FormSection>
    </FormPage>
    <Results reading={calculation}>
      <Loaded reading={calculation}>
        {(found) => (
          <PageSection>
            <Rows
              rows={[
                { label: nls.prodCode, value: found.prodCode },
                { label: nls.prodName, value: found.prodName },
                { label: nls.interestRate, value: rateText(found.interestRate) },
                { label: nls.termMonths, value: found.termMonths },
                { label: nls.principalAmt, value: found.principalAmt },
                { label: nls.maturityAmt, value: found.maturityAmt },
                { label: nls.interestAmt, value: found.interestAmt },
              ]}
            />
          </PageSection>
        )}
      </Loaded>
    </Results>
  </>
));

/** The tax that the bank has deducted from the customer's interest, and a calculator for deposits. */
export default screen(
  inquiry,
  ({ asked, taxed, deposit, calculation }) => (
    <>
      <FormPage losesNothing submit={nls.submit} onSubmit={() => taxed.read(asked.year)}>
        <FormSection>
          <RadioField label={nls.selectoption} options={years} {...field(asked, "year", taxed.clear)} />
        </FormSection>
      </FormPage>
      <Results reading={taxed}>
        <Loaded reading={taxed}>
          {({ accounts = [], totalTaxDeducted, totalTaxableIntEarned }) => (
            <PageSection>
              <Rows
                rows={[
                  { label: `${nls.totalTaxDeducted} ${nls.inr}`, value: totalTaxDeducted },
                  { label: `${nls.totalTaxableIntEarned} ${nls.inr}`, value: totalTaxableIntEarned },
                ]}
              />
              <Table
                label={nls.cardHeading}
                rows={accounts}
                empty={nls.noRecord}
                columns={[
                  { key: "branchName", label: nls.branchName },
                  { key: "accountId", label: nls.acccNum },
                  { key: "interestEarned", label: nls.interestEarned },
                  { key: "taxDeducted", label: nls.taxDeducted },
                ]}
              />
            </PageSection>
          )}
        </Loaded>
      </Results>
      <Calculator deposit={deposit} calculation={calculation} />
    </>
  ),
  { heading: nls.cardHeading },
);
