/*
 * Loads a file by its reference id and shows its details, its downloads and its records. The
 * loaded file is handed on to `fileRows` and to the record listing, so both describe the same
 * state. The uploaded content can be downloaded in every case, but the error file only if some
 * records are in error, and the response file only if the file has records. `!!` matters for the
 * count of errors: React would print a bare 0 on the page.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, screen } from "@/framework/screen";
import { fileRows } from "../file-rows";
import { downloadPart, fetchFile } from "../files";
import { nls } from "./texts";

const { fileHistory: texts } = nls;

/** An uploaded file with its progress, its records and its documents. */
export default screen(
  ({ params }: ComponentParams<{ fileRefId: string }>) => ({
    file: reading(() => fetchFile(params.fileRefId)),
  }),
  ({ file: found }) => (
    <Loaded reading={found}>
      {(file) => (
        <>
          <RowSections rows={fileRows(file)} />
          <Group>
            <CallButton variant="default" onClick={() => downloadPart(file.fileRefId, "content")}>
              {texts.downloadFile}
            </CallButton>
            {!!file.counts?.ERROR && (
              <CallButton variant="default" onClick={() => downloadPart(file.fileRefId, "errorFile")}>
                {texts.downloadErrorFile}
              </CallButton>
            )}
            {file.noOfRecords > 0 && (
              <CallButton variant="default" onClick={() => downloadPart(file.fileRefId, "responseFile")}>
                {texts.downloadResponseFile}
              </CallButton>
            )}
          </Group>
          <Component name="record-listing" params={{ file }} />
        </>
      )}
    </Loaded>
  ),
  { heading: texts.fileHistory, reads: "file" },
);
