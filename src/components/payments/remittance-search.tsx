/*
 * Builds the search screen for international transfers in one direction, while the caller supplies
 * the columns, the detail rows and any extra fields. The form's fields write to one observable
 * object of criteria, which the search page gets together with the lookup that turns them into a
 * query. The details of a result offer its advice as a download, found by the reference number.
 * The direction given by the caller goes into the addresses of both the list and the download, so
 * they can't diverge.
 */
import { observable } from "mobx";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { omitEmpty } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import type { Column } from "@/framework/elements/api/display/columns";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { nls as range } from "@/framework/elements/api/fields/range.texts";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls } from "./inward-remittance/texts";

const { inwardRemittance: labels } = nls;

/** An international transfer that the customer received or sent. */
export interface Remittance {
  referenceNumber: string;
  transactionDate: string;
  transactionAmount: Amount;
  accountId: Identifier;
  accountName: string;
  accountBranch?: string;
  purpose?: string;
  description?: string;
}

interface Criteria {
  /**
   * Null stands for all of the customer's accounts.
   */
  account: Account | null;
  fromDate: string;
  toDate: string;
  /**
   * Each bound is checked against the other, and equal bounds pass. With toAmount 100, entering
   * 150 here gives the message fromGreater, but 100 is accepted. While toAmount is null it counts
   * as Infinity, so no lower bound is too high.
   */
  fromAmount: number | null;
  toAmount: number | null;
  /** Only for transfers that were sent. */
  status: "COM" | "SNT" | "TOT" | "ERR" | "";
}

type Direction = "inward" | "outward";

/**
 * Row lets a caller add the fields that only its direction has, and use them in the columns and
 * detail rows.
 */
interface Rules<Row extends Remittance> {
  direction: Direction;
  header: string;
  table: string;
  columns: Column<Row>[];
  rows: (remittance: Row) => SectionedRows;
  /** Further criteria. */
  fields?: (criteria: Criteria) => ReactNode;
}

/**
 * Both placeholders are filled from the second argument, and the media parameter asks for a PDF.
 */
const adviceOf = (direction: Direction, reference: string) =>
  baseService.downloadFile({ url: "payments/remittances/{direction}/{reference}?media=application/pdf" }, { direction, reference });

/** Creates the search for transfers in one direction. Each result has its details and an advice to download. */
export function remittanceSearch<Row extends Remittance>({ direction, header, table, columns, rows, fields }: Rules<Row>) {
  const find = async ({ account, fromDate, toDate, fromAmount, toAmount, status }: Criteria): Promise<Row[]> => {
    // Only the account's ID value is sent, not the whole account. Without an account it's
    // undefined.
    const given = { accountId: account?.id.value, fromDate, toDate, fromAmount, toAmount, status };
    const remittances: Row[] = await fetchList(
      "remittances",
      { url: "payments/remittances/{direction}", query: omitEmpty(given) },
      { direction },
    );
    return remittances;
  };
  // The criteria are observed shallowly: assigning a field updates the view, but the chosen
  // account stays the plain object it was, so it must be replaced as a whole and not changed
  // inside.
  return screen(
    () => ({
      criteria: observable<Criteria>(
        { account: null, fromDate: "", toDate: "", fromAmount: null, toAmount: null, status: "" },
        {},
        { deep: false },
      ),
      results: reading(find),
    }),
    ({ criteria, results }) => (
      <SearchPage
        criteria={criteria}
        results={results}
        label={table}
        columns={columns}
        empty={labels.none}
        details={(remittance) => (
          <>
            <RowSections rows={rows(remittance)} />
            <CallButton variant="default" mt="sm" onClick={() => adviceOf(direction, remittance.referenceNumber)}>
              {labels.advice}
            </CallButton>
          </>
        )}
      >
        <AccountInput label={labels.accountNumber} empty={labels.noAccount} unchosen={labels.allAccounts} {...field(criteria, "account")} />
        <DateRange from={field(criteria, "fromDate")} to={field(criteria, "toDate")} max={getDate()} />
        <AmountInput
          label={range.fromAmount}
          currency=""
          precision={3}
          min={0}
          rule={(amount) => amount! > (criteria.toAmount ?? Infinity) && labels.fromGreater}
          {...field(criteria, "fromAmount")}
        />
        <AmountInput
          label={range.toAmount}
          currency=""
          precision={3}
          min={0}
          rule={(amount) => amount! < (criteria.fromAmount ?? 0) && labels.toLess}
          {...field(criteria, "toAmount")}
        />
        {fields?.(criteria)}
      </SearchPage>
    ),
    { heading: header },
  );
}
