/*
 * Reads the file to which a record belongs and then shows the record in the screen that viewOf
 * picks for the file's transactionType. The file's approvalType goes along with the references and
 * the mode.
 */
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, screen } from "@/framework/screen";
import type { FileRecord } from "@/records/files";
import { fetchFile, viewOf } from "../files";

/**
 * The first reference finds the file, and both are passed on to find the record.
 */
type Waiting = Pick<FileRecord, "fileRefId" | "recRefId">;

/** The review of a record that is approved separately from the rest of its file. */
export default screen(
  ({ params: { data, mode } }: ComponentParams<{ data: Waiting; mode: "approval" }>) => ({
    params: { ...data, mode },
    file: reading(() => fetchFile(data.fileRefId)),
  }),
  ({ params, file }) => (
    <Loaded reading={file}>
      {({ transactionType, approvalType }) => <Component name={viewOf(transactionType)} params={{ ...params, approvalType }} />}
    </Loaded>
  ),
  { reads: "file" },
);
