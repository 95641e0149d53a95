import { addMonths, getDate } from "@/base-models/dates";
import { baseService, fetchOnlyList, fetchOnlyRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { stateName } from "@/framework/elements/api/places/state-name";
import { inWords } from "@/resources/in-words/in-words";
import { nls } from "./receipts.texts";

const { details: labels } = nls;

type Told = Exclude<keyof typeof labels, "amount" | "amountInWords">;

/** What was given or paid, as the receipt states it. */
type Receipt = Partial<Record<Told, string>> & { hostRefNo: string; amount: Amount };

/** The list, one receipt, and its document. The last two end alike. */
interface Resources {
  list: "armyrelieffund/listreceipts" | "pmrelieffund/listreceipts" | "regeneratechallan/list";
  one: "armyrelieffund/print" | "pmrelieffund/print" | "regeneratechallan/details";
  /** Taxes are of several types, which each address names. */
  typed?: boolean;
}

const version = "cz/v1";

/** The bank keeps state and country by their codes. */
const shownOf = (told: Receipt, name: keyof typeof labels) => {
  const { amount, state, country } = told;
  if (name === "amountInWords") return inWords(amount);
  if (name === "state") return state && stateName(state, country ?? "");
  return name === "country" ? country && countryName(country) : told[name];
};

function Details({ one, query }: Pick<Resources, "one"> & { query: { hostrefno: string; txnid?: string } }) {
  const receipt = useReading((): Promise<Receipt> => fetchOnlyRecord({ url: one, query, version }));
  return (
    <Loaded reading={receipt}>
      {(told) => (
        <Rows
          rows={(Object.keys(labels) as (keyof typeof labels)[]).map((name) => ({
            label: labels[name],
            value: shownOf(told, name),
            date: "dateTimeFormat",
          }))}
        />
      )}
    </Loaded>
  );
}

/** The first day that may be asked for with a last one. */
const fiveYearsBefore = (date: string): string => addMonths(date || getDate("ISO_DATE"), -60);

/** Receipts of a period, to read and to print again. */
export const receiptsScreen = (heading: string, { list, one, typed }: Resources) => {
  const ofType = (type: string) => ({ txnid: typed ? type : undefined });
  return searchScreen({
    heading,
    above: <p>{nls.note}</p>,
    initialValues: () => ({ type: "", fromDate: "", toDate: "" }),
    search: async ({ type, fromDate, toDate }) => {
      const receipts: Receipt[] = await fetchOnlyList({
        url: list,
        query: { fromDate, toDate, ...ofType(type) },
        version,
      });
      return receipts.map((receipt) => ({ ...receipt, type }));
    },
    fields: (criteria) => (
      <>
        {typed && <SelectField label={nls.taxType} required options={optionsOf(nls.taxTypes)} {...field(criteria, "type")} />}
        <DateField
          label={nls.fromDate}
          required
          max={criteria.toDate || getDate()}
          rule={(date) => date < fiveYearsBefore(criteria.toDate) && nls.tooLong}
          {...field(criteria, "fromDate")}
        />
        <DateField label={nls.toDate} required min={criteria.fromDate} max={getDate()} {...field(criteria, "toDate")} />
      </>
    ),
    label: heading,
    columns: [
      { key: "hostRefNo", label: labels.hostRefNo },
      { key: "txnDateTime", label: labels.txnDateTime, date: "dateTimeFormat" },
      { key: "amount", label: labels.amount },
    ],
    details: ({ hostRefNo, type }) => <Details one={one} query={{ hostrefno: hostRefNo, ...ofType(type) }} />,
    actions: ({ hostRefNo, type }) => [
      {
        label: nls.download,
        onClick: () =>
          baseService.downloadFile({ url: one, query: { hostrefno: hostRefNo, media: "application/pdf", ...ofType(type) }, version }),
      },
    ],
  });
};
