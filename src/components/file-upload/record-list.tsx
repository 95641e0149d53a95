/*
 * Turns a set of rules into a screen that lists the records of one file. The screen first reads
 * the records without criteria and shows a plain table with a search button. Pressing it swaps the
 * table for a search page, which works with the same reading and the same table settings. The
 * rules supply what differs by kind of file, while the reason column, the receipts and the opening
 * of a record are handled here.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Query } from "@/base-models/request";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { FileRecord } from "@/records/files";
import { downloadReceipt, fetchRecords, isFinancial, type UploadedFile, viewOf } from "./files";
import { nls } from "./record-list.texts";

/**
 * What a particular list adds to the common screen.
 */
interface Rules<Criteria extends object> {
  /** The table's label, if "records" isn't specific enough. */
  label?: string | ((file: UploadedFile) => string);
  /**
   * Called for every new screen, so that two lists don't share what was entered.
   */
  criteria: () => Criteria;
  /** The fields for the search. */
  fields: (criteria: Criteria, file: UploadedFile) => ReactNode;
  /**
   * The columns before the reason, which is appended if needed.
   */
  columns: (file: UploadedFile) => TableProps<FileRecord>["columns"];
}

/** Why a record wasn't carried out. For an error in the file, this includes the line. */
const reason = {
  key: "reason",
  label: nls.reason,
  value: ({ line, errors = [], reason }: FileRecord) => (errors.length ? format(nls.atLine, { line, errors: errors.join("; ") }) : reason),
};

/**
 * With counts of 8 COMPLETED and 2 FAILED, the reason column is shown; with 10 COMPLETED alone it
 * is left out.
 */
const stopped = ["ERROR", "FAILED", "REJECTED", "EXPIRED"] as const;

/** Creates the list of a file's records. It shows all of them until the user chooses to search. */
export const recordList = <Criteria extends Query>({ label = nls.recordList, criteria: begin, fields, columns }: Rules<Criteria>) =>
  screen(
    ({ params: { file } }: ComponentParams<{ file: UploadedFile }>) =>
      viewModel({
        file,
        searches: false,
        criteria: observable(begin()),
        records: reading((criteria: Criteria) => fetchRecords(file.fileRefId, criteria)),
        // Reads with empty criteria, not with those of the search.
        opened() {
          this.records.readOnce({} as Criteria);
        },
        search() {
          this.searches = true;
        },
      }),
    ({ file, searches, criteria, records, search }, dashboard) => {
      const table: Omit<TableProps<FileRecord>, "rows"> = {
        label: typeof label === "function" ? label(file) : label,
        empty: nls.noData,
        columns: [...columns(file), stopped.some((status) => file.counts?.[status]) && reason],
        onOpen: ({ fileRefId, recRefId }) => dashboard.loadComponent(viewOf(file.transactionType), { fileRefId, recRefId }),
        actions: (record) => [
          isFinancial(file.transactionType) &&
            record.status === "COMPLETED" && { label: nls.downloadReceipt, onClick: () => downloadReceipt(record) },
        ],
      };
      // The search handler is passed without its object, so it relies on viewModel to bind "this".
      return searches ? (
        <SearchPage criteria={criteria} results={records} atLeastOne={nls.recordViewErrorMsg} {...table}>
          {fields(criteria as Criteria, file)}
        </SearchPage>
      ) : (
        <>
          <Table rows={records} {...table} />
          <Button variant="default" onClick={search}>
            {nls.searchEnable}
          </Button>
        </>
      );
    },
  );
