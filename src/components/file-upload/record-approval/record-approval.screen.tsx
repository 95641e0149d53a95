import { Component } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import { type FileRecord, type UploadedFile, viewOf } from "../files";

type Waiting = FileRecord & Pick<UploadedFile, "transactionType">;

/** A record of a file that waits for approval by itself. */
export default screen(
  ({ params }: ComponentParams<{ data: Waiting; mode: "approval" }>) => params,
  (params) => <Component name={viewOf(params.data.transactionType)} params={params} />,
);
