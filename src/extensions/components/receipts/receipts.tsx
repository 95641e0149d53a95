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

/** A receipt for a donation or a tax payment. */
type Receipt = Partial<Record<Told, string>> & { hostRefNo: string; amount: Amount };

/** The addresses of the list, and of a single receipt and its document. */
interface Resources {
  list: "armyrelieffund/listreceipts" | "pmrelieffund/listreceipts" | "regeneratechallan/list";
  one: "armyrelieffund/print" | "pmrelieffund/print" | "regeneratechallan/details";
  /** True if there are receipts of several types, so that each request must contain the type. */
  typed?: boolean;
}

const version = "cz/v1";

/** Returns the value of a row. State and country are stored as codes, but shown by name. */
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

/** Returns the earliest start of a period that ends on this day, or today if that's empty. */
const fiveYearsBefore = (date: string): string => addMonths(date || getDate("ISO_DATE"), -60);

/** Creates a screen that lists the receipts of a period, to read and print them again. */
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
