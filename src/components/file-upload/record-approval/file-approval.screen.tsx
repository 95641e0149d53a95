import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { fileRows } from "../file-rows";
import { fetchFile, type UploadedFile } from "../files";
import { nls } from "./texts";

/** The review of a file that is approved as a whole, with its records. */
export default screen(
  ({ params }: ComponentParams<{ data: Pick<UploadedFile, "fileRefId">; mode: "approval" }>) => ({
    file: reading(() => fetchFile(params.data.fileRefId)),
  }),
  ({ file }) => (
    <Loaded reading={file}>
      {(found) => (
        <Review transactionName={nls.fileApproval} rows={fileRows(found)} confirmation={{ confirmScreenDetails: fileRows(found, true) }}>
          <Component name="record-listing" params={{ file: found }} />
        </Review>
      )}
    </Loaded>
  ),
  { reads: "file" },
);
