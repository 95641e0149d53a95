import { IconChevronDown } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { format, formatCurrency, joinTexts } from "@/base-models/formatters";
import { decimalsOf } from "@/base-models/money";
import { nls } from "@/resources/nls/amount-input";
import { nls as form } from "@/resources/nls/form";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./amount-input.module.css";
import { type Currency, getCurrencyList } from "./currency-list";
import { type BindingProps, type FieldProps, fieldValue } from "./field-state";
import { useCurrencyReset } from "./meant-in";
import { entryFault, NumberBox, newNumberEntry } from "./number-box";
import { decimalsFault, exact } from "./read-number";
import { useField } from "./use-field";

export interface AmountInputProps extends Omit<FieldProps<number | null>, "label"> {
  label?: string;
  /** The code of the one currency, or the place that keeps the chosen one. Where another choice in the form changes it, the amount is emptied. */
  currency: string | BindingProps<string>;
  /** What was entered stays in another currency: a field of its own chooses that, or the amount comes with it. */
  keepAmount?: boolean;
  /** The currencies to choose from, or the address of their list, with a parser where its answer has another form than the bank's. */
  currencies?: readonly Currency[];
  url?: "currency";
  // biome-ignore lint/suspicious/noExplicitAny: only the parser knows the form of such an answer
  currencyParser?: (answer: any) => { currencies: readonly Currency[] };
  /** The least amount. Without it nothing can't be entered: zero needs a `min` of 0. */
  min?: number | null;
  max?: number | null;
  /** The amount may be a loss. */
  signed?: boolean;
  /** Digits after the decimal point, where they aren't the currency's. */
  precision?: number;
  /** Said in place of the usual words where there are more of them. */
  tooManyDecimals?: string;
  placeholder?: string;
  /** What the amount that is entered costs elsewhere. It stands in the place of the help, and behind the amount while that is typed. */
  costs?: string;
  /** Said where nothing, or less than that, is entered. */
  tooLow?: string;
}

export const AmountInput = observer((props: AmountInputProps) => {
  const { label = generic.common.amount, currency, min, max, signed } = props;
  const code = (typeof currency === "string" ? currency : fieldValue(currency)) ?? "";
  const listed = useCurrencies(props);
  const currencies = listed?.length || !code ? listed : undefined; // where the bank lists none, the one that stands there holds
  const { precision = decimalsOf(code) } = props;
  const [entry] = useState(newNumberEntry);
  const written = amountsIn(code, precision);
  const say = (amount: number) => joinTexts([written.say(amount), props.costs], " – ");
  const manner = { ...written, say, tooManyDecimals: props.tooManyDecimals, unclear: nls.amountValidation };
  const meanIn = useCurrencyReset(props, code, props.keepAmount);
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
                meanIn(event.currentTarget.value);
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

/** Amounts are written in a field as they are everywhere else, but for their sign: 12,34,567.50 or 1 234 567,50. */
function amountsIn(code: string, precision: number) {
  const [, lakhs, separator = ",", point = "."] = /(\D?)34(\D)567(\D)50/.exec(formatCurrency(1234567.5, code, 2, 2)) ?? [];
  const groupEnds = lakhs ? /(?<=\d)(?=(\d\d)*\d{3}$)/g : /(?<=\d)(?=(\d{3})+$)/g;
  const write = (amount: number) => {
    const [whole = "", decimals] = exact(amount).split(".");
    return whole.replace(groupEnds, separator) + (decimals ? point + decimals.padEnd(precision, "0") : "");
  };
  return { point, unit: code, precision, write, say: (amount: number) => formatCurrency(amount, code) };
}

/** Says which amounts can be entered, if any. */
export function amountsBetween(code: string, min?: number | null, max?: number | null): string | undefined {
  if (min && max != null && max < min) return undefined;
  const limits = { min: min && formatCurrency(min, code), max: max != null && formatCurrency(max, code) };
  if (min && limits.max) return format(form.limits.between, limits);
  return min ? format(form.limits.least, limits) : limits.max ? format(form.limits.most, limits) : undefined;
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
