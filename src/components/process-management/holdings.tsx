/*
 * Builds the segment for one list of a loan application, either its assets or its liabilities. The
 * segment consists of a form for entering holdings and of rows that show them. Both work on the
 * same array, which is part of the payload of the root model's product data. `rowsOf` describes a
 * holding for the summary of a form entry as well as for the rows. The optional debt texts decide
 * whether entries also have an outstanding amount and a frequency.
 */
import { format } from "@/base-models/formatters";
import { entered } from "@/components/credit-facility/request-fields";
import { AnyAmount, noAmount } from "@/components/mutual-funds/open-investment-account-train/any-amount";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import type { ComponentParams } from "@/framework/screen";
import type { Holding, LoanApplication } from "./loan-application";

/**
 * The wording for one kind of holding. The same segment code serves both kinds, so whatever
 * differs between them has to come from here or from `member`.
 */
interface Texts {
  all: string;
  none: string;
  /** The heading of each entry. */
  one: string;
  add: string;
  /** The button's text once there is an entry. */
  another: string;
  /** The names of the first entry and of the others. */
  primary: string;
  additional: string;
  type: string;
  missingType: string;
  types: Readonly<Record<string, string>>;
  value: string;
  share: string;
  missingShare: string;
  /**
   * This text and the next are templates that are filled with `bounds`, so they can name the
   * limits as `{min}` and `{max}`.
   */
  tooLittle: string;
  tooLarge: string;
  /** Texts that only debts need. */
  debt?: { outstanding: string; tooMuch: string; frequency: string; frequencies: Readonly<Record<string, string>> };
}

/** A share, in per cent, has to be greater than `min` and less than `max`. */
const bounds = { min: 0, max: 101 };

/** Creates a segment that lists what a company owns or owes, each with its value and the company's share in it. */
export const holdingsSegment = (member: "assets" | "liabilities", texts: Texts) => {
  // The presence of these texts, not `member`, switches the additional fields on, in new entries
  // as well as in the rows and the form.
  const { debt } = texts;
  // Runs for each new row, so the amounts are requested anew for each entry. Without debt texts,
  // the spread adds nothing, and the entry has no `outstanding` key, which the form checks later.
  const create = (): Holding => ({
    type: "",
    value: noAmount(),
    share: 100,
    ...(debt && { outstanding: noAmount(), frequency: "" }),
  });
  // Returns the message for a share outside the bounds, or false. With 0 and 101 as bounds, 0
  // gives `tooLittle`, 101 gives `tooLarge`, and both 1 and 100 pass. A share of null compares
  // like 0 and so gives `tooLittle`.
  const wrongShare = (share: number | null) =>
    share! <= bounds.min ? format(texts.tooLittle, bounds) : share! >= bounds.max && format(texts.tooLarge, bounds);
  // For lists without debt texts, the two debt rows are false instead of being left out, so the
  // array has the same length for both kinds.
  const rowsOf = ({ type, value, outstanding, frequency, share }: Holding) => [
    { label: texts.type, value: type, options: optionsOf(texts.types) },
    { label: texts.value, value: entered(value) },
    !!debt && { label: debt.outstanding, value: outstanding && entered(outstanding) },
    !!debt && { label: debt.frequency, value: frequency, options: optionsOf(debt.frequencies) },
    { label: texts.share, value: share },
  ];
  return segment(
    ({ rootModel }: ComponentParams<object, Application<LoanApplication>>) => {
      const { payload } = rootModel.productData;
      // An application without this list gets an empty one in its own payload, not in a copy. The
      // code below can therefore read `length` unchecked, and a draft that has entries keeps them.
      payload[member] ??= [];
      // The list is optional in the application's type, but the assignment above has just made
      // sure of it, hence the cast.
      return { payload: payload as Record<typeof member, Holding[]> };
    },
    {
      fields: ({ payload }) => (
        <FormSection>
          <RowsField<Holding>
            {...field(payload, member)}
            label={texts.all}
            none={texts.none}
            add={payload[member].length ? texts.another : texts.add}
            newRow={create}
            summary={(holding, at) => (
              <>
                <strong>{format(texts.one, { index: at + 1 })}</strong> <span>{at ? texts.additional : texts.primary}</span>
                <Rows rows={rowsOf(holding)} />
              </>
            )}
          >
            {(holding) => (
              <FormSection>
                <SelectField label={texts.type} required={texts.missingType} options={optionsOf(texts.types)} {...field(holding, "type")} />
                <AnyAmount
                  label={texts.value}
                  required
                  value={holding.value}
                  onCurrency={(currency) => {
                    // The rule for the outstanding amount compares bare numbers, so both amounts
                    // need the same currency. If the value is changed to USD 1000, an outstanding
                    // 500 becomes USD 500 as well, and 1200 would be refused as too much. Assets
                    // have no outstanding amount and are skipped.
                    if (holding.outstanding) holding.outstanding.currency = currency;
                  }}
                />
                {debt && holding.outstanding && (
                  <>
                    <AmountInput
                      label={debt.outstanding}
                      required
                      min={0}
                      currency={holding.outstanding.currency}
                      keepAmount
                      rule={(amount) => (amount ?? 0) > (holding.value.amount ?? 0) && debt.tooMuch}
                      {...field(holding.outstanding, "amount")}
                    />
                    <SelectField
                      label={debt.frequency}
                      required
                      options={optionsOf(debt.frequencies)}
                      {...field(holding as Holding & { frequency: string }, "frequency")}
                    />
                  </>
                )}
                <NumberField label={texts.share} required={texts.missingShare} rule={wrongShare} {...field(holding, "share")} />
              </FormSection>
            )}
          </RowsField>
        </FormSection>
      ),
      // Flattens the holdings into one list, in which a numbered heading precedes the rows of each
      // holding. An empty list gives a single row that says there are none.
      rows: ({ payload }) =>
        payload[member].length
          ? payload[member].flatMap((holding, at) => [{ heading: format(texts.one, { index: at + 1 }) }, ...rowsOf(holding)])
          : [{ label: texts.all, value: texts.none }],
    },
  );
};
