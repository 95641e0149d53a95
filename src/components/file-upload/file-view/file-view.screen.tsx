/*
 * Reads the uploaded files without criteria once the screen is built and hands that one reading to
 * a search box. The box passes the rows to show to the table, so a search works on the files
 * already read, by name or by either reference. Opening a row leads to the file's history, which
 * gets just the fileRefId.
 */
import { reading } from "@/base-models/calls/reading";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { nls as file } from "../file-history/texts";
import { fetchFiles } from "../files";
import { FileStatus } from "../status";
import { nls } from "./texts";

/**
 * The column labels come from the texts of the file history, so a change there also shows up here.
 */
const { fileHistory: labels } = file;

/** Lists the files that the party's users have uploaded, newest first. */
export default screen(
  () => ({
    files: reading(() => fetchFiles({})),
  }),
  ({ files }, dashboard) => (
    <SearchBox rows={files} searchFields={["fileName", "fileRefId", "fileIdentifier"]} searchBy={nls.search}>
      {(rows) => (
        <Table
          label={nls.header}
          rows={rows}
          empty={nls.none}
          columns={[
            { key: "fileName", label: labels.fileName },
            { key: "uploadDate", label: labels.uploadDate },
            { key: "fileIdentifier", label: labels.fileId },
            { key: "noOfRecords", label: labels.noOfRecordds },
            { key: "fileRefId", label: labels.referenceId },
            { key: "status", label: labels.status, value: (file) => <FileStatus of={file} /> },
          ]}
          onOpen={({ fileRefId }) => dashboard.loadComponent("file-history", { fileRefId })}
        />
      )}
    </SearchBox>
  ),
  { heading: nls.header, reads: "files" },
);
