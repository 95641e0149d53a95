import { IconChevronDown } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { format, formatCurrency, withLabel } from "@/base-models/formatters";
import { decimalsOf } from "@/base-models/money";
import { nls } from "@/resources/nls/amount-input";
import { nls as form } from "@/resources/nls/form";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./amount-input.module.css";
import { type Currency, getCurrencyList } from "./currency-list";
import { useCurrencyReset } from "./currency-reset";
import { type BindingProps, type FieldProps, fieldValue } from "./field-state";
import { entryFault, NumberBox, newNumberEntry } from "./number-box";
import { decimalsFault, exact } from "./read-number";
import { useField } from "./use-field";

export interface AmountInputProps extends Omit<FieldProps<number | null>, "label"> {
  label?: string;
  /**
   * The currency's code or, if the user can choose it in this field, the binding that stores it. If another choice in the form changes the
   * currency, the amount is cleared.
   */
  currency: string | BindingProps<string>;
  /** Keeps the amount if the currency changes: for a form with a separate field for the currency, or if both are filled in together. */
  keepAmount?: boolean;
  /**
   * The currencies to choose from. Alternatively, `url` reads them from the bank, and `currencyParser` finds them in a response of another
   * format.
   */
  currencies?: readonly Currency[];
  url?: "currency";
  // biome-ignore lint/suspicious/noExplicitAny: only the parser knows the response's format
  currencyParser?: (answer: any) => { currencies: readonly Currency[] };
  /** The lowest amount. By default it has to be above zero: use 0 to allow zero. */
  min?: number | null;
  max?: number | null;
  /** True if the amount may be negative, such as a loss. */
  signed?: boolean;
  /** Number of decimals, if it differs from the currency's. */
  precision?: number;
  /** The error for too many decimals, instead of the usual text. */
  tooManyDecimals?: string;
  placeholder?: string;
  /**
   * The total costs of the entered amount, e.g. with charges or in another currency. They are shown instead of the help, and after the
   * formatted amount while the user types.
   */
  costs?: string;
  /** The error for an amount of zero or less, instead of the usual text. Only used without `min`. */
  tooLow?: string;
}

export const AmountInput = observer((props: AmountInputProps) => {
  const { label = generic.common.amount, currency, min, max, signed } = props;
  const code = (typeof currency === "string" ? currency : fieldValue(currency)) ?? "";
  const listed = useCurrencies(props);
  const currencies = listed?.length || !code ? listed : undefined; // if the bank lists no currencies, the current one is kept
  const { precision = decimalsOf(code) } = props;
  const [entry] = useState(newNumberEntry);
  const manner = { ...amountsIn(code, precision), tooManyDecimals: props.tooManyDecimals, unclear: nls.amountValidation };
  const keepFor = useCurrencyReset(props, code, props.keepAmount);
  const { value, change, control } = useField<number | null>(
    { ...props, label, help: props.costs ?? props.help ?? amountsBetween(code, min, max) },
    {
      missing: nls.amountValidation,
      entry: () => entryFault(entry, fieldValue(props), manner),
      rule: (amount) =>
        (currencies && !currencies.some((offered) => offered.code === code) && nls.currencyValidation) ||
        decimalsFault(amount, precision, props.tooManyDecimals) ||
        (amount! <= 0 && min == null && !signed && (props.tooLow ?? nls.amountValidation)) ||
        (min != null && amount! < min && format(form.limits.below, { min: formatCurrency(min, code) })) ||
        (max != null && amount! > max && format(form.limits.above, { max: formatCurrency(max, code) })),
    },
  );
  return (
    <NumberBox
      {...control}
      description={isLimitTold(control.description, control.error) ? undefined : control.description}
      {...{ entry, manner, value, change }}
      costs={props.costs}
      placeholder={props.placeholder}
      inputMode={precision ? "decimal" : "numeric"}
      leftSectionWidth={currencies ? "5rem" : "3.75rem"}
      leftSectionPointerEvents={currencies ? "all" : "none"}
      leftSection={
        currencies && typeof currency === "object" ? (
          <span className={styles.currency}>
            {code}
            <IconChevronDown size={14} aria-hidden />
            <select
              aria-label={nls.currency}
              disabled={props.disabled || props.readOnly}
              value={code}
              onChange={(event) => {
                keepFor(event.currentTarget.value);
                currency.onChange(event.currentTarget.value);
              }}
            >
              <option value="" />
              {currencies.map(({ code, description }) => (
                <option key={code} value={code}>
                  {[code, description !== code && description].filter(Boolean).join(" – ")}
                </option>
              ))}
            </select>
          </span>
        ) : (
          code
        )
      }
    />
  );
});

/**
 * Returns how a field reads and writes amounts: with the same separators as everywhere else, but without the currency symbol, e.g.
 * 12,34,567.50 or 1 234 567,50.
 */
function amountsIn(code: string, precision: number) {
  const [, lakhs, separator = ",", point = "."] = /(\D?)34(\D)567(\D)50/.exec(formatCurrency(1234567.5, code, 2, 2)) ?? [];
  const groupEnds = lakhs ? /(?<=\d)(?=(\d\d)*\d{3}$)/g : /(?<=\d)(?=(\d{3})+$)/g;
  const write = (amount: number) => {
    const [whole = "", decimals] = exact(amount).split(".");
    return whole.replace(groupEnds, separator) + (decimals ? point + decimals.padEnd(decimalsOf(code), "0") : "");
  };
  // Without a currency, an amount may have more decimals than it would be shown with.
  return { point, unit: code, precision, write, say: code ? (amount: number) => formatCurrency(amount, code) : write };
}

/**
 * Describes the limits, e.g. "From ₹10.00 to ₹20.00". A minimum of zero isn't mentioned. Undefined if there is nothing to say, or if no
 * amount is possible.
 */
export function amountsBetween(code: string, min?: number | null, max?: number | null): string | undefined {
  if (min && max != null && max < min) return undefined;
  const limits = { min: min && formatCurrency(min, code), max: max != null && formatCurrency(max, code) };
  if (min && limits.max) return format(form.limits.between, limits);
  return min ? format(form.limits.least, limits) : limits.max ? format(form.limits.most, limits) : undefined;
}

/**
 * Returns what is wrong with amounts in the rows of a list, if the currency was changed after they were entered and doesn't have their
 * decimals.
 */
export function listedFault(label: string, amounts: readonly (number | null)[], currency: string): string | undefined {
  const fault = amounts.map((amount) => decimalsFault(amount, decimalsOf(currency))).find(Boolean);
  return fault ? withLabel(label, fault) : undefined;
}

const asListed = ({ currencyList = [] }: { currencyList?: readonly Currency[] }) => ({ currencies: currencyList });

/** True if the help gives the one limit that the error names, e.g. "At most ₹20.00". */
function isLimitTold(help: ReactNode, error = ""): boolean {
  const { least, below, most, above } = form.limits;
  const limitIn = (text: string, template: string) => {
    const [before = "", after = ""] = template.split(/\{\w+\}/);
    return text.startsWith(before) && text.endsWith(after) && text.slice(before.length, text.length - after.length);
  };
  const pairs = [
    [least, below],
    [most, above],
  ] as const;
  return typeof help === "string" && pairs.some(([hint, fault]) => !!limitIn(help, hint) && limitIn(help, hint) === limitIn(error, fault));
}

function useCurrencies({ currencies, url, currencyParser = asListed }: AmountInputProps): readonly Currency[] | undefined {
  const [read, setRead] = useState<readonly Currency[]>();
  const [parse] = useState(() => currencyParser);
  useEffect(() => {
    if (!url) return;
    let current = true;
    getCurrencyList(url).then(
      (answer) => current && setRead(parse(answer).currencies),
      () => {}, // the server's message is shown already
    );
    return () => {
      current = false;
    };
  }, [url, parse]);
  return currencies ?? read;
}
