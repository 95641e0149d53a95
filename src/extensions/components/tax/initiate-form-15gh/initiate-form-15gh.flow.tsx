/*
 * Takes a declaration from the choice of year and type to its acknowledgement. Once both are
 * chosen, the bank prepares a form, and this form, kept in `entered.form`, supplies the `reqId`,
 * the deposits and the currency for the fields. `request` has the bank check and hold the entries,
 * the review shows what came back, and `send` confirms it under the same `reqId`. The review
 * fetches its form again by year and type, so it depends on the request and not on what is still
 * in the fields.
 */
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import type { DeclaredTaxForm } from "@/records/tax-forms";
import { DepositsField } from "../deposits-field";
import { confirmedForm, confirmFormFill, fetchChoices, fetchPDF, fetchRecords, fetchTaxForm, holdForm, type TaxForm } from "../form-15gh";
import { nls } from "../form-15gh.texts";

const { items, errors, placeholders, ack } = nls;

/**
 * The declaration together with the ID under which the bank holds it. The ID has to travel with
 * the request, as `send` and the download of the acknowledgement both need it.
 */
interface Request extends DeclaredTaxForm {
  reqId: string;
}

/**
 * `form` is empty until `choose` reads it. The amounts start as null, so that an untouched field
 * differs from an entered 0. The question about other forms starts with No, so a customer without
 * any can skip it.
 */
const initialValues = () => ({
  form: reading(fetchForm),
  finYear: "",
  exemptionType: "",
  lastAssessmentYear: "",
  estimatedIncome: null as number | null,
  estimatedTotalIncome: null as number | null,
  hasOthers: "N" as "Y" | "N" | "",
  otherForms: null as number | null,
  otherFormsIncome: null as number | null,
  deposits: [] as string[],
  place: "",
});

type Entered = ReturnType<typeof initialValues>;

/** Reads the form for the chosen year and type, once both are chosen. The deposits have to be chosen again. */
function choose(entered: Entered): void {
  entered.deposits = [];
  // With either choice missing, the form read earlier is dropped, since it belongs to a
  // combination that no longer holds.
  if (entered.finYear && entered.exemptionType) entered.form.read(entered.finYear, entered.exemptionType);
  else entered.form.clear();
}

/** Returns the amount in the currency of the tax law, even if the bank's own is another one. */
const money = (amount: number, { exemptionLimit }: TaxForm) => ({ ...exemptionLimit, amount });

/**
 * Returns a text for each chosen deposit. It contains principal and maturity, as a term and a recurring deposit may have the same masked
 * number.
 */
const depositsOf = (form: TaxForm, chosen: readonly string[] = []) =>
  (form.deposits ?? [])
    .filter(({ accountId }) => chosen.includes(accountId))
    .map(({ displayValue, principal, maturityDate }) =>
      format(nls.deposit, {
        number: displayValue,
        principal: formatCurrency(principal.amount, principal.currency),
        maturity: formatDate(maturityDate),
      }),
    );

/**
 * The year counts as filed if it has any declaration, of whichever type, because the search is by
 * year alone: a 15G found for the year also rules out a 15H. Both requests run at the same time,
 * and if one fails, so does the reading, as the form must not be offered while it's unknown
 * whether the year is taken.
 */
const fetchForm = async (finYear: string, exemptionType: string) => {
  const [form, filed] = await Promise.all([fetchTaxForm(finYear, exemptionType), fetchRecords(finYear, "")]);
  return { ...form, isFiled: filed.length > 0 };
};

/** A depositor declares here that they owe no tax for a year, so that the bank deducts none from their interest. */
export default flow({
  heading: nls.header,
  transactionName: nls.header,
  reviewHeading: nls.verifyHeader,
  review: "review-form-15gh",
  lists: { choices: fetchChoices },
  initialValues,
  // Shows its parts in stages: first year and type, then, with both chosen, the form that the bank
  // has prepared. If the year is already filed or there are no deposits, a message takes the place
  // of the fields and the submit button is hidden; the message about filing has precedence. The
  // total income may equal the income of this declaration but not be less: with 20,000 declared,
  // 15,000 is refused and 20,000 accepted. An income not yet entered counts as 0. Amounts are in
  // the currency of the exemption limit.
  fields: (entered, _, { choices }) => (
    <Loaded needed reading={choices}>
      {({ financialYears, exemptionTypes, assessmentYears }) => (
        <>
          <FormSection>
            <SelectField
              label={nls.financialYear}
              required={errors.year}
              placeholder={placeholders.year}
              options={financialYears}
              {...field(entered, "finYear", () => choose(entered))}
            />
            <SelectField
              label={items.exemptionType}
              required={errors.type}
              placeholder={placeholders.type}
              options={exemptionTypes}
              {...field(entered, "exemptionType", () => choose(entered))}
            />
          </FormSection>
          {entered.finYear && entered.exemptionType && (
            <Loaded needed reading={entered.form}>
              {(form) =>
                form.deposits?.length && !form.isFiled ? (
                  <>
                    <PendingApproval endpoint={[confirmedForm, form]} />
                    <PageSection>
                      <Rows
                        rows={[
                          { label: items.name, value: form.name },
                          { label: items.pan, value: form.panNumber },
                          { label: items.birthDate, value: form.dateOfBirth },
                          { label: items.previousYear, value: entered.finYear, options: financialYears },
                          { label: items.exemptionLimit, value: form.exemptionLimit },
                          { label: nls.tan, value: form.tanNumber },
                        ]}
                      />
                    </PageSection>
                    <FormSection heading={items.assessed}>
                      <SelectField
                        label={items.lastAssessment}
                        required={errors.assessment}
                        placeholder={placeholders.assessment}
                        options={assessmentYears}
                        {...field(entered, "lastAssessmentYear")}
                      />
                    </FormSection>
                    <FormSection>
                      <AmountInput
                        label={items.income}
                        required
                        placeholder={placeholders.income}
                        currency={form.exemptionLimit.currency}
                        {...field(entered, "estimatedIncome")}
                      />
                      <AmountInput
                        label={items.totalIncome}
                        required={errors.total}
                        placeholder={placeholders.totalIncome}
                        currency={form.exemptionLimit.currency}
                        rule={(total) => total! < (entered.estimatedIncome ?? 0) && errors.less}
                        {...field(entered, "estimatedTotalIncome")}
                      />
                    </FormSection>
                    <FormSection>
                      <YesNo label={items.others} yes="Y" no="N" {...field(entered, "hasOthers")}>
                        <FormSection>
                          <NumberField
                            label={items.othersCount}
                            required={errors.count}
                            placeholder={placeholders.othersCount}
                            min={1}
                            tooManyDecimals={errors.uin}
                            {...field(entered, "otherForms")}
                          />
                          <AmountInput
                            label={items.othersAmount}
                            required={errors.amount}
                            placeholder={placeholders.othersAmount}
                            currency={form.exemptionLimit.currency}
                            {...field(entered, "otherFormsIncome")}
                          />
                        </FormSection>
                      </YesNo>
                    </FormSection>
                    <DepositsField
                      label={items.deposits}
                      required={errors.deposits}
                      deposits={form.deposits}
                      {...field(entered, "deposits")}
                    />
                    <FormSection heading={nls.declarationHead}>
                      <TextField
                        label={nls.place}
                        placeholder={placeholders.place}
                        required={errors.place}
                        validator="ALPHANUMERIC_WITH_SPACE"
                        invalid={errors.invalidPlace}
                        maxLength={40}
                        {...field(entered, "place")}
                      />
                      <ReadOnly label={nls.date} value={getDate("ISO_DATE")} />
                    </FormSection>
                  </>
                ) : (
                  <>
                    <EmptyState title={form.isFiled ? errors.filed : errors.none} />
                    <HideSubmit />
                  </>
                )
              }
            </Loaded>
          )}
        </>
      )}
    </Loaded>
  ),
  // Sends the entries to the bank already before the review, so a refusal, such as for an income
  // above the limit, appears while the customer can still correct the fields. `form` and
  // `hasOthers` are taken out of the entries, as they aren't part of the declaration.
  async request({ form, hasOthers, estimatedIncome, estimatedTotalIncome, otherForms, otherFormsIncome, ...entered }): Promise<Request> {
    // The value is there by now, because the fields that lead to this step appear only after the
    // form has been read.
    const begun = form.value!;
    // The answer to the question decides, not what its fields still hold: after entering 2 forms
    // with 5,000 and switching back to No, both numbers are sent as 0. The deposits are copied, so
    // that a later change of the selection can't alter this request.
    const declared: DeclaredTaxForm = {
      ...entered,
      deposits: [...entered.deposits],
      estimatedIncome: estimatedIncome!,
      estimatedTotalIncome: estimatedTotalIncome!,
      otherForms: hasOthers === "Y" ? otherForms! : 0,
      otherFormsIncome: hasOthers === "Y" ? otherFormsIncome! : 0,
    };
    // From here on the values that the bank returned count, so that the review and the
    // confirmation show what it holds. The ID is set last and so replaces any that the answer
    // might contain.
    return { ...(await holdForm(begun.reqId, declared)), reqId: begun.reqId };
  },
  // Needs only the year and type from the request. It calls `fetchTaxForm` and not `fetchForm`,
  // since the review makes no use of whether the year is filed.
  reviewData: async ({ finYear, exemptionType }) => ({ form: await fetchTaxForm(finYear, exemptionType) }),
  // The choices serve as options, which pair the codes in the request with their descriptions. No
  // other forms is stored as 0; the count then becomes an empty text and the amount false, so that
  // neither appears as a zero. With 2 other forms, both rows get their values.
  rows: (request, { form, choices: { financialYears, exemptionTypes, assessmentYears } }) => [
    { label: items.name, value: form.name },
    { label: items.pan, value: form.panNumber },
    { label: items.previousYear, value: request.finYear, options: financialYears },
    { label: items.exemptionType, value: request.exemptionType, options: exemptionTypes },
    { label: items.lastAssessment, value: request.lastAssessmentYear, options: assessmentYears },
    { label: items.income, value: money(request.estimatedIncome, form) },
    { label: items.totalIncome, value: money(request.estimatedTotalIncome, form) },
    { label: items.othersCount, value: request.otherForms || "" },
    { label: items.othersAmount, value: request.otherForms > 0 && money(request.otherFormsIncome, form) },
    {
      label: items.deposits,
      value: depositsOf(form, request.deposits),
    },
    { label: nls.place, value: request.place },
  ],
  // `finYear` is the year in which the financial year begins: 2024 gives 2025 for its end and 2026
  // for the year after. The notes are a single text that is split into one paragraph per line.
  // Each line is its own key, so no two lines may be the same.
  details: ({ finYear }, { form }) => (
    <PageSection heading={nls.declarationHead}>
      <p>{format(nls.declaration, { name: form.name, ends: Number(finYear) + 1, next: Number(finYear) + 2 })}</p>
      <h3>{nls.disclaimer}</h3>
      {nls.notes.split("\n").map((note) => (
        <p key={note}>{note}</p>
      ))}
    </PageSection>
  ),
  // The ID goes into the address of the request and the rest into its body, which therefore has
  // the same shape as when the form was held.
  send: ({ reqId, ...declared }) => confirmFormFill(reqId, declared),
  messages: initiated(`${nls.submitted}. ${nls.reference}`),
  // The name, PAN and currency come from the form that `reviewData` fetched, while the type,
  // income and deposits come from the confirmed request. The acknowledgement is offered for
  // download only if the answer has a `uin`; without one, the link to the submitted forms remains.
  // The download itself goes by `reqId`, not by `uin`.
  confirmation: ({ uin }, { reqId, exemptionType, estimatedTotalIncome, deposits }, { form }) => ({
    heading: nls.acknowledgement,
    confirmScreenDetails: [
      { heading: nls.acknowledged },
      { label: ack.name, value: form.name },
      { label: ack.type, value: exemptionType },
      { label: ack.uin, value: uin, main: true },
      { label: ack.received, value: getDate("ISO_DATE"), date: "dateFormat" },
      { label: ack.pan, value: form.panNumber },
      { label: ack.income, value: money(estimatedTotalIncome, form) },
      {
        label: ack.deposits,
        value: depositsOf(form, deposits),
      },
      { label: ack.through, value: form.partyId },
    ],
    actions: [
      uin !== undefined && { label: nls.download, onClick: () => fetchPDF(reqId) },
      { label: nls.viewSubmitted, opens: "view-form-15gh" },
    ],
  }),
});
